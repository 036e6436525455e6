/*
 * Holds neither state nor behaviour beyond Component and IService.
 */
namespace Pelorin.Manager;

public sealed class IntroService : Component, IService;
