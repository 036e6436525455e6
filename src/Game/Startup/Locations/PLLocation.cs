/*
 * Names the places that PLLocationService maps to scenes and back.
 */
namespace Pelorin.Manager;

public enum PLLocation
{
    Core = 0,
    Environment = 1,
    Minigame = 2,
    InGameEditor = 100,
    LevelEditor = 101,
}
