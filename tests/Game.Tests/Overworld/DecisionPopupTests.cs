/*
 * Follows the choice of a look through the DecisionPopup: trying on, paying, cancelling and being
 * short of coins. Open taps the thing, Choose tries a look on and Place confirms it. The tests
 * then compare what is shown, in Thing.Data, with what the account has saved, as the two differ
 * while a look is merely tried on. The waits after each action belong to the flow, since popups
 * and pages need time to move.
 */
using System.Numerics;
using SheetsOfGame = Vostrel.Services.Configuration.Config;

namespace Pelorin.Tests.Overworld;

/// <summary>Choosing another look for something, from the tap on it to the coins that it costs.</summary>
public class DecisionPopupTests
{
    private const string Sofa = "Foyer/sofa";

    private readonly ClinicStage stage = new();

    private PLAsset Thing => stage.Thing(Sofa);

    /// <summary>
    /// What has been kept, whereas Thing.Data.Variant is what is seen at the moment.
    /// </summary>
    private int SavedVariant => stage.Account.GetPLAssetData(Sofa)!.Variant;

    [Fact]
    public void TriesOnForNothingAndKeepsWhatIsPaidFor()
    {
        stage.Account.SetPlayerCoins(850);
        Open();
        Choose(2);
        Choose(3);
        PopupPictures.Take(stage.Host, "decision");
        // Look 3 is seen, but look 1 is still the saved one.
        Assert.Equal((1, 3), (SavedVariant, Thing.Data.Variant));
        Assert.Equal([3], stage.Game.Runtime.Find<DecisionPopup>()!.Node.GetAllInChildren<DecisionItem>().Where(item => item.Rays.Active).Select(item => item.VariantId));

        // The cross can be tapped where it overlaps the looks, too.
        stage.Host.Tap(HeadlessHost.PlaceOf(stage.Button("close")) - new Vector2(30));
        stage.Game.StepSeconds(1);
        // Closing puts the old look back and costs nothing.
        Assert.Equal((1, 1, 850), (SavedVariant, Thing.Data.Variant, stage.Account.GetPlayerCoins()));

        Open();
        Choose(3);
        Place();
        // The second tap on the same button must not be charged: look 3 costs 700, so 850 leaves
        // 150, and a second payment would not fit.
        Place();
        stage.Game.StepSeconds(2);
        Assert.Equal((3, 150), (SavedVariant, stage.Account.GetPlayerCoins()));
        Assert.False(stage.Popups.HasOpenOrPendingPopups());

        // Going back to look 1 and then to look 3 again is free, as both belong to the player by
        // now. The coins stay at 150.
        Open();
        Choose(1);
        Place();
        stage.Game.StepSeconds(2);
        Open();
        Assert.Single(stage.Button("look 3").Node.FindInChildren("price")!.Children); // The coin, without a number.
        Choose(3);
        Place();
        stage.Game.StepSeconds(2);
        Assert.Equal((3, 150), (SavedVariant, stage.Account.GetPlayerCoins()));
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Wherever it is tapped, it is the same fence.</summary>
    [Fact]
    public void WhatChangesTogetherIsPaidForOnce()
    {
        stage.Account.SetPlayerCoins(2000);
        // The first round pays 700 of the 2000 coins. The other two must leave 1300, even when the
        // choice is made from the other side. The corner is checked because no round opens the
        // popup there.
        foreach (var (part, look) in new[] { ("Outdoor/fence-left", 3), ("Outdoor/fence-left", 1), ("Outdoor/fence-right", 3) })
        {
            stage.Thing(part).OpenChangeVariantPopup(canCancel: true);
            stage.Game.StepSeconds(1);
            Choose(look);
            Place();
            stage.Game.StepSeconds(2);
            Assert.Equal((look, 1300), (stage.Thing("Outdoor/fence-corner").Data.Variant, stage.Account.GetPlayerCoins()));
        }
    }

    /// <summary>A finger that comes too early would hit another look than the one that it aims at.</summary>
    [Fact]
    public void ChoosesNothingWhilePagesGlide()
    {
        var row = SheetsOfGame.Get<PLAssetTemplate>(ConfigIds.PLAssetTemplate, Thing.ConfigId)!;
        // Appends all looks but the first once more, so that there are enough for a second page.
        // It has to happen before the popup opens and reads the row.
        row.Variations = [.. row.Variations, .. row.Variations[1..]];
        Open();
        stage.Click(stage.Button("arrow-right"));
        stage.Game.StepSeconds(0.1);
        stage.Click(stage.Button("look 4"));
        // A tenth of a second after the arrow the page is still moving, so the click on look 4
        // must change nothing. After 0.3 seconds more, look 5 can be chosen.
        Assert.Equal(1, Thing.Data.Variant);

        stage.Game.StepSeconds(0.3);
        stage.Click(stage.Button("look 5"));
        Assert.Equal(5, Thing.Data.Variant);
    }

    [Fact]
    public void WhoCantPayIsLedToTheShopAndBack()
    {
        stage.Account.SetPlayerCoins(10);
        Open();
        Choose(3);
        Place();
        stage.Game.StepSeconds(1);
        Assert.True(stage.Popups.IsOpen<PremiumShopPopup>());
        // The first Escape closes the shop and leads back to the choice, the second gives up the
        // choice. Afterwards look and coins are as before.
        stage.Host.Strike(Vostrel.Engine.Input.Key.Escape);
        stage.Game.StepSeconds(1);
        Assert.True(stage.Popups.Get<DecisionPopup>() is { IsOpen: true });
        stage.Host.Strike(Vostrel.Engine.Input.Key.Escape);
        stage.Game.StepSeconds(1);
        Assert.Equal((1, 1, 10), (SavedVariant, Thing.Data.Variant, stage.Account.GetPlayerCoins()));
    }

    /// <summary>In a cutscene there is no way round a choice, and whatever closes the popup leaves something renovated.</summary>
    [Fact]
    public void AStoryAlwaysGetsItsRenovation()
    {
        Thing.OpenChangeVariantPopup(canCancel: false);
        stage.Game.StepSeconds(1);
        stage.Host.Strike(Vostrel.Engine.Input.Key.Escape);
        stage.Game.StepSeconds(1);
        Assert.True(stage.Popups.IsOpenOrPending<DecisionPopup>());
        // Escape has no effect here, but this closes the popup regardless of canCancel. The thing
        // must then have look 1, in the saved data too.
        stage.Popups.CloseAllPopups();
        stage.Game.StepSeconds(1);
        Assert.Equal((PLAssetState.Variant, 1), (Thing.Data.State, SavedVariant));
    }

    private void Open()
    {
        // Look 1 is set only where nothing has been renovated yet. A look that was chosen earlier
        // in the same test stays.
        if (Thing.Data.State != PLAssetState.Variant)
        {
            Thing.SetVariant(1);
        }

        stage.Game.StepSeconds(0.5);
        stage.Host.Tap(stage.OnScreen(Thing.Center));
        stage.Game.StepSeconds(1);
        Assert.True(stage.Popups.IsOpenOrPending<DecisionPopup>());
    }

    private void Choose(int look)
    {
        stage.Click(stage.Button($"look {look}"));
        stage.Game.StepSeconds(0.3);
    }

    /// <summary>
    /// Relies on the confirming button being the last one in the popup's tree; a button added after
    /// it would be clicked instead.
    /// </summary>
    private void Place() => stage.Click(stage.Game.Runtime.Find<DecisionPopup>()!.Node.GetAllInChildren<Button>().Last());
}
