/*
 * Announces a new season and leads on to its ranks. OnBeforeOpen fills in the season's look and
 * texts, and the main button only closes the popup. The rest happens in OnBeforeClose, so any way
 * of closing it notes the announcement and may open the season popup.
 */
namespace Pelorin.UI.Popups;

/// <summary>A season begins.</summary>
public sealed class SeasonpassStartPopup : PopupBase
{
    private SeasonDress dress = null!;
    private Label info = null!;
    private PLButton button = null!;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    protected internal override void BuildLayout(PopupFrame frame)
    {
        dress = new(frame);
        frame.TurnPage();
        info = frame.AddText(50);
        var promise = frame.AddRow(spacing: 24);
        // The picture gets no sprite here, as the setter puts the season's own on the image of its
        // node.
        promise.AddPicture(new(190)).Node.Add(new SeasonpassSingleSpriteSetter("currency"));
        Icon.AddTo((UiNode)promise.AddPicture(new(84), Art.Find("interface/badges/teal")).Node, "arrow-right", inset: 10);
        promise.AddPicture(new(170), Art.Find("rewards/gift"));
        button = frame.AddMainButton(OnClickClose);
    }

    protected override void OnBeforeOpen()
    {
        var name = Season.SeasonName;
        dress.PutOn(name);
        info.Text = LocaUtilities.GetTranslation($"popup_seasonpass_{name}_start");
        button.Text = LocaUtilities.GetTranslation("popup_seasonpass_start_button");
    }

    /// <summary>On to the presents.</summary>
    protected override void OnBeforeClose()
    {
        Season.NoteAnnouncement();
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.SeasonPassStart, SoundBus.UI, volume: 1);
        var popups = ServiceManager.GetService<PLPopupService>();
        // The season may have ended while this was open, and a season popup that is open or queued
        // must not get a second one.
        if (Season.HasActiveSeason && !popups.IsOpenOrPending<SeasonpassPopup>())
        {
            popups.OpenPopup<SeasonpassPopup>();
        }
    }
}
