/*
 * Writes an object through SerializerConverter and reads it back, with one member that is set and
 * one that is null.
 */
using System.Text.Json.Serialization;

namespace Pelorin.Tests.Toolbox;

public sealed class SerializerConverterTests
{
    [Fact]
    public void AMemberCanWriteItsOwnStateIntoAnother()
    {
        var text = JsonText.Write(new Shelf { Diary = new() { Text = "Dear \"diary\"" } });
        // The diary becomes a plain text, not an object, with its quotes escaped once. The null
        // member is written out rather than dropped.
        Assert.Equal("""{"Diary":"Dear \"diary\"","Spare":null}""", text);

        var shelf = JsonText.Read<Shelf>(text)!;
        Assert.Equal("Dear \"diary\"", shelf.Diary!.Text);
        Assert.Null(shelf.Spare);
    }

    private sealed class Shelf
    {
        [JsonConverter(typeof(SerializerConverter))]
        public Diary? Diary { get; set; }

        [JsonConverter(typeof(SerializerConverter))]
        public Diary? Spare { get; set; }
    }
}
