/*
 * Keeps the state of the one current animal treatment, the times around it, and the album's
 * stickers and page rewards. A treatment id of -1 means that none runs, and the standard progress
 * carries it. Progress is changed by reading it, making an altered copy and storing that, and the
 * setters all ask for a save.
 */
namespace Pelorin;

/// <summary>Animals that the player treats, and the album of their pictures.</summary>
public sealed partial class PlayerAccountService
{
    /// <summary>
    /// Built anew at each call, so a caller who changes the result doesn't change the default for
    /// others.
    /// </summary>
    public AnimalTreatmentProgress GetStandardAnimalTreatmentProgress() => new()
    {
        AnimalTreatmentId = -1,
        FinishedLevelIds = [],
        CollectedRewards = [],
    };

    /// <summary>
    /// The standard progress is returned without being stored if there is none yet, so callers
    /// needn't check for null.
    /// </summary>
    public AnimalTreatmentProgress GetAnimalTreatmentProgress() =>
        GenericGet("AnimalTreatmentProgress", GetStandardAnimalTreatmentProgress());

    public void SetAnimalTreatmentProgress(AnimalTreatmentProgress progress) =>
        GenericSet("AnimalTreatmentProgress", progress, save: true);

    /// <summary>
    /// Relies on the id alone: to end a treatment, store progress whose id is -1.
    /// </summary>
    public bool IsAnimalTreatmentInProgress() => GetAnimalTreatmentProgress().AnimalTreatmentId != -1;

    /// <summary>The player has bought more time.</summary>
    public void IncreaseAnimalTreatmentExtendAmount() =>
        SetAnimalTreatmentProgress(GetAnimalTreatmentProgress() with { ExtensionBought = true, LastExtension = Now });

    public List<AnimalTreatmentStickerProgress> GetAnimalTreatmentStickerProgress() =>
        GenericGet<List<AnimalTreatmentStickerProgress>>("AnimalTreatmentStickerProgress", []);

    public void SetAnimalTreatmentStickerProgress(List<AnimalTreatmentStickerProgress> progress) =>
        GenericSet("AnimalTreatmentStickerProgress", progress, save: true);

    /// <summary>
    /// Before the first treatment this is the earliest possible date, so any waiting time counted
    /// from it has long passed.
    /// </summary>
    public DateTime GetLastStartedAnimalTreatment() => GenericGet("AnimalTreatmentLastStarted", DateTime.MinValue);

    public void SetLastStartedAnimalTreatment(DateTime date) => GenericSet("AnimalTreatmentLastStarted", date, save: true);

    /// <summary>
    /// Until a time is stored this is the current server time, which moves on with each call.
    /// </summary>
    public DateTime GetAnimalTreatmentUnlockTime() => GenericGet("AnimalTreatmentUnlockTime", Now);

    public void SetAnimalTreatmentUnlockTime(DateTime date) => GenericSet("AnimalTreatmentUnlockTime", date, save: true);

    public bool GetAnimalTreatmentUnlocked() => GenericGet("AnimalTreatmentUnlocked", false);

    public void SetAnimalTreatmentUnlocked(bool unlocked) => GenericSet("AnimalTreatmentUnlocked", unlocked, save: true);

    /// <summary>Rewards taken from full pages of the album.</summary>
    public List<string> GetCollectedAlbumPage() => GenericGet<List<string>>("CollectedAlbumPage", []);

    public void SetCollectedAlbumPage(List<string> rewardIds) => GenericSet("CollectedAlbumPage", rewardIds, save: true);

    /// <summary>
    /// Doesn't check whether the reward is already there; a second call with the same id adds it
    /// again.
    /// </summary>
    public void AddCollectedAlbumPage(string rewardId) => SetCollectedAlbumPage([.. GetCollectedAlbumPage(), rewardId]);
}
