/*
 * Answers from the names in the sprite manifest whether a picture, or a folder with pictures,
 * exists.
 */
using System.Text.Json;

namespace Pelorin.RoomPacker;

/// <summary>The pictures that the art has.</summary>
internal sealed class Looks(IEnumerable<string> names)
{
    private readonly SortedSet<string> names = new(names, StringComparer.Ordinal);

    public static Looks Read(string manifest)
    {
        using var sprites = JsonDocument.Parse(File.ReadAllBytes(manifest));
        return new([.. sprites.RootElement.EnumerateObject().Select(sprite => sprite.Name)]);
    }

    public bool Has(string picture) => names.Contains(picture);

    /// <summary>
    /// In ordinal order "0" comes right after "/", so names that begin with the folder and a slash
    /// lie between these bounds.
    /// </summary>
    public bool HasFolder(string folder) => names.GetViewBetween(folder + "/", folder + "0").Count > 0;
}
