/*
 * Writes the states of two diaries through SerializationService and SaveLoadService and checks
 * what comes back after a restart, a reload or some minutes of play. Start makes new diaries and a
 * new session on the same folder, so a text found afterwards was read from the savegame and not
 * left in memory. Quit ends a session and has the states written.
 */
namespace Pelorin.Tests.Savegame;

/// <summary>States of services outlive the program, whatever one of them does.</summary>
public sealed class SerializationTests : IDisposable
{
    private readonly Machine machine = new();

    private static SerializationService Serialization => ServiceManager.GetService<SerializationService>();

    public void Dispose() => machine.Dispose();

    [Theory]
    [InlineData("""{"Serialization": {"KeySalt": "s"}}""")]
    [InlineData("""{"Serialization": {"KeySalt": "s", "UseSaveServerProcessor": false}}""")]
    public void OneServiceThatFailsTakesNoOtherWithIt(string settings)
    {
        machine.Set(settings);
        var (first, second) = Start();
        Assert.Equal(("blank", "blank"), (first.Text, second.Text));

        // Serialize now throws for the first diary, so the next session finds no text of it, while
        // the second must still be written.
        first.WritesNothing = true;
        second.Text = "Dear diary";
        machine.Quit();

        (first, second) = Start();
        Assert.Equal(("blank", "Dear diary"), (first.Text, second.Text));

        // This text can be written but makes Deserialize throw before it assigns, so the new diary
        // stays blank.
        first.Text = "torn page";
        second.Text = "All is well";
        machine.Quit();

        (first, second) = Start();
        Assert.Equal(("blank", "All is well"), (first.Text, second.Text));
    }

    [Fact]
    public void AnotherRoomOfTheClinicDoesNotEndTheWriting()
    {
        var (diary, _) = Start();
        ServiceManager.OnAfterSceneChanged();
        diary.Text = "In the kitchen";
        machine.Quit();

        Assert.Equal("In the kitchen", Start().First.Text);
    }

    [Fact]
    public void WhenAnotherSavegameIsLoadedServicesTakeOverItsStates()
    {
        var (diary, _) = Start();
        diary.Text = "from the other savegame";
        Serialization.SerializeGame();
        // This change stays in memory, so the other text can come back only by being read from the
        // savegame.
        diary.Text = "from before";

        ServiceManager.GetService<SaveLoadService>().Load(showSaveDialog: false);
        machine.StepUntil(() => diary.Text == "from the other savegame");
    }

    /// <summary>Or its player would get what this one has bought.</summary>
    [Fact]
    public void ServicesThatAnotherSavegameDoesNotKnowBeginAnew()
    {
        var (diary, _) = Start();
        var saved = ServiceManager.GetService<SaveLoadService>();
        // Makes a savegame that has no entry for the diary. Loading it must hand over Nothing
        // instead of leaving the old text.
        saved.RemoveSavedData(Serialization.GetKey(diary, isPlayerData: false), BlobType.Blob);
        saved.Save();
        diary.Text = "from before";

        saved.Load(showSaveDialog: false);
        machine.StepUntil(() => diary.Text == ISerializer.Nothing);
    }

    [Fact]
    public void TextsOfOtherReleasesAreConverted()
    {
        var (diary, _) = Start();
        var key = Serialization.GetKey(diary, isPlayerData: false);
        var saved = ServiceManager.GetService<SaveLoadService>();
        // The header names 1.2 while this release writes 1.4, so the text passes through
        // ConvertOldJson with 1 and 2.
        saved.SetSaveData(key, BlobType.Blob, """|/-{"$id":"1","Version":"1.2"}-/|Dear diary""");
        Serialization.Deserialize(diary);

        Assert.Equal("Dear diary (from 1.2)", diary.Text);
        Serialization.Serialize(diary);
        Assert.StartsWith("""|/-{"$id":"1","Version":"1.4"}-/|Dear""", saved.GetSerializedSaveData(key, BlobType.Blob));
    }

    [Fact]
    public void StatesAreWrittenAfterTwoMinutesAndThenEveryMinute()
    {
        var (diary, _) = Start();
        var saved = ServiceManager.GetService<SaveLoadService>();
        var key = Serialization.GetKey(diary, isPlayerData: false);
        // Cuts off the header: a stored text that ends in "-/|one" gives "one".
        string? Written() => saved.GetSerializedSaveData(key, BlobType.Blob)?.Split("-/|")[1];

        diary.Text = "one";
        // At 110 seconds the first writing is not due, at 125 it is past. Another 61 cover one
        // further minute.
        machine.StepSeconds(110);
        Assert.NotEqual("one", Written());
        machine.StepSeconds(15);
        Assert.Equal("one", Written());

        diary.Text = "two";
        machine.StepSeconds(61);
        Assert.Equal("two", Written());
    }

    /// <summary>Both were read when the first scene stands.</summary>
    private (Diary First, SecondDiary Second) Start()
    {
        var diaries = (First: new Diary(), Second: new SecondDiary());
        machine.Start(() =>
        {
            ServiceManager.Register(diaries.First);
            ServiceManager.Register(diaries.Second);
        });
        // The second diary is registered last, so its flag is the one to wait for.
        machine.StepUntil(() => Serialization.IsInitialized && diaries.Second.DeSerialized);
        return diaries;
    }
}
