/*
 * Takes the storyline popup from opening to closing. OnBeforeOpen fills in either the intro or the
 * banner, and OnAfterOpen then runs the animation for a beginning, a step within a section or the
 * end of a section. All three lead to PopupDone, which sets isDone; until then a click closes
 * nothing. OnAfterClose calls EventClosed, which lets the waiting StorylineService go on.
 */
using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>
/// Shows a step of a storyline: its beginning, a step on the way, or the last one of a section with the box that it
/// brings. What is in the box is paid when the cutscene is over.
/// </summary>
public sealed partial class StorylinePopup : PopupBase<StorylinePopupData>, IClickHandler
{
    private StorylineBanner? storylineBanner;
    private bool isDone;

    public override bool CloseOnBlockerClick => true;

    /// <summary>
    /// Advance puts progress back to 0 when a section is completed, so this holds for the first
    /// step of a section: 0 to 1 is a beginning, 4 to 0 with an interval of 5 is not.
    /// </summary>
    private bool IsBeginning => Data is { OldProgress: 0, Progress: > 0 };

    void IClickHandler.OnClick(PointerEvent pointer) => OnClickClose();

    /// <summary>Not before everything was shown. A new story is then to be found on the task board.</summary>
    public override void OnClickClose()
    {
        if (!isDone)
        {
            return;
        }

        // Cleared first, so that another click while the board is flying does not start the flight
        // again.
        isDone = false;
        if (IsBeginning)
        {
            FlyToTaskBoard(base.OnClickClose);
        }
        else
        {
            base.OnClickClose();
        }
    }

    protected override void OnBeforeOpen()
    {
        isDone = taskBoard.Active = false;
        hint.Text = LocaUtilities.GetTranslation("Info_ClickToClose");
        hint.Alpha = 0;
        storylineBanner?.Node.Destroy();
        introPanel.Active = IsBeginning;
        if (IsBeginning)
        {
            titleText.Text = LocaUtilities.GetTranslation("popup_storylines_header_new");
            ShowIntro();
        }
        else
        {
            titleText.Text = LocaUtilities.GetTranslation("popup_storylines_header");
            storylineBanner = StorylineBanner.Build(bannerPlace, Data.Storyline, PopupFrame.Width - 112);
            // Shows the state before the step, which AnimateAdvance or AnimateFinish then moves on
            // from.
            storylineBanner.UpdateDisplay(Data.OldProgress);
            ShowLootbox(storylineBanner.Node);
        }
    }

    protected override void OnAfterOpen() =>
        Run(IsBeginning ? ShowBeginning() : Data.OldSection == Data.Section ? ShowProgress() : ShowFinish());

    protected override void OnAfterClose() => Data.EventClosed?.Invoke();

    private IEnumerator ShowBeginning()
    {
        yield return FlyFeather();
        PopupDone();
    }

    private IEnumerator ShowProgress()
    {
        yield return Wait.Seconds(0.5f);
        yield return storylineBanner!.AnimateAdvance();
        PopupDone();
    }

    private IEnumerator ShowFinish()
    {
        yield return Wait.Seconds(0.5f);
        yield return storylineBanner!.AnimateFinish();
        yield return FlyLootbox();
        // TryParse also accepts the text of a number that the enum does not define, hence the
        // second check. Whatever fails either becomes a NormalBox.
        var box = Enum.TryParse<RewardType>(Data.Storyline.LootboxTypeString, out var type) && Enum.IsDefined(type) ? type : RewardType.NormalBox;
        ServiceManager.GetService<PLPopupService>().OpenPopup<LootboxPopup, LootboxPopupData>(
            new(OpenRewardPopup, new Reward(box, 0, DisplayType.SmallItem), GiveOutReward: false));
    }

    /// <summary>Lists what the section brings.</summary>
    private void OpenRewardPopup()
    {
        // The completed section is the old one, and SaveTempData later pays for it by the same
        // number. With nothing to list, PopupDone is called directly, or clicks would never close
        // the popup.
        if (StorylineService.GetRandomRewardIdentifier(Data.Storyline, Data.OldSection) is { } package
            && ServiceManager.GetService<RewardService>().GetRewardsWithCost(package) is { } rewards)
        {
            ServiceManager.GetService<RewardService>().PayOutNoRewards(rewards.Rewards, RewardPopupSource.Lootbox, PopupDone);
        }
        else
        {
            PopupDone();
        }
    }

    private void PopupDone()
    {
        isDone = true;
        ShowHint();
    }
}
