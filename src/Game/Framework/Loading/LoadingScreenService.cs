/*
 * Declares a service component and gives it no members.
 */
namespace Pelorin.Manager;

public sealed class LoadingScreenService : Component, IService;
