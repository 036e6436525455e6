/*
 * Sets looks on things of the clinic and compares three places: the picture on screen, the record
 * in the account, and what is shown once stage.Return has opened the clinic again. Looks are
 * numbered from the sheets, so a record can name one that doesn't exist. Such a record, or a
 * broken row, may cost one thing its look but not the others.
 */
namespace Pelorin.Tests.Overworld;

/// <summary>The looks of things: what is seen, what is kept, and what a bad savegame can't do.</summary>
public class RoomObjectTests
{
    private const string Sofa = "Foyer/sofa";
    private const string Desk = "Foyer/desk";
    private const string Floor = "Foyer/floor";

    private readonly ClinicStage stage = new();

    [Fact]
    public void KeepsWhatThePlayerHasChosen()
    {
        var walls = stage.Thing("Foyer/wall-left");
        walls.SetVariant(2);
        stage.Thing(Floor).SetVariant(3);
        // A look set as part of a scene change is shown but not recorded, so the desk is "old"
        // again after the return.
        stage.Thing(Desk).SetState(PLAssetState.Variant, isSceneChange: true, 1);
        // The walls share their look: the choice for the left one is recorded for the right one
        // too.
        Assert.Equal(2, stage.Account.GetPLAssetData("Foyer/wall-right")!.Variant);
        Assert.Null(stage.Account.GetPLAssetData(Desk));

        stage.Return();
        Assert.EndsWith("wall-left/fresh", stage.Thing("Foyer/wall-left").View.Sprite!.Name);
        Assert.Contains("floor/classic", ((PLAssetTile)stage.Thing(Floor)).Tilemap.Tiles[0].Name);
        Assert.EndsWith("desk/old", stage.Thing(Desk).View.Sprite!.Name);
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Pictures come a little later than they are asked for.</summary>
    [Fact]
    public void ShowsTheLastLookThatWasAskedFor()
    {
        var sofa = stage.Thing(Sofa);
        sofa.SetVariant(1);
        // Asked for before the picture of variant 1 can have come; a late arrival must not replace
        // this one.
        sofa.SetVariant(3);
        stage.Host.Step(5);
        Assert.EndsWith("sofa/classic", sofa.View.Sprite!.Name);

        sofa.SetVariant(2);
        // Hidden with a picture still on its way: its arrival must neither show the sofa again nor
        // leave it loading forever.
        sofa.SetState(PLAssetState.Invisible, isSceneChange: false);
        stage.Host.Step(5);
        Assert.False(sofa.View.IsActive);
        Assert.False(sofa.IsLoading);
    }

    [Fact]
    public void ABadRecordSpoilsNothingElse()
    {
        stage.Account.SetMultiplePLAssetData(
            [
                new() { Name = Desk, State = PLAssetState.Variant, Variant = 77 },
                new() { Name = Sofa, State = PLAssetState.Variant, Variant = 2 },
                new() { Name = "Foyer/shelf", State = (PLAssetState)9 },
            ],
            saveAssets: true);
        stage.Return();
        Assert.EndsWith("desk/old", stage.Thing(Desk).View.Sprite!.Name);
        Assert.EndsWith("sofa/fresh", stage.Thing(Sofa).View.Sprite!.Name);
        // The desk falls back to "old" on screen, while its record keeps the 77.
        Assert.Equal(77, stage.Account.GetPLAssetData(Desk)!.Variant);
        Assert.Throws<ArgumentOutOfRangeException>(() => stage.Thing(Sofa).SetState(PLAssetState.Variant, isSceneChange: false, 5));
        // The call with 5 threw before it recorded anything, so the 2 is still there.
        Assert.Equal(2, stage.Account.GetPLAssetData(Sofa)!.Variant);
    }

    /// <summary>Sheets may come from a server.</summary>
    [Fact]
    public void ALookWithoutANameSpoilsNothingElse()
    {
        StartedGame.Get<ConfigWrapper>().GetAllPlAssetTemplates().First(row => row.Name == Desk).Variations = [null!];
        stage.Return();
        Assert.EndsWith("sofa/old", stage.Thing(Sofa).View.Sprite!.Name);
    }
}
