/*
 * Builds a new template from an old one and leaves the old one unchanged. An old bubble type holds
 * colour and kind in a single value, while the new form keeps them apart, so one mapping gives the
 * colour and another the kind. Allowed colours need only the first, powerups only the second, and
 * the start pieces of the columns go through both.
 */
namespace Pelorin.LevelEditor.Old;

/// <summary>Brings old levels into the form of today.</summary>
public static class LevelTemplateConverter
{
    public static LevelTemplate ConvertOldTemplateToNewTemplate(LevelTemplateOld old) => new()
    {
        Id = old.Id,
        Name = old.Name,
        BackgroundName = old.BackgroundName,
        AllowedBubbleColorsDeserialized =
            [.. old.AllowedBubbleTypesDeserialized.Select(entry => new BubbleColorTurn(ConvertOldBubbleTypesToNewBubbleColor(entry.Type), entry.Turn))],
        AllowedPowerupsDeserialized =
            [.. old.AllowedPowerupsDeserialized.Select(entry => new BubbleTypeWithBool(ConvertOldBubbleTypesToNewBubbleType(entry.BubbleType), entry.Bool))],
        ColumnDataDeserialized = [.. old.ColumnDataDeserialized.Select(column => new ColumnDataStruct(column.Column, [.. column.ColumnData.Select(Convert)]))],
    };

    /// <summary>
    /// The group that shares one arm has no colour of its own and becomes NoColor. A value without
    /// an arm throws, which ends the conversion of the whole level.
    /// </summary>
    public static BubbleColor ConvertOldBubbleTypesToNewBubbleColor(BubbleTypes old) => old switch
    {
        BubbleTypes.Yellow => BubbleColor.Yellow,
        BubbleTypes.Green => BubbleColor.Green,
        BubbleTypes.Pink => BubbleColor.Pink,
        BubbleTypes.LightBlue => BubbleColor.LightBlue,
        BubbleTypes.Orange => BubbleColor.Orange,
        BubbleTypes.Purple => BubbleColor.Purple,
        BubbleTypes.Red => BubbleColor.Red,
        BubbleTypes.Random => BubbleColor.Random,
        BubbleTypes.Blocker or BubbleTypes.Nothing or BubbleTypes.Dynamite or BubbleTypes.ColorBang or BubbleTypes.CrossColorChanger
            or BubbleTypes.ColorBomb => BubbleColor.NoColor,
        _ => throw new NotImplementedException($"{old} wurde noch nicht implementiert"),
    };

    /// <summary>
    /// Colours, and Random too, are Normal pieces here. Values without an arm also end up as Normal
    /// instead of throwing.
    /// </summary>
    public static BubbleType ConvertOldBubbleTypesToNewBubbleType(BubbleTypes old) => old switch
    {
        BubbleTypes.Blocker => BubbleType.Blocker,
        BubbleTypes.Nothing => BubbleType.Nothing,
        BubbleTypes.Dynamite => BubbleType.Dynamite,
        BubbleTypes.ColorBang => BubbleType.ColorBang,
        BubbleTypes.CrossColorChanger => BubbleType.CrossColorChanger,
        BubbleTypes.ColorBomb => BubbleType.ColorBomb,
        BubbleTypes.Bone => BubbleType.Bone,
        _ => BubbleType.Normal,
    };

    /// <summary>
    /// Red becomes the pair Red and Normal, Blocker the pair NoColor and Blocker. The order of the
    /// pieces is kept.
    /// </summary>
    private static ColumnData Convert(ColumnDataOld old) => new()
    {
        Column = old.Column,
        MaxSpawns = old.MaxSpawns,
        StartPosition = old.StartPosition,
        StartSpawns = [.. old.StartSpawns.Select(piece => new BubbleTypeWithColor(
            ConvertOldBubbleTypesToNewBubbleColor(piece), ConvertOldBubbleTypesToNewBubbleType(piece)))],
    };
}
