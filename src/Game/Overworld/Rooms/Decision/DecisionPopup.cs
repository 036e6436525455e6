/*
 * Runs a choice from trying a look on to keeping it or taking it back. OnBeforeOpen records how
 * the whole group looks, then shows the choices; each tap goes through HandleNewSelection, which
 * puts the look on that group at once. The place button leads to Place, directly for a free look,
 * or after the payment has flown to it. OnBeforeClose undoes the trial unless Place has set
 * isPlaced.
 */
namespace Pelorin.UI.Popups;

/// <summary>Lets the player choose what a thing of the clinic looks like. Each choice is tried on at once, and kept or paid for only in the end.</summary>
public sealed partial class DecisionPopup : PopupBase<DecisionPopupData>
{
    private const int NumberPerPage = 3;

    /// <summary>Where the thing is seen while the choices cover the lower part of the screen.</summary>
    private const float HeightOfThing = 0.62f;

    /// <summary>
    /// Taken before anything is tried on. It is both the list of things to try a look on and the
    /// state to go back to.
    /// </summary>
    private IReadOnlyList<(PLAsset Thing, PLAssetState State, int Variant)> looksBefore = [];
    private Spotlight? spotlight;
    private int selectedId;
    private bool isPlaced;
    private bool currencyIsMoving;

    public override bool CloseOnBackButton => Data.CanCancel;

    public override ClinicBars HiddenInClinic => ClinicBars.Footer | ClinicBars.SideMenu;

    private static CurrencyService Currencies => ServiceManager.GetService<CurrencyService>();

    private static MainUIService MainInterface => ServiceManager.GetService<MainUIService>();

    private PLAsset Thing => Data.PLAsset;

    private bool WasRenovated => Data.InitialState == PLAssetState.Variant;

    private bool CanBeBought => Thing.Currencies.Count > 0;

    /// <summary>Shows a look on the thing itself.</summary>
    public void HandleNewSelection(int id)
    {
        // Place reads selectedId only when the payment lands, so a tap during the flight would
        // place another look than the one paid for.
        if (currencyIsMoving || pages.IsGliding)
        {
            return;
        }

        selectedId = id;
        foreach (var (thing, _, _) in looksBefore)
        {
            thing.SetState(PLAssetState.Variant, isSceneChange: true, id);
        }

        spotlight?.Sparkle();
        ShowSelection();
    }

    public override void OnClickClose()
    {
        // The price is already spent but isPlaced is still false, so closing now would take the
        // paid look back.
        if (!currencyIsMoving)
        {
            base.OnClickClose();
        }
    }

    protected override void OnBeforeOpen()
    {
        (isPlaced, currencyIsMoving) = (false, false);
        // A thing that already has a variant opens with it selected, and can be confirmed at once.
        selectedId = WasRenovated ? Data.InitialVariantId : 0;
        looksBefore = [.. Thing.WholeGroup.Select(thing => (thing, thing.Data.State, thing.Data.Variant))];
        if (!CmdListService.CutsceneIsRunning)
        {
            ServiceManager.GetService<OverworldCameraService>().LookAt(Thing.Area, HeightOfThing);
        }

        if (CanBeBought)
        {
            MainInterface.MoveInUI(ClinicBars.Header);
        }

        placeButton.Text = LocaUtilities.GetTranslation("popup_decision_placementbutton");
        cancelButton.Node.Active = Data.CanCancel;
        spotlight = Spotlight.On(Thing);
        ShowLooks();
    }

    /// <summary>However it ends, nothing stays that was only tried on.</summary>
    protected override void OnBeforeClose()
    {
        spotlight?.Node.Destroy();
        if (!isPlaced)
        {
            TakeBack();
        }

        // The camera was moved on opening only outside a cutscene, so only then does it return.
        if (!CmdListService.CutsceneIsRunning)
        {
            ServiceManager.GetService<OverworldCameraService>().ComeBack();
        }
        else if (CanBeBought)
        {
            MainInterface.MoveOutUI(ClinicBars.Header);
        }
    }

    /// <summary>A cutscene goes on with a renovated thing, whatever has closed the popup.</summary>
    private void TakeBack()
    {
        // Without a way to cancel, a thing not yet renovated gets its first look without a price,
        // bought ones included. If looks 1 and 2 still cost something and 3 does not, it gets 3.
        // If all cost something, FirstOrDefault gives 0 and the old state is restored below.
        if (!Data.CanCancel && !WasRenovated && Thing.Choices.FirstOrDefault(id => PriceOf(id) == null) is > 0 and var free)
        {
            Thing.SetVariant(free);
            return;
        }

        foreach (var (thing, state, variant) in looksBefore)
        {
            thing.SetState(state, isSceneChange: true, variant);
        }
    }

    private void OnPlaceButtonClicked()
    {
        if (currencyIsMoving || selectedId == 0)
        {
            return;
        }

        if (PriceOf(selectedId) is not { } price)
        {
            // If the purchase below fails, nothing changes and the popup stays open with the look
            // still tried on.
            Place();
        }
        else if (Currencies.TryBuy(price.Currency, price.Amount, RememberPurchase))
        {
            currencyIsMoving = true;
            FlyCurrency(price.Currency, Place);
        }
    }

    private void Place()
    {
        currencyIsMoving = false;
        // Must be set before Close, or OnBeforeClose would undo the look.
        isPlaced = true;
        Thing.SetVariant(selectedId);
        Celebrate();
        Close();
    }
}
