using SkiaSharp;

namespace Vostrel.Engine.Assets;

/// <summary>
/// The sprites of the content folder. A sheet is read with its first sprite, on another thread, and leaves memory when nobody
/// shows one of its sprites any more.
/// </summary>
public sealed class SpriteSheets(ContentFolder folder) : IAssetSource<Sprite>
{
    private const string ArtFolder = "art/";

    private readonly Lazy<SortedDictionary<string, SpriteEntry>> sprites = new(() =>
        folder.FileOf(ArtFolder + "sprites") is { } manifest ? folder.Share(manifest, ReadManifest) : []);

    public IEnumerable<string> Names => sprites.Value.Keys;

    public Sprite? Load(string name)
    {
        var sprite = Begin(name);
        _ = sprite?.Texture.Image;
        return sprite;
    }

    public Sprite? Begin(string name) =>
        sprites.Value.TryGetValue(name, out var entry) ? Cut(name, entry, SheetOf(entry)) : null;

    private static SortedDictionary<string, SpriteEntry> ReadManifest(string file) =>
        new(JsonText.Read<Dictionary<string, SpriteEntry>>(File.ReadAllBytes(file), JsonRules.AnyCase) ?? [], StringComparer.Ordinal);

    private Texture SheetOf(SpriteEntry entry) => folder.Share(entry.Sheet, sheet => Texture.Begin(sheet, () => Unpack(sheet)));

    /// <summary>A damaged sheet is logged once, and what was on it can't be seen.</summary>
    private SKImage Unpack(string sheet)
    {
        try
        {
            return Read(sheet);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"unpacking {sheet}");
            var places = sprites.Value.Values.Where(entry => entry.Sheet == sheet).Select(entry => entry.Rect).ToList();
            return Texture.Plain(
                (int)places.Max(place => place[0] + place[2]), (int)places.Max(place => place[1] + place[3]), Color.Clear);
        }
    }

    private SKImage Read(string sheet) =>
        folder.FileOf(ArtFolder + Path.ChangeExtension(sheet, null)) is { } file && Texture.Unpack(File.ReadAllBytes(file)) is { } picture
            ? picture
            : throw new InvalidDataException($"{sheet} is missing or no picture.");

    // The manifest counts from the top left, the game from the bottom left.
    private static Sprite Cut(string name, SpriteEntry entry, Texture sheet)
    {
        var unit = Sprite.UnitsPerWorldUnit / entry.UnitsPerWorldUnit;
        var size = new Vector2(entry.Size[0], entry.Size[1]) * unit;
        var seen = new Vector2(entry.Rect[2], entry.Rect[3]) * unit / entry.Scale;
        var offset = new Vector2(entry.Offset[0], entry.Offset[1]) * unit;
        return new Sprite
        {
            Name = name,
            Texture = sheet,
            Pixels = new Rectangle(entry.Rect[0], entry.Rect[1], entry.Rect[2], entry.Rect[3]),
            Size = size,
            Trimmed = new Rectangle(new Vector2(offset.X, size.Y - offset.Y - seen.Y), seen),
            Pivot = new Vector2(entry.Pivot[0], 1 - entry.Pivot[1]),
            Border = entry.Border is [var left, var top, var right, var bottom] ? new Vector4(left, bottom, right, top) * unit : default,
        };
    }
}
