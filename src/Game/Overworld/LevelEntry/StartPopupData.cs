namespace Pelorin.UI.Popups;

public sealed class StartPopupData : IPopupData
{
    public int LevelId { get; set; }

    public DifficultyEnum Difficulty { get; set; }

    /// <summary>In the order of the sheet.</summary>
    public IReadOnlyList<ObjectiveDataForConfig> ObjectiveDataFromConfig { get; set; } = [];
}
