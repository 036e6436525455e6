/*
 * Gives the artwork overlay a type that CmdListService finds it by.
 */
namespace Pelorin.Manager;

public sealed class ArtworkOverlayService : Component, IService;
