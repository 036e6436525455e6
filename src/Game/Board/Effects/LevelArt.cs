using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Drawing;

namespace Pelorin.BubbleMinigame;

/// <summary>The pictures of the board, looked up once.</summary>
internal sealed class LevelArt
{
    private readonly Dictionary<string, Sprite?> others = [];

    public static LevelArt Current => Runtime.Current.Belongings.Get<LevelArt>();

    public ColorSet Bubbles { get; } = new("level/bubbles/");

    public ColorSet Crystals { get; } = new("level/obstacles/crystal-");

    public ColorSet ColorBangs { get; } = new("level/powerups/color-bang-");

    public ColorSet ColorBombs { get; } = new("level/powerups/color-bomb-");

    public ColorSet Paints { get; } = new("level/powerups/paint-");

    public Sprite? this[string name]
    {
        get
        {
            if (!others.TryGetValue(name, out var sprite))
            {
                others[name] = sprite = Runtime.Current.Platform.Assets.Get<Sprite>(name);
            }

            return sprite;
        }
    }

    /// <summary>The same thing in every colour.</summary>
    internal sealed class ColorSet(string start)
    {
        private readonly Sprite?[] sprites = [.. Enum.GetValues<BubbleColor>().Select(color => Find(start, color))];

        public Sprite? this[BubbleColor color] => sprites[(int)color];

        private static Sprite? Find(string start, BubbleColor color) => color is BubbleColor.NoColor or BubbleColor.Random
            ? null
            : Runtime.Current.Platform.Assets.Get<Sprite>(start + color.ToString().ToLowerInvariant());
    }
}
