/*
 * Reads one room file and remembers the line of each entry. ReadSections walks through the outer
 * object with a Utf8JsonReader, and ReadOne deserializes each value or list element separately. An
 * entry with wrong content therefore becomes a fault while its neighbours are still read. Broken
 * JSON that stops the reader itself ends the reading, and Read returns what was gathered until
 * then, with the fault added.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelorin.RoomPacker.Files;

/// <summary>A file of <c>content/rooms</c>, which <c>content/README.md</c> describes. Every entry knows its line.</summary>
internal sealed class RoomFile
{
    /// <summary>
    /// Misspelt members raise a JsonException and so become faults. Comments and trailing commas
    /// must be allowed here and in the reader of ReadSections, because both parse the same bytes.
    /// </summary>
    private static readonly JsonSerializerOptions Strict = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new NameConverter() },
    };

    private readonly string path;
    /// <summary>
    /// Kept whole, since ReadOne cuts entries out of it and LineAt counts its line breaks.
    /// </summary>
    private readonly byte[] text;

    private RoomFile(string path)
    {
        this.path = path;
        // Utf8JsonReader doesn't accept a byte order mark, so it is cut off. It holds no line
        // break, which leaves line numbers right.
        text = [.. File.ReadAllBytes(path).AsSpan().TrimStart(Encoding.UTF8.Preamble)];
    }

    public string Path => path;

    public EnvironmentType Environment { get; private set; } = EnvironmentType.None;

    public string? Background { get; private set; }

    public Entry<CameraEntry>? Camera { get; private set; }

    /// <summary>Where people may walk: rectangles as left, back, right and front.</summary>
    public List<Entry<float[]>> Areas { get; } = [];

    public List<Entry<ObjectEntry>> Objects { get; } = [];

    public List<Entry<PictureEntry>> Pictures { get; } = [];

    public List<Entry<WaypointEntry>> Waypoints { get; } = [];

    public List<Entry<PointEntry>> CameraPoints { get; } = [];

    public List<Entry<PointEntry>> EffectPoints { get; } = [];

    public List<Entry<PinEntry>> TaskPins { get; } = [];

    public List<Fault> Faults { get; } = [];

    public static RoomFile Read(string path)
    {
        var file = new RoomFile(path);
        try
        {
            file.ReadSections();
        }
        catch (JsonException exception)
        {
            // LineNumber counts from 0, faults from 1.
            file.Faults.Add(new(path, (int)(exception.LineNumber ?? 0) + 1, Reason(exception)));
        }

        return file;
    }

    private void ReadSections()
    {
        var reader = new Utf8JsonReader(text, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        // Steps onto the opening brace; the loop then goes from one property name to the next.
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var section = reader.GetString();
            // Moves from the name to its value, where ReadOne and ReadList expect the reader.
            reader.Read();
            switch (section)
            {
                case "environment":
                    // If the value can't be read, the environment stays as it was and the fault is
                    // already noted.
                    Environment = ReadOne<EnvironmentType>(ref reader)?.Item ?? Environment;
                    break;
                case "background":
                    Background = ReadOne<string>(ref reader)?.Item;
                    break;
                case "camera":
                    Camera = ReadOne<CameraEntry>(ref reader);
                    break;
                case "areas":
                    ReadList(ref reader, Areas);
                    break;
                case "objects":
                    ReadList(ref reader, Objects);
                    break;
                case "pictures":
                    ReadList(ref reader, Pictures);
                    break;
                case "waypoints":
                    ReadList(ref reader, Waypoints);
                    break;
                case "cameraPoints":
                    ReadList(ref reader, CameraPoints);
                    break;
                case "effectPoints":
                    ReadList(ref reader, EffectPoints);
                    break;
                case "taskPins":
                    ReadList(ref reader, TaskPins);
                    break;
                default:
                    Faults.Add(new(path, LineAt(reader.TokenStartIndex), $"A room has no \"{section}\"."));
                    // Passes over the whole value, so that the loop finds the next property name.
                    reader.Skip();
                    break;
            }
        }

        // Complains of what stands behind the room.
        reader.Read();
    }

    /// <summary>
    /// Expects the reader on the opening bracket. ReadOne leaves it on the last token of an
    /// element, so the next Read reaches the following element or the closing bracket. Unreadable
    /// elements are left out.
    /// </summary>
    private void ReadList<T>(ref Utf8JsonReader reader, List<Entry<T>> list)
    {
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            if (ReadOne<T>(ref reader) is { } entry)
            {
                list.Add(entry);
            }
        }
    }

    /// <summary>
    /// The reader is a struct and goes by reference, or the caller wouldn't move on. Skip goes to
    /// the end of an object or array and stays put on a simple value; BytesConsumed then marks the
    /// end of the slice.
    /// </summary>
    private Entry<T>? ReadOne<T>(ref Utf8JsonReader reader)
    {
        var start = (int)reader.TokenStartIndex;
        reader.Skip();
        var line = LineAt(start);
        try
        {
            return new(JsonSerializer.Deserialize<T>(text.AsSpan(start..(int)reader.BytesConsumed), Strict)!, path, line);
        }
        catch (JsonException exception)
        {
            Faults.Add(new(path, line + (int)(exception.LineNumber ?? 0), Reason(exception)));
            return null;
        }
    }

    private int LineAt(long index) => text.AsSpan(0, (int)index).Count((byte)'\n') + 1;

    /// <summary>
    /// Cuts off the path and position that the message ends with, because they refer to the slice
    /// and the fault has its own line.
    /// </summary>
    private static string Reason(JsonException exception) => exception.Message.Split(" LineNumber:")[0].Split(" Path:")[0];
}
