/*
 * Sells a season track through the platform's payment. Open shows the popup only if payment works,
 * and OnBeforeOpen fills title, info rows and price from the track in Data. OnClickBuy subscribes
 * to the payment events and starts the purchase; success or an error closes the popup, while a
 * cancelled purchase leaves it open. StopListening undoes the subscriptions in each case.
 */
namespace Pelorin.UI.Popups;

/// <summary>Sells a second present at every rank, and what else comes with that.</summary>
public sealed class SeasonpassBuyTrackPopup : PopupBase<SeasonpassBuyTrackPopupData>
{
    /// <summary>The template for <see cref="SeasonpassTrack.Diamond"/>.</summary>
    public const string DiamondTemplate = "SeasonpassBuyDiamondTrackPopup";

    /// <summary>
    /// The number of rows built and of text keys tried; a track with fewer texts leaves rows
    /// hidden, and a fourth text would not show.
    /// </summary>
    private const int MostInfos = 3;

    private readonly List<(UiNode Row, Label Text)> infos = [];
    private SeasonDress dress = null!;
    private PLButton buyButton = null!;

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    public static void Open(SeasonpassTrack track)
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        if (Payment.IsWorking)
        {
            popups.OpenPopup<SeasonpassBuyTrackPopup, SeasonpassBuyTrackPopupData>(
                new(track), overrides: PopupOverrides.WithPrefabName(DiamondTemplate));
        }
        else
        {
            popups.OpenPopup<NoPaymentPopup>();
        }
    }

    protected internal override void BuildLayout(PopupFrame frame)
    {
        dress = new(frame);
        frame.AddCloseButton(OnClickClose);
        frame.AddPicture(new(300), Art.Find("seasons/basket"));
        frame.TurnPage();
        var list = frame.AddInset(spacing: 18);
        for (var i = 0; i < MostInfos; i++)
        {
            infos.Add(AddInfo(list));
        }

        buyButton = frame.AddMainButton(OnClickBuy);
    }

    protected override void OnBeforeOpen()
    {
        // Part of the translation keys, so renaming a member of the enum changes them: Diamond
        // leads to popup_seasonpass_diamond_title.
        var track = Data.Track.ToString().ToLowerInvariant();
        dress.PutOn(Season.SeasonName, LocaUtilities.GetTranslation($"popup_seasonpass_{track}_title"));
        for (var i = 0; i < MostInfos; i++)
        {
            // Keys count from 1 and rows from 0, so infos[0] shows the text that ends in _1.
            SetTranslationOrDisable($"popup_seasonpass_{track}_text_{i + 1}", infos[i]);
        }

        // Null if the store has no definition for the package or that has no price; the button
        // then shows ERROR and can't be pressed.
        var price = Payment.GetStorePackageDefinition(Season.GetPackage(Data.Track))?.LocalizedPriceString;
        buyButton.Text = price ?? "ERROR";
        buyButton.Button.Interactable = price != null;
    }

    /// <summary>
    /// Also runs when the player closes without buying; removing a handler that was not added does
    /// nothing. Without this, the payment service would go on calling a closed popup.
    /// </summary>
    protected override void OnBeforeClose() => StopListening();

    private static (UiNode Row, Label Text) AddInfo(PopupSection list)
    {
        var row = new UiNode("info", list.Card) { Size = new(720, 84) };
        row.Place("tick", -318, 0, 64, 64).Add(new Image(Art.Find("interface/badges/green")));
        Icon.AddTo(row.FindChild("tick"), "check", inset: 6);
        var text = row.Place("text", 42, 0, 620, 84).Add(new Label
        {
            Style = new() { Size = 38, Weight = FontWeight.Bold, Color = Looks.OnCream },
            SmallestSize = 28,
            Alignment = new(0, 0.5f),
        });
        return (row, text);
    }

    private static void SetTranslationOrDisable(string key, (UiNode Row, Label Text) info)
    {
        // Set on each opening, both ways, since the rows are built once and may have been hidden
        // for another track.
        info.Row.Active = ServiceManager.GetService<LocalizationService>().HasTranslation(key);
        info.Text.Text = info.Row.Active ? LocaUtilities.GetTranslation(key) : "";
    }

    /// <summary>Whichever way the purchase ends, the player is done here.</summary>
    private void OnClickBuy()
    {
        if (Season.CheckForSeasonEnd())
        {
            Close();
            return;
        }

        // Subscribed before Purchase, so that a result raised during the call itself is not
        // missed.
        Payment.EventPaymentSuccessfully += OnPaymentSuccess;
        Payment.EventPaymentError += OnPaymentError;
        // Only drops the handlers, so the player can tap again, which subscribes anew.
        Payment.EventPurchaseCanceled += StopListening;
        Payment.Purchase(Season.GetPackage(Data.Track));
    }

    private void OnPaymentSuccess(PaymentStorePackageDefinition package) => Close();

    private void OnPaymentError(string message) => Close();

    private void StopListening()
    {
        Payment.EventPaymentSuccessfully -= OnPaymentSuccess;
        Payment.EventPaymentError -= OnPaymentError;
        Payment.EventPurchaseCanceled -= StopListening;
    }
}

public sealed record SeasonpassBuyTrackPopupData(SeasonpassTrack Track) : IPopupData;
