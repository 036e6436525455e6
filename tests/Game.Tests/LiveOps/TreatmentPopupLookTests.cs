/*
 * Puts a treatment into a chosen state, opens one of its popups and calls the stage's Look under a
 * name that tells the cases apart. Where a state is needed, it comes from TreatedPatient.Treat,
 * from direct changes to the account or from both, and it is written before the popup opens.
 * Account and Treatments are looked up anew at each use, so they belong to the game that is
 * running at that moment. Some tests also check labels or a height.
 */
using Pelorin.Tests.Ui;

namespace Pelorin.Tests.LiveOps;

/// <summary>The popups around patients, at every shape of window.</summary>
public sealed class TreatmentPopupLookTests
{
    private readonly PopupStage stage = new();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static AnimalTreatmentService Treatments => StartedGame.Get<AnimalTreatmentService>();

    [Fact]
    public void Teaser()
    {
        Treatments.OpenTeaserPopup();
        stage.Look("treatment-teaser");
    }

    /// <summary>The longest texts of all patients.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(11)]
    [InlineData(15)]
    public void Tutorial(int patient)
    {
        TreatedPatient.Treat(patient);
        Treatments.OpenTutorialpopup();
        stage.Look($"treatment-tutorial-{patient}");
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(14, 2)]
    [InlineData(16, 5)]
    public void Start(int patient, int won)
    {
        TreatedPatient.Treat(patient, won);
        Treatments.OpenStartPopup();
        stage.Look($"treatment-start-{patient}");
        Assert.Contains(stage.Popups.Get<AnimalTreatmentStartPopup>()!.Node.GetAllInChildren<Label>(), label => label.Text == "Progress");
    }

    [Theory]
    [InlineData(3, 4, 3)]
    [InlineData(4, 1, 12)]
    public void Lost(int patient, int won, int days)
    {
        TreatedPatient.Treat(patient, won);
        // The copy changes the activation time alone, so the levels that Treat counted as won
        // stay. The days also name the look, so two rows with the same days would share one name.
        Account.SetAnimalTreatmentProgress(Account.GetAnimalTreatmentProgress() with { ActivationTime = TestClock.UtcNow.AddDays(-days) });
        Treatments.OpenLostPopup();
        stage.Look($"treatment-lost-{days}");
    }

    [Fact]
    public void Won()
    {
        TreatedPatient.Treat(4, 6);
        Treatments.OpenWonPopup();
        stage.Game.StepSeconds(1);
        stage.Look("treatment-won");
    }

    [Fact]
    public void GameOver()
    {
        // This popup is looked at in a level, so it needs a stage of its own, set up before the
        // patient is treated.
        var level = new PopupStage(SceneNames.Minigame);
        TreatedPatient.Treat(5, 3);
        Treatments.OpenWarningPopup();
        level.Look("treatment-give-up");
    }

    [Fact]
    public void Album()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        Account.SetAnimalTreatmentUnlocked(true);
        // Pictures 2, 6, 10 and 14 are lost and the other ten are won. Patient 15 is in treatment
        // below, so the album shows several kinds of picture at once.
        Account.SetAnimalTreatmentStickerProgress([.. Enumerable.Range(1, 14).Select(id => new AnimalTreatmentStickerProgress(id, id % 4 != 2))]);
        TreatedPatient.Treat(15);
        Treatments.OpenAlbumPopup(-1);
        stage.Look("treatment-album");
        var album = stage.Popups.Get<AnimalTreatmentAlbumPopup>()!;
        var book = (UiNode)album.Node.FindInChildren("card")!;
        // Taken before the page is turned, to show that the book keeps its height within 4 units
        // when the text on it changes.
        var height = book.Height;
        album.ShowPreviousPage(1);
        stage.Look("treatment-album-help");
        Assert.Equal(height, book.Height, tolerance: 4);
    }

    /// <summary>The next patient could have come long ago, and waits until the player leaves the clinic and comes back.</summary>
    [Fact]
    public void AlbumAfterALongPause()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        Account.SetAnimalTreatmentUnlocked(true);
        TreatedPatient.Treat(1);
        Account.SetLastStartedAnimalTreatment(TestClock.UtcNow.AddDays(-90));
        Treatments.SendHomeIll();
        Treatments.OpenAlbumPopup(-1);
        stage.Look("treatment-album-soon");
        // Hidden labels are left out, or texts that the player can't see would be counted too.
        var texts = stage.Popups.Get<AnimalTreatmentAlbumPopup>()!.Node.GetAllInChildren<Label>().Where(label => label.IsActive).Select(label => label.Text).ToList();
        Assert.Contains("Soon!", texts);
        // Of 16 pictures one belongs to the patient who has just left and one says "Soon!", which
        // leaves 14.
        Assert.Equal(14, texts.Count(text => text == "?"));
    }
}
