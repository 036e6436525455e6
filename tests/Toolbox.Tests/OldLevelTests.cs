/*
 * Converts a level with its columns, bubbles and powerups held as JSON text, and checks the typed
 * result and the error for an unsupported bubble.
 */
using Pelorin.LevelEditor.Old;

namespace Pelorin.Tests.Toolbox;

public sealed class OldLevelTests
{
    [Fact]
    public void OldLevelsBecomeNewOnes()
    {
        var old = new LevelTemplateOld
        {
            Id = 7,
            Name = "Old",
            ColumnData = """[{"Column":3,"ColumnData":[{"column":3,"maxSpawns":2,"startPosition":1,"startSpawns":[22,25]}]}]""",
            AllowedBubbleTypes = """[{"Type":22,"Turn":0}]""",
            AllowedPowerups = """[{"BubbleType":23,"Bool":true}]""",
        };
        var level = LevelTemplateConverter.ConvertOldTemplateToNewTemplate(old);
        // Old numbers become pairs of colour and type: 22 is a red normal bubble, 25 a dynamite
        // without colour.
        Assert.Equal([new(BubbleColor.Red, BubbleType.Normal), new(BubbleColor.NoColor, BubbleType.Dynamite)], level.ColumnDataDeserialized[0].ColumnData[0].StartSpawns);
        // Powerup 23 becomes the normal type and keeps its flag.
        Assert.Equal([new(BubbleType.Normal, true)], level.AllowedPowerupsDeserialized);

        // Type 3 has no counterpart, and the converter must throw and name it.
        old.AllowedBubbleTypes = """[{"Type":3,"Turn":0}]""";
        var fault = Assert.Throws<NotImplementedException>(() => LevelTemplateConverter.ConvertOldTemplateToNewTemplate(old));
        Assert.Equal("Bone wurde noch nicht implementiert", fault.Message);
    }
}
