/*
 * Ranks for what can be tapped: SpriteRaycaster compares them first, and there the higher number
 * wins.
 */
namespace Pelorin.Overworld;

public static class ClickPriorities
{
    public const int Grounds = -300;
    public const int BackgroundObjects = -250;
    public const int Objects = -200;
    public const int SmallObjects = -150;
    public const int Pins = -100;
    public const int Default = 0;
    public const int Last = 1_000_000;
}
