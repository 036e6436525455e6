/*
 * Plays hand-written cutscenes in the running game and checks what the player sees, what is saved
 * and how long it takes. A test writes its cutscenes to the stage, calls Start, changes the
 * account or services where it needs to, and calls Play; then it steps to a chosen moment or lets
 * Watch run to the end and return the seconds. The second argument of Write lists the cutscenes
 * that become available afterwards. Account, characters and cutscene service are reached through
 * static members of StoryStage, so they are asked for only after Start.
 */
namespace Pelorin.Tests.Story;

public sealed class CutsceneTests : IDisposable
{
    private const int Dog = 2;
    private const int Doerte = 3;
    /// <summary>
    /// The story gives things by number, while the account keeps their looks by name: 105 is
    /// "Foyer/sofa" and 108 "Foyer/floor-lamp". The waypoint 105 in the first test has nothing to
    /// do with the sofa.
    /// </summary>
    private const int Sofa = 105;
    private const int Lamp = 108;

    private readonly StoryStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Those that nobody waits for start in order, but do their work from the last to the first; places are taken at once.</summary>
    [Fact]
    public void CommandsThatNobodyWaitsForStartTogether()
    {
        // Both pairs contradict themselves so that the order shows. Of the places 101 and 105 the
        // later one stays, 105. Of the directions 90 and 270 the earlier one stays, 90, because it
        // does its work last.
        stage.Write(
            1,
            [],
            ("SetCharacterCMD", new { Character = Dog }),
            ("SetPositionCMD", new { Character = Dog, WaypointId = 101 }),
            ("SetPositionCMD", new { Character = Dog, WaypointId = 105 }),
            ("SetDirectionCMD", new { Character = Dog, Direction = 90 }),
            ("SetDirectionCMD", new { Character = Dog, Direction = 270 }),
            ("WaitCmd", new { WaitTime = 1 }),
            ("SetDirectionCMD", new { Character = Dog, Direction = 180 })).Start();
        stage.Play(1);
        // Half of the wait is over here, so the turn to 180 behind it must not have happened yet.
        stage.StepSeconds(0.5);
        var dog = StoryStage.Characters.GetCharacterFromId(CharacterId.Dog)!;
        Assert.Equal((105, 90f), (dog.CurrentWaypoint!.Id, dog.Body.Heading));

        // About 0.5 s of the wait are left.
        Assert.InRange(stage.Watch(), 0.4, 0.7);
        Assert.Equal(180f, dog.Body.Heading);
    }

    [Fact]
    public void TheViewGlidesBackToThePlayersOwnZoom()
    {
        stage.Write(1, [], ("SetCameraZoomCmd", new { ZoomValue = 10, ZoomSpeed = 0.1 }), ("WaitCmd", new { WaitTime = 0.5 })).Start();
        stage.Play(1);
        // The zoom takes 0.1 s and the cutscene 0.5 s, so at 0.4 s the view has arrived and is
        // still held.
        stage.StepSeconds(0.4);
        Assert.Equal(10, Camera.Main!.HalfHeight);
        // On the way back the view may only widen, by at most 0.5 in a frame. A jump to the
        // player's zoom breaks the upper limit and a swing back the lower one. After 90 frames it
        // has to be there exactly.
        for (var frame = 0; frame < 90; frame++)
        {
            var before = Camera.Main.HalfHeight;
            stage.StepSeconds(HeadlessHost.FrameSeconds);
            Assert.InRange(Camera.Main.HalfHeight, before, before + 0.5f);
        }

        Assert.Equal(OverworldCameraService.StartOrthoSize, Camera.Main.HalfHeight);
    }

    /// <summary>Or whoever stands at the sides would be cut in two.</summary>
    [Fact]
    public void ANarrowWindowShowsAsMuchFromLeftToRight()
    {
        stage.Write(1, [], ("SetCameraZoomCmd", new { ZoomValue = 10, ZoomSpeed = 0.1 }), ("WaitCmd", new { WaitTime = 0.5 })).Start();
        Runtime.Current.Screen.Resize(600, 1300);
        stage.Play(1);
        stage.StepSeconds(0.4);
        // At a half height of 10 the view is 20 high, and 20 × 9 / 16 = 11.25 wide in a window of
        // 9 to 16. This one is narrower and would show only 20 × 600 / 1300 = 9.23, so the view
        // has to grow to a half height of about 12.19.
        Assert.Equal(11.25f, Camera.Main!.VisibleArea.Width, 3);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(600, 1300)]
    public void APageOfTheAlbumFillsTheWindow(int width, int height)
    {
        stage.Write(1, [], ("ShowArtworkCMD", new { AssetName = "photo/frame", FadeTime = 0.1 }), ("WaitCmd", new { WaitTime = 1 })).Start();
        Runtime.Current.Screen.Resize(width, height);
        stage.Play(1);
        // By now the fade of 0.1 s is over, while the wait of 1 s still keeps the page open.
        stage.StepSeconds(0.8);
        using var picture = stage.TakePicture();
        // The middle of each side, two pixels in from the edge: rows count from 0, so height - 3
        // has two more rows below it. A page that kept its shape and left a strip free would fail
        // at one pair of them.
        foreach (var (x, y) in new[] { (width / 2, 2), (width / 2, height - 3), (2, height / 2), (width - 3, height / 2) })
        {
            Assert.InRange(picture[x, y].R, 0, 0.2f);
        }
    }

    [Theory]
    [InlineData("nothing at all")]
    [InlineData("nothing that is known", "DanceCmd")]
    [InlineData("nothing that has a name", new string?[] { null })]
    [InlineData("what is over at once", "SetCameraCmd")]
    public void BeginsAndEndsOnceWithNothingToWaitFor(string _, params string[] commands)
    {
        // The rows give no command, an unknown one, one whose name is null, and one that is over
        // at once. The null stands in an array of its own, or the params argument itself would be
        // null.
        stage.Write(1, [], [.. commands.Select(name => (name, (object)new { CameraId = 1 }))]).Start();
        var heard = new List<string>();
        StoryStage.Cutscenes.CMDListStarted += id => heard.Add($"begins {id}");
        StoryStage.Cutscenes.CMDListEnded += id => heard.Add($"ends {id}");
        stage.Play(1);

        // No frame is stepped after Play, so both events have to come before it returns. That is
        // why the handlers are added first.
        Assert.Equal(["begins 1", "ends 1"], heard);
        // The stage has cutscene 0 finished from the start, so it stands in the list of each test
        // that asks for it.
        Assert.Equal([0, 1], StoryStage.Account.GetFinishedCutscenes());
        StoryStage.AssertPlayerIsFree("An empty cutscene");
    }

    /// <summary>Its first download stands still and is given up, the second one creeps.</summary>
    [Fact]
    public void WaitsForAChapterThatIsStillOnItsWay()
    {
        stage.Write(1, [], ("PreLoadAssetsCmd", new { ChapterId = 1 })).Start();
        var bundles = new SlowBundles();
        // The bundles are exchanged after Start and before Play, so that the first download of the
        // cutscene already goes to the slow ones.
        ServiceManager.GetService<AddressableAssetCacheService>().Bundles = bundles;
        stage.Play(1);
        stage.StepSeconds(19);
        // A download without progress is still alone at 19 s and has a successor at 21 s, so it is
        // given up somewhere between.
        Assert.Single(bundles.Downloads);
        stage.StepSeconds(2);
        Assert.Equal(2, bundles.Downloads.Count);
        // The second download takes 90 s, much longer than the first was given, but it moves every
        // 10 s. Its patience must therefore count from the last progress and not from the
        // beginning.
        foreach (var progress in Enumerable.Range(1, 9))
        {
            bundles.Downloads[1].Progress = progress / 10f;
            stage.StepSeconds(10);
        }

        Assert.True(StoryStage.Cutscenes.ListRunning);
        bundles.Downloads[1].IsFinished = true;
        Assert.InRange(stage.Watch(), 0, 0.2);
        // The count is still 2, so the slow one wasn't given up and asked for again.
        Assert.Equal(2, bundles.Downloads.Count);
    }

    /// <summary>A sheet may leave out a look. That is not one for free.</summary>
    [Fact]
    public void GoesOnForWhoCanPayForNoLook()
    {
        stage.Write(1, [], ("ShowDecisionCMD", new { AssetId = Sofa })).Start();
        // The row is changed in the loaded sheet before Play: the middle look is blank, the only
        // price is 9999 coins, and the player has none. The test asserts nothing itself but rests
        // on Watch to see the cutscene through.
        var row = Vostrel.Services.Configuration.Config.Get<PLAssetTemplate>(ConfigIds.PLAssetTemplate, Sofa)!;
        row.Variations = [row.Variations[0], "", row.Variations[2]];
        row.Currencies = [new(2, CurrencyType.Coins, 9999)];
        StoryStage.Account.SetPlayerCoins(0);
        stage.Play(1);
        stage.Watch();
    }

    /// <summary>With those that change together with it, and each only in what the story says.</summary>
    [Fact]
    public void ChangesThingsThatAreNotInThisRoom()
    {
        stage.Write(1, [], ("SetAssetStateCMD", new { AssetId = 7001, State = 1, VariationId = -1 }), ("WaitCmd", new { WaitTime = 1 })).Start();
        var things = Vostrel.Services.Configuration.Config.GetSheet<PLAssetTemplate>(ConfigIds.PLAssetTemplate)!;
        // Both things are in group 700 and in a room that isn't open. Only the trunk is named by
        // the command, so the lid can change only through the group.
        things.AddOrReplace(new PLAssetTemplate { Id = 7001, Name = "Attic/trunk", GroupId = 700 });
        things.AddOrReplace(new PLAssetTemplate { Id = 7002, Name = "Attic/lid", GroupId = 700 });
        // The lid has look 2 saved, but no state given. It should take the state from the trunk's
        // change and keep its own look.
        StoryStage.Account.SetPLAssetData(new() { Name = "Attic/lid", Variant = 2 }, saveAssets: true);

        stage.Play(1);
        // Nothing is saved for the trunk at the moment of Play; the change comes while the
        // cutscene runs.
        Assert.Null(StoryStage.Account.GetPLAssetData("Attic/trunk"));
        stage.Watch();
        // A VariationId of -1 ends as look 0 where none was saved before.
        Assert.Equal((PLAssetState.Variant, 0), LookOf("Attic/trunk"));
        Assert.Equal((PLAssetState.Variant, 2), LookOf("Attic/lid"));
        Assert.Empty(stage.Faults);

        static (PLAssetState, int) LookOf(string name) =>
            StoryStage.Account.GetPLAssetData(name) is { } look ? (look.State, look.Variant) : default;
    }

    /// <summary>It may still be on its way out.</summary>
    [Fact]
    public void WhatWasSentAwayComesBack()
    {
        // Nobody waits for the fade, and the sofa is called back 0.2 s later. The last second
        // leaves a late end of the fade time to overwrite the look, which the check would then
        // notice.
        stage.Write(
            1,
            [],
            ("HideCMD", new { AssetId = Sofa, Transition = ShowTransition.Fade }),
            ("WaitCmd", new { WaitTime = 0.2 }),
            ("ShowCMD", new { AssetId = Sofa, AssetState = PLAssetState.Variant }),
            ("WaitCmd", new { WaitTime = 1 })).Start();
        stage.Play(1);
        stage.Watch();
        Assert.Equal(PLAssetState.Variant, StoryStage.Account.GetPLAssetData("Foyer/sofa")!.State);
    }

    /// <summary>Which it does before the cutscene is over, also when another one led to it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheShelfComesBackWithTheNextTask(int last)
    {
        (string, object)[] interfaceGoesAndComes =
            [("SetUICMD", new { SetUI = false, IsWaitingCmd = true }), ("SetUICMD", new { SetUI = true, IsWaitingCmd = true })];
        // In the first row cutscene 1 moves the interface itself, in the second it only leads to
        // 2, which does so. Both unlock 3, so the same task is expected either way.
        stage.Write(2, [3], interfaceGoesAndComes)
            .Write(1, [3], last == 1 ? interfaceGoesAndComes : [("TriggerCutsceneCMD", new { CutsceneId = 2, CutsceneIds = Array.Empty<int>() })])
            .Write(3, []).Start();
        var main = ServiceManager.GetService<MainUIService>();
        stage.Play(1);
        stage.StepSeconds(0.3);
        Assert.True(main.BottomUIIsShowing());
        // Single frames are stepped to catch the first one in which BottomUIIsShowing turns false.
        // The cutscene must still run there, and the note must already carry the text of task 3.
        while (main.BottomUIIsShowing())
        {
            stage.Spectator.Step();
        }

        Assert.True(StoryStage.Cutscenes.ListRunning);
        Assert.Contains(
            LocaUtilities.GetTranslation("task_3"), main.Node.FindInChildren("note")!.GetAllInChildren<Label>().Select(label => label.Text));
    }

    /// <summary>Whatever surrounds the command that chains, both cutscenes play and count, and no light comes between them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GoesOnWithAnotherCutscene(bool isLast)
    {
        (string, object)[] closing = isLast ? [] : [("WaitCmd", new { WaitTime = 0.5 })];
        // Cutscene 1 goes on with 2 if 0 and 1 are done, and has to count itself although it is
        // still running. Cutscene 2 names 1 in turn, which has been played and must not begin
        // again. With isLast false a wait of 0.5 s stands behind the chaining command.
        stage.Write(
            1,
            [3],
            [
                ("FadeOutCmd", new { IsWaitingCmd = true }),
                ("SetAssetStateCMD", new { AssetId = Sofa, State = 1, VariationId = 2 }),
                ("FadeInCmd", new { IsWaitingCmd = true }),
                ("TriggerCutsceneCMD", new { CutsceneId = 2, CutsceneIds = new[] { 0, 1 } }),
                .. closing,
            ])
            .Write(2, [4], ("FadeOutCmd", new { IsWaitingCmd = true, FadeOutTime = 5 }), ("WaitCmd", new { WaitTime = 1 }), ("TriggerCutsceneCMD", new { CutsceneId = 1, CutsceneIds = Array.Empty<int>() }))
            .Write(3, []).Write(4, []).Start();
        var ended = new List<int>();
        StoryStage.Cutscenes.CMDListEnded += ended.Add;
        stage.Play(1);

        // The second cutscene asks for a fade of 5 s, yet both together may take 2 s at most. That
        // fade must find the screen dark already.
        Assert.InRange(stage.Watch(), 1, 2);
        // The chain ends once, with the number of its last cutscene, though both are in the
        // finished list and both unlock their followers.
        Assert.Equal([2], ended);
        Assert.Equal([0, 1, 2], StoryStage.Account.GetFinishedCutscenes());
        Assert.Equal([3, 4], StoryStage.Account.GetAvailableCutscenes());
        Assert.Equal([3, 4], ServiceManager.GetService<TaskService>().AvailableTasks.Select(task => task.Id));
        StoryStage.AssertPlayerIsFree("The second one");
    }

    /// <summary>A package that the player was offered before comes back once after each start.</summary>
    [Fact]
    public void BeginsAnewWithoutAnOfferOverIt()
    {
        stage.Write(1, [], ("WaitCmd", new { IsWaitingCmd = true, WaitTime = 5 })).Start();
        StoryStage.Account.SetFinishedLevels([.. Enumerable.Range(1, 15)]);
        // The offer is made before the cutscene begins, so it counts as known when the game starts
        // again.
        ServiceManager.GetService<StarterPackagesService>().ShowStarterPackagePopup();
        stage.Play(1);
        // The second Start cuts the cutscene off within its 5 s. Nobody calls Play again: the
        // unfinished cutscene has to begin by itself.
        stage.Start();
        stage.StepSeconds(2);
        Assert.True(StoryStage.Cutscenes.ListRunning);
        Assert.False(ServiceManager.GetService<PLPopupService>().HasOpenOrPendingPopups());
    }

    /// <summary>In the dark it would come and go, and the player wait for it.</summary>
    [Fact]
    public void TheInterfaceStaysAwayUntilTheLastCutsceneEnds()
    {
        var (away, back) = (("SetUICMD", (object)new { SetUI = false, IsWaitingCmd = true }), ("SetUICMD", (object)new { SetUI = true, IsWaitingCmd = true }));
        stage.Write(1, [], away, ("TriggerCutsceneCMD", new { CutsceneId = 2, CutsceneIds = Array.Empty<int>(), IsWaitingCmd = true }), back)
            .Write(2, [], away, back).Start();
        stage.Play(1);
        // Four commands move the interface, but the time allows for one going and one coming. The
        // "back" of cutscene 2 and the "away" before it must not cost the player anything more.
        Assert.InRange(stage.Watch(), 1, 1.5);
        StoryStage.AssertPlayerIsFree("The second one");
    }

    /// <summary>Also when the player has played for a patient before.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LeadsIntoTheNextLevelOfTheStory(bool isWaitedFor)
    {
        stage.Write(1, [], ("StartPuzzleCmd", new { IsWaitingCmd = isWaitedFor, Scene = SceneNames.Minigame })).Start();
        // Level 2 is next in the story, while data of a special level, 10001, is left from
        // earlier. The puzzle has to open level 2 and put the special one out of use.
        StoryStage.Account.SetAvailableLevels([2]);
        StoryStage.Account.SetSpecialLevelData(new(10001, SpecialLevelType.AnimalTreatment));
        stage.Play(1);
        stage.Watch();
        Assert.Equal(2, ServiceManager.GetService<LevelService>().Id);
        Assert.False(StoryStage.Account.IsSpecialLevelDataInUse());
    }

    /// <summary>The interface may be back for a moment before the level comes. A popup would wait for the player there.</summary>
    [Fact]
    public void LeadsIntoTheLevelWithoutTheTasksThatWereAskedForMeanwhile()
    {
        stage.Write(1, [], ("WaitCmd", new { IsWaitingCmd = true, WaitTime = 1 }), ("StartPuzzleCmd", new { IsWaitingCmd = true, Scene = SceneNames.Minigame })).Start();
        stage.Play(1);
        // The click comes right after Play, while the wait of 1 s still holds the puzzle back. Its
        // popup must not be there once the level has been reached.
        Runtime.Current.Find<QuestBoard>()!.Node.FindInChildren("tasks")!.Get<Button>()!.Click();
        stage.Watch();
        Assert.Null(Spectator.TopPopup);
    }

    /// <summary>It introduces itself when the player is back, and not to nobody.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LeadsIntoTheLevelWhileAPatientWaits(bool hasTreatedOthers)
    {
        stage.Write(1, [], ("WaitCmd", new { IsWaitingCmd = true, WaitTime = 1 }), ("StartPuzzleCmd", new { IsWaitingCmd = true, Scene = SceneNames.Minigame })).Start();
        // These three settings make a patient due: enough levels are finished and the unlock time
        // is two days past. The flag tells whether the player has treated anyone before.
        StoryStage.Account.SetFinishedLevels([.. Enumerable.Range(1, StoryStage.Account.Constants.AnimalTreatmentUnlockId)]);
        StoryStage.Account.SetAnimalTreatmentUnlockTime(StoryStage.Account.Now.AddDays(-2));
        StoryStage.Account.SetAnimalTreatmentUnlocked(hasTreatedOthers);
        stage.Play(1);
        // The check falls into the wait of 1 s, so the patient would be let in while the cutscene
        // runs.
        ServiceManager.GetService<AnimalTreatmentService>().CheckFinishedLevel();
        stage.Watch();
        Assert.False(StoryStage.Account.IsAnimalTreatmentInProgress());
    }

    /// <summary>Somebody from the first one would stand about in the second.</summary>
    [Fact]
    public void SendsThoseAwayWhoPlayOnlyInTheOneBefore()
    {
        stage.Write(1, [], ("SetCharacterCMD", new { Character = Dog }), ("TriggerCutsceneCMD", new { CutsceneId = 2, CutsceneIds = Array.Empty<int>() }), ("WaitCmd", new { WaitTime = 1 }))
            .Write(2, [], ("SetCharacterCMD", new { Character = Doerte }), ("WaitCmd", new { WaitTime = 2 })).Start();
        stage.Play(1);
        // At 0.5 s cutscene 1 is in its closing wait of 1 s. At 2 s the second one is in its own
        // wait of 2 s, and only she may be seen.
        stage.StepSeconds(0.5);
        Assert.Equal((true, false), (IsSeen(CharacterId.Dog), IsSeen(CharacterId.Doerte)));

        stage.StepSeconds(1.5);
        Assert.Equal((false, true), (IsSeen(CharacterId.Dog), IsSeen(CharacterId.Doerte)));

        // Someone who isn't there at all counts as unseen, like someone whose node is switched
        // off.
        static bool IsSeen(CharacterId id) => StoryStage.Characters.GetCharacterFromId(id) is { Node.Active: true };
    }

    /// <summary>Of two tasks the player may choose the later one first.</summary>
    [Fact]
    public void WhoMovesInIsThereWhicheverTaskComesFirst()
    {
        // Cutscene 1 is left undone, and the command in 2 names nobody. Luise has to be there all
        // the same.
        stage.Write(1, []).Write(2, [], ("SetCharacterCMD", new { SetCharacters = true })).Start();
        stage.Play(2);
        stage.Watch();
        Assert.True(StoryStage.Characters.GetCharacterFromId(CharacterId.Luise) is { Node.Active: true });
    }

    /// <summary>The story doesn't wait until he is there.</summary>
    [Fact]
    public void WhoSpeaksWhileHeComesHasHisNameOnHisSide()
    {
        // MoveSpeakerCmd lacks IsWaitingCmd, so the text begins while he is still sliding in. The
        // side must come from where he is going, not from where he is.
        stage.Write(
            1,
            [],
            ("StartDialogueCmd", new { IsWaitingCmd = true, DialogueId = 1 }),
            ("MoveSpeakerCmd", new { Character = Doerte, Position = SpeakerPosition.Right }),
            ("ShowTextCMD", new { IsWaitingCmd = true, Character = Doerte, TextId = 1 }),
            ("EndDialogueCmd", new { IsWaitingCmd = true })).Start();
        stage.Play(1);
        stage.StepSeconds(2);
        var name = StartedGame.Get<DialogueInterfaceService>().BoxParent.GetAllInChildren<DialogueHeader>().Single();
        // Anchors run from 0 at the left to 1 at the right.
        Assert.Equal(1, ((UiNode)name.Node).AnchorMin.X);
    }

    [Fact]
    public void NobodyCarriesThingsIntoTheNextCutscene()
    {
        (string, object) Take(string thing) => ("AttachAssetCMD", new { Character = Dog, AssetName = thing, Bone = CharacterBoneType.MouthRight });
        // Both things go to the same bone, and both stay: the second doesn't replace the first.
        // The waits keep the dog on stage while his things are counted.
        stage.Write(1, [], ("SetCharacterCMD", new { Character = Dog }), Take("letter"), Take("carrot"), ("WaitCmd", new { WaitTime = 1 }))
            .Write(2, [], ("SetCharacterCMD", new { Character = Dog }), ("WaitCmd", new { WaitTime = 1 })).Start();
        stage.Play(1);
        stage.StepSeconds(0.5);
        Assert.Equal(2, CountThings());

        // The first cutscene is watched to its end, so the second begins on its own and not as
        // part of a chain.
        stage.Watch();
        stage.Play(2);
        stage.StepSeconds(0.5);
        Assert.Equal(0, CountThings());

        static int CountThings() => StoryStage.Characters.GetCharacterFromId(CharacterId.Dog)!.Node.GetAllInChildren<CharacterAsset>().Count;
    }

    /// <summary>The program is killed at random moments of a long story: nothing is lost, nothing comes or is paid twice.</summary>
    [Fact]
    public void LosesNothingWhenTheProgramIsKilled()
    {
        // Each cutscene changes one thing and advances the storyline once. With an interval of 2
        // the second advance completes the section, so the coins are due exactly once, at the end.
        stage.Write(
            1,
            [3],
            ("SetAssetStateCMD", new { AssetId = Sofa, State = 1, VariationId = 2 }),
            ("AdvanceStorylineCmd", new { StorylineId = 0 }),
            ("TriggerCutsceneCMD", new { CutsceneId = 2, CutsceneIds = Array.Empty<int>() }),
            ("WaitCmd", new { WaitTime = 1 }))
            .Write(2, [], ("SetAssetStateCMD", new { AssetId = Lamp, State = 1, VariationId = 1 }), ("AdvanceStorylineCmd", new { StorylineId = 0 }), ("WaitCmd", new { WaitTime = 1 }))
            .Write(3, []).WriteStoryline(interval: 2);
        // The fixed seed makes the kills fall on the same frames in each run, so that a failure
        // can be repeated.
        var random = new Random(5);
        stage.Start();
        var before = StoryStage.Account.GetPlayerCoins();
        stage.Play(1);
        for (var kills = 0; StoryStage.Account.GetFinishedCutscenes().Count < 3; kills++)
        {
            // At the top of each round nothing of the cutscene under way may be saved. Before 1 is
            // finished the progress is 0 and the sofa unchanged; afterwards the progress is 1 and
            // the sofa has look 2. Lamp and coins belong to the end of 2 and must be untouched in
            // both cases.
            var isSecond = StoryStage.Account.GetFinishedCutscenes().Contains(1);
            StoryStage.Account.GetStorylineProgress(0, out var section, out var progress);
            Assert.Equal((0, isSecond ? 1 : 0), (section, progress));
            Assert.Equal(isSecond, StoryStage.Account.GetPLAssetData("Foyer/sofa")?.Variant == 2);
            Assert.Null(StoryStage.Account.GetPLAssetData("Foyer/floor-lamp"));
            Assert.Equal(before, StoryStage.Account.GetPlayerCoins());
            Assert.Equal(isSecond ? 2 : 1, StoryStage.Account.GetStartedCutscene());

            // The first twelve rounds get 0 to 399 frames, then the story is left to run out, so
            // the loop doesn't depend on lucky numbers.
            var left = kills < 12 ? random.Next(400) : int.MaxValue;
            while (left-- > 0 && StoryStage.Cutscenes.ListRunning)
            {
                stage.Spectator.Step();
            }

            if (StoryStage.Cutscenes.ListRunning)
            {
                // Starting over in the middle of the cutscene is the kill. If it ended by itself,
                // the loop goes straight to its condition.
                stage.Start();
            }
        }

        Assert.Empty(stage.Faults);
        // One more start after the end shows that the reward isn't paid again and the progress
        // isn't counted again.
        stage.Start();
        StoryStage.Account.GetStorylineProgress(0, out var sections, out var steps);
        // Two advances fill the interval of 2: section 1, with no steps in it yet.
        Assert.Equal((1, 0), (sections, steps));
        Assert.Equal(before + StoryStage.CoinsOfSection, StoryStage.Account.GetPlayerCoins());
        Assert.Equal([0, 1, 2], StoryStage.Account.GetFinishedCutscenes());
        Assert.Equal([3], StoryStage.Account.GetAvailableCutscenes());
        Assert.Equal(1, StoryStage.Account.GetPLAssetData("Foyer/floor-lamp")!.Variant);
        StoryStage.AssertPlayerIsFree("The story");
    }

    /// <summary>
    /// Leaves the course of each download to the test: it hands out unfinished work and keeps it in
    /// the list, where the test moves or finishes it. Measuring is over at once and gives more than
    /// zero bytes.
    /// </summary>
    private sealed class SlowBundles : IAssetBundles
    {
        public List<BundleWork> Downloads { get; } = [];

        public BundleWork Measure(IReadOnlyCollection<string> labels) => new() { IsFinished = true, Bytes = 1 };

        public BundleWork Download(IReadOnlyCollection<string> labels)
        {
            Downloads.Add(new());
            return Downloads[^1];
        }
    }
}
