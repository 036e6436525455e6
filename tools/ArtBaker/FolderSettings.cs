using System.Text.Json;

namespace Pelorin.ArtBaker;

/// <summary>What an <c>art.json</c> says about the pictures in its folder and the folders below.</summary>
internal sealed record FolderSettings
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Pixels drawn for each unit of the picture.</summary>
    public float? Scale { get; init; }

    /// <summary>Units of the picture that make one unit of the game's world.</summary>
    public float? UnitsPerWorldUnit { get; init; }

    /// <summary>Where pictures without a pivot of their own are held, as a share of their size from the top left.</summary>
    public float[]? Pivot { get; init; }

    /// <summary>The sheet that takes the pictures, when several folders share one.</summary>
    public string? Sheet { get; init; }

    /// <summary>False gives every picture an image of its own.</summary>
    public bool? Packed { get; init; }

    /// <summary>From 1 to 100: stored as JPEG, for large pictures without see-through parts. 0 where those above are, and these are not.</summary>
    public int? JpegQuality { get; init; }

    /// <summary>Another folder, seen from this one: its pictures are baked once more, as if they lay here.</summary>
    public string? PicturesOf { get; init; }

    /// <summary>Names of pictures in that folder that are left out; <c>*</c> stands for any letters.</summary>
    public string[]? Without { get; init; }

    /// <summary>A drawing in this folder that goes around each of its pictures; they take the place of <c>*.svg</c> in it.</summary>
    public string? Frame { get; init; }

    public Cutout? Cutout { get; init; }

    public static FolderSettings Default { get; } = new() { Scale = 1.5f, UnitsPerWorldUnit = 100, Pivot = [0.5f, 0.5f], Packed = true };

    public static FolderSettings Read(string folder, FolderSettings parent)
    {
        var file = Path.Combine(folder, "art.json");
        if (!File.Exists(file))
        {
            return parent with { PicturesOf = null, Without = null };
        }

        try
        {
            var own = JsonSerializer.Deserialize<FolderSettings>(File.ReadAllText(file), Options) ?? new();
            if (own.Pivot is { Length: not 2 })
            {
                throw new Fault(file, 1, "\"pivot\" takes two numbers");
            }

            return new()
            {
                Scale = own.Scale ?? parent.Scale,
                UnitsPerWorldUnit = own.UnitsPerWorldUnit ?? parent.UnitsPerWorldUnit,
                Pivot = own.Pivot ?? parent.Pivot,
                Sheet = own.Sheet ?? parent.Sheet,
                Packed = own.Packed ?? parent.Packed,
                JpegQuality = (own.JpegQuality ?? parent.JpegQuality) is > 0 and var quality ? quality : null,
                PicturesOf = own.PicturesOf,
                Without = own.Without,
                Cutout = own.Cutout ?? parent.Cutout,
                Frame = own.Frame is { } frame ? Path.Combine(folder, frame) : null,
            };
        }
        catch (JsonException fault)
        {
            throw new Fault(file, (int)(fault.LineNumber ?? 0) + 1, fault.Message);
        }
    }
}
