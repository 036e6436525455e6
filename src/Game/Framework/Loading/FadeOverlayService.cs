/*
 * A bare component that can be treated as an IService.
 */
namespace Pelorin.Manager;

public sealed class FadeOverlayService : Component, IService;
