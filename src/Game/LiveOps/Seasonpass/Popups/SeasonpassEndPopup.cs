/*
 * Tells the player that a season has ended and then hands over to whatever the caller has planned.
 * The season's name comes with Data, not from the service, so the texts and colours are those of
 * the season that the caller names.
 */
namespace Pelorin.UI.Popups;

/// <summary>A season is over. What it has left to the player comes next.</summary>
public sealed class SeasonpassEndPopup : PopupBase<SeasonpassEndPopupData>
{
    private SeasonDress dress = null!;
    private Label info = null!;
    private PLButton button = null!;

    /// <summary>
    /// True only if a follow-up was passed in.
    /// </summary>
    public override bool GivesWay => Data.WhenClosed != null;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        dress = new(frame);
        frame.TurnPage();
        info = frame.AddText(50);
        button = frame.AddMainButton(OnClickClose);
    }

    protected override void OnBeforeOpen()
    {
        dress.PutOn(Data.SeasonName);
        info.Text = LocaUtilities.GetTranslation($"popup_seasonpass_{Data.SeasonName}_end");
        button.Text = LocaUtilities.GetTranslation("popup_seasonpass_end_button");
    }

    /// <summary>
    /// Started only after closing, so that what follows does not meet this popup still open;
    /// without a follow-up nothing happens.
    /// </summary>
    protected override void OnAfterClose() => Data.WhenClosed?.Invoke();
}

public sealed record SeasonpassEndPopupData(string SeasonName, Action? WhenClosed = null) : IPopupData;
