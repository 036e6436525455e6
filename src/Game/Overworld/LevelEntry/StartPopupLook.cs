namespace Pelorin.UI.Popups;

/// <param name="Ribbon">The colour of the title's ribbon.</param>
/// <param name="TitleOutline">Of the letters on it, and on the label.</param>
/// <param name="Label">The colour of the label that says how difficult it is.</param>
public sealed record StartPopupLook(string Ribbon, Color TitleOutline, string? Label = null)
{
    /// <summary>By difficulty, or by the kind of a special level.</summary>
    public static readonly IReadOnlyDictionary<string, StartPopupLook> ByKind = new Dictionary<string, StartPopupLook>
    {
        [nameof(DifficultyEnum.Normal)] = new("coral", Looks.OutlineOf(ButtonColor.Coral)),
        [nameof(DifficultyEnum.Difficult)] = new("purple", Color.FromHex("#2E1660"), "purple"),
        [nameof(DifficultyEnum.VeryDifficult)] = new("night", Color.FromHex("#1E0826"), "coral"),
        [nameof(SpecialLevelType.AnimalTreatment)] = new("teal", Looks.OutlineOf(ButtonColor.Teal)),
    };
}
