namespace Pelorin.BubbleMinigame;

/// <summary>Ways to more of them, and when an empty booster may be sold on the spot.</summary>
public sealed partial class BoosterService
{
    /// <summary>Answers whether the player has got them.</summary>
    public bool BuyBooster(BoosterType type, int numberOfCharges)
    {
        Log.Warning($"It is not possible to buy {numberOfCharges} of {type}: boosters are sold in packages only.");
        return false;
    }

    public void ShowBuyBoosterPopup() => ServiceManager.GetService<PLPopupService>().EnqueuePopup<BoosterPopup>();

    public bool BoosterOfferAlreadyOffered(BoosterType type) => Account.GetOfferedBoosterOffers().Contains(type);

    /// <summary>Only once the player has finished the level that teaches it.</summary>
    public bool BoosterOfferIsAllowedInLevel(BoosterType type)
    {
        var config = ServiceManager.GetService<ConfigWrapper>();
        var lessons = config.GetAllTutorialStepsTemplates()
            .Where(lesson => lesson.InfiniteBoosterUse?.Contains(type) == true)
            .Select(lesson => lesson.Identifier)
            .ToHashSet();
        var finished = Account.GetFinishedLevels();
        return config.GetAllLevelConfigs()
            .WhereReadable(level =>
                finished.Contains(level.Id)
                && level.TutorialPopupConfigDeserialized.Identifier is { Length: > 0 } lesson
                && lessons.Contains(lesson))
            .Any();
    }
}
