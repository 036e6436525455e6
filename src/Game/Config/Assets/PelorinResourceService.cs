/*
 * Adds no behaviour of its own to a registered component.
 */
namespace Pelorin;

public sealed class PelorinResourceService : Component, IService;
