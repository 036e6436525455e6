/*
 * Answers questions about the level being played, mostly by passing them to Record or Layout.
 * OnRegister of this class sets both; before it has run, Layout is null and Record is
 * LevelRecords.Nothing. The background and the boosters also depend on SpecialLevelData, since a
 * treatment has rules of its own.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Questions about what the level begins with and allows.</summary>
public sealed partial class LevelService
{
    /// <summary>
    /// In a treatment the background named in the record is ignored.
    /// </summary>
    public string LevelBackgroundName =>
        SpecialLevelData.Type == SpecialLevelType.AnimalTreatment ? "Tierbehandlungen_bg" : Record.BackgroundName;

    public TutorialPopupConfig TutorialPopupData => Record.TutorialPopupConfig;

    /// <summary>The boosters that the level introduces.</summary>
    public List<BoosterType> NewAllowedBoosters => [.. Record.NewAllowedBoosters()];

    /// <summary>A patient may come before the lesson on a booster.</summary>
    public bool IsAllowed(BoosterType booster) => Layout.IsAllowed(booster)
        && (SpecialLevelData.Type != SpecialLevelType.AnimalTreatment
            || ServiceManager.GetService<BoosterService>().BoosterOfferIsAllowedInLevel(booster));

    /// <summary>
    /// Unlike boosters, powerups follow the layout alone, in a treatment too.
    /// </summary>
    public bool IsAllowed(BubbleType powerup) => Layout.IsAllowed(powerup);

    public bool LevelHasTutorial() => Record.LevelHasTutorial();

    public bool ContainsType(BubbleType type) => Record.ContainsType(type);

    public bool ContainsType(BubbleTypeWithColor piece) => Record.ContainsType(piece);

    public int NumberOfTypeAtStart(BubbleTypeWithColor piece) => Record.NumberOfTypeAtStart(piece);

    public int NumberOfSpawnPlaces() => Record.NumberOfSpawnPlaces();

    public bool AnyOfTypeAtLevelStart(SpecialCellType type) => Record.AnyOfTypeAtLevelStart(type);

    public bool CheckIfGeneratorIsInLevel() => Record.CheckIfGeneratorIsInLevel();

    public bool CheckIfGeneratorSpawnsSpecificBubble(BubbleTypeWithColor piece) => Record.CheckIfGeneratorSpawnsSpecificBubble(piece);

    /// <summary>
    /// The positions are spread into a new list, so callers can change it without touching the
    /// layout.
    /// </summary>
    public List<BubblePosition> GetAllValidBubblePositions() => [.. Layout.GetAllValidBubblePositions()];
}
