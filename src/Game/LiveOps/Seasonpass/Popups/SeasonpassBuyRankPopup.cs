/*
 * Sells a player the points up to a chosen rank for diamonds. OnBeforeOpen works out points and
 * price for the target tier and keeps them in fields, and OnClickBuy charges and awards just those
 * numbers. A purchase goes ahead only while the season runs and the diamonds suffice; then the
 * season popup is refreshed and this one closes.
 */
namespace Pelorin.UI.Popups;

/// <summary>Sells the points that are missing for a rank.</summary>
public sealed class SeasonpassBuyRankPopup : PopupBase<SeasonpassBuyRankPopupData>
{
    private SeasonDress dress = null!;
    private Label levelText = null!;
    private Label info = null!;
    private PriceButton buyButton = null!;
    /// <summary>
    /// Worked out on opening and not again on the tap, so the player pays the price that the button
    /// shows.
    /// </summary>
    private int requiredPoints;
    private int totalCost;

    public override bool ShowsCurrencies => true;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    private static CurrencyService Currencies => ServiceManager.GetService<CurrencyService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    protected internal override void BuildLayout(PopupFrame frame)
    {
        dress = new(frame);
        frame.AddCloseButton(OnClickClose);
        frame.TurnPage();
        info = frame.AddText(50);
        var medal = frame.AddPicture(new(220));
        medal.Node.Add(new SeasonpassSingleSpriteSetter("medal"));
        levelText = new UiNode("rank", medal.Node).Stretch(36, 46, 36, 30).Add(new Label { Style = new() { Size = 100 }, SmallestSize = 50, Wraps = false });
        buyButton = new(frame.AddMainRow(), ButtonColor.Green, OnClickBuy, PopupFrame.MainButtonSize);
    }

    protected override void OnBeforeOpen()
    {
        requiredPoints = Season.PointsForTargetTier(Data.TargetTier);
        // Grows evenly with the points: 40 missing points at 3 diamonds each would cost 120.
        totalCost = requiredPoints * ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().DiamondsPerSeasonpassPoint;
        dress.PutOn(Season.SeasonName);
        info.Text = LocaUtilities.GetTranslationFormated("popup_seasonpass_rank_text", requiredPoints);
        levelText.Style = levelText.Style with { Outline = SeasonLook.Of(Season.SeasonName).Dark };
        levelText.Text = $"{Data.TargetTier}";
        buyButton.Show(CurrencyType.Diamonds, totalCost);
    }

    /// <summary>Diamonds and points change hands together.</summary>
    private void OnClickBuy()
    {
        // The season can end while the popup is open, so this is asked again before anything is
        // charged.
        if (Season.CheckForSeasonEnd())
        {
            Close();
            return;
        }

        if (!Currencies.CanAfford(CurrencyType.Diamonds, totalCost))
        {
            // Nothing has been charged yet. This popup closes with the others before the bank
            // opens, so the player has to come back to the rank afterwards.
            Popups.CloseAllPopups();
            ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(CurrencyType.Diamonds);
            return;
        }

        // Inside one SaveTogether, so that no save falls between taking the diamonds and giving
        // the points.
        ServiceManager.GetService<PlayerAccountService>().SaveTogether(() =>
        {
            Currencies.SubtractCurrency(CurrencyType.Diamonds, totalCost);
            Season.AwardPoints(requiredPoints);
        });
        SeasonpassService.Report("BuyLevel", $"{Data.TargetTier}", totalCost);
        Log.Info($"Purchased Seasonpass Level {Data.TargetTier} for {totalCost} Diamonds");
        // After the award, so that it shows the new points; if the season popup is not there,
        // nothing needs a refresh.
        Popups.Get<SeasonpassPopup>()?.UpdateDisplay();
        Close();
    }
}

/// <param name="TargetTier">Counted from 1.</param>
public sealed record SeasonpassBuyRankPopupData(int TargetTier) : IPopupData;
