/*
 * Plays whole sessions of the game against SmallServer and checks which savegame, account,
 * purchases and news survive. Most tests prepare a first session with a helper such as
 * PlayUntilSaved, then change the server's blobs, clock or key or replace the reply of a route in
 * Answers, and start the machine again on the same folder. Replies are handled while the machine
 * steps, so a test has to step until the effect shows. The server object outlives the sessions,
 * and a replaced reply stays until it is removed.
 */
using System.Text.Json.Nodes;

namespace Pelorin.Tests.Savegame;

/// <summary>The game against a savegame server that is not its own.</summary>
public sealed class ServerTests : IDisposable
{
    private readonly SmallServer server = new();
    private readonly Machine machine;

    public ServerTests()
    {
        machine = new Machine { Network = server };
        // Has to come before the first start. Tests that begin without a server overwrite it with
        // empty settings.
        machine.Set(SmallServer.Settings);
    }

    /// <summary>
    /// Looked up at each use, because after another start the service of the session before is no
    /// longer the one that plays.
    /// </summary>
    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void ANewPlayerGetsAnAccountAndEverythingSavedArrivesThere()
    {
        var account = machine.Start();
        account.SetPlayerCoins(777);
        Save();

        // The test sets just the coins. The 5 lives are what a new player has, and they must
        // arrive as well.
        Assert.Equal((777, 5), ((int)server.Blobs["PlayerCoins"]!, (int)server.Blobs["PlayerLifes"]!));
        Assert.Equal("HELP", Savegame.UserData.SupportKey);
        Assert.Empty(server.Complaints);
        Assert.Contains("signature", server.Received("/api/savegame/save").Last().AsObject().Select(member => member.Key));
    }

    [Fact]
    public void WhoStartsWithoutTheServerGetsAnAccountLaterAndKeepsPlaying()
    {
        // With these routes failing the server can be reached, but no account comes about at the
        // start.
        foreach (var route in (string[])["/api/ping", "/api/savegame/create", "/api/payment/mobilepackages"])
        {
            server.Answers[route] = _ => new() { ["status"] = 500 };
        }

        var account = machine.Start();
        account.SetStartedLevel(3);
        account.SetPlayerCoins(777);
        Assert.False(Savegame.UserCreated);

        // Gives the server its own replies back. The account must now come without another start,
        // and must not replace the progress made meanwhile.
        server.Answers.Clear();
        machine.StepUntil(() => Savegame.UserCreated);

        Assert.Equal((777, 3, 5), (account.GetPlayerCoins(), account.GetStartedLevel(), account.GetPlayerLifes()));
        Save();
        Assert.Equal(777, (int)server.Blobs["PlayerCoins"]!);
    }

    [Fact]
    public void WhoHasPlayedWithoutAServerGetsAnAccountAtTheFirstOne()
    {
        // Empty settings name no server, so the first session leaves a local savegame without an
        // account.
        machine.Set("{}");
        machine.Start().SetPlayerCoins(777);
        machine.Quit();

        machine.Set(SmallServer.Settings);
        Assert.Equal(777, machine.Start().GetPlayerCoins());
        Save();
        Assert.Equal(("player", 777), (Savegame.UserData.SgId, (int)server.Blobs["PlayerCoins"]!));
    }

    [Theory]
    [InlineData(+1, 999)]
    [InlineData(-1, 777)]
    public void TheNewerSavegameCounts(int serverIsAheadByHours, int coins)
    {
        PlayUntilSaved(coins: 777);
        // Changed after the session has ended, so the device still holds 777 and the two savegames
        // differ. With the server an hour ahead 999 wins, with the server an hour behind 777 does.
        server.Blobs["PlayerCoins"] = 999;
        server.LastSave = TestClock.UtcNow.AddHours(serverIsAheadByHours);

        Assert.Equal(coins, machine.Start().GetPlayerCoins());
    }

    [Theory]
    [InlineData(false, 777)]
    [InlineData(true, 500)]
    public void AServerThatHasLostTheSavegameGetsItBackUnlessItInsists(bool insists, int coins)
    {
        PlayUntilSaved(coins: 777);
        server.Blobs.Clear();
        // The name is there but has no data, as on a server that has lost it. The date in 2100
        // makes this empty savegame the newer one, so age alone would choose it.
        server.Blobs["PlayerCoins"] = null;
        server.Answers["/api/savegame/load/meta"] = _ => new() { ["lastSave"] = "2100-01-01 00:00:00", ["forceReload"] = insists };

        // 500 is what a new player owns. It appears when forceReload makes the game accept the
        // loss; otherwise the local 777 stays and is sent back.
        Assert.Equal(coins, machine.Start().GetPlayerCoins());
        Save();
        Assert.Equal(coins, (int)server.Blobs["PlayerCoins"]!);
    }

    [Fact]
    public void ASavegameWithAForgedSignatureIsRefused()
    {
        PlayUntilSaved(coins: 777);
        server.Blobs["PlayerCoins"] = 999_999;
        server.LastSave = TestClock.UtcNow.AddHours(1);
        // The device knows another key, so the signature does not match. The savegame is also an
        // hour newer, so without that check 999,999 coins would be taken.
        server.SignKey = "guessed";

        Assert.Equal(777, machine.Start().GetPlayerCoins());
    }

    /// <summary>
    /// Three ways for a save to miss the server: the game ends in order and the server is back at
    /// the next start, or comes back later, or the game is killed while it is sending.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(false, false)]
    [InlineData(true, false)]
    public void WhatNeverReachedTheServerIsSentAfterTheNextStart(bool isKilledWhileSending, bool isBackAtOnce)
    {
        PlayUntilSaved(coins: 500);
        var account = machine.Start();
        server.Answers["/api/savegame/save"] = _ => new() { ["status"] = 500 };
        account.SetFinishedLevels([1, 2, 3]);
        if (isKilledWhileSending)
        {
            // No Quit follows in this branch. The next Start takes over the folder as a killed
            // game leaves it.
            account.SetPlayerCoins(501);
            account.Save();
        }
        else
        {
            machine.StepUntil(() => !Savegame.OnlineState);
            machine.Quit();
        }

        server.Answers.Clear();
        // While the server is down the game starts from its local savegame and must remember,
        // until it is online again, that something is still to be sent.
        server.IsDown = !isBackAtOnce;
        machine.Start();
        server.IsDown = false;
        machine.StepUntil(() => Savegame.OnlineState);
        Save();

        Assert.Equal("[1,2,3]", server.Blobs["FinishedLevels"]!.ToJsonString());
    }

    [Fact]
    public void WhatWasBoughtWithoutTheServerOutlivesANewerSavegameFromElsewhere()
    {
        const string Diamonds = "com.vostrel.pelorin.diamonds_2";
        // The server has to offer the package, or the game would have nothing to sell under this
        // name.
        server.Answers["/api/payment/mobilepackages"] = _ => new() { ["packages"] = new JsonArray(new JsonObject { ["packageName"] = Diamonds }) };
        PlayUntilSaved(coins: 50);
        var before = machine.Start().GetPlayerDiamonds();
        server.IsDown = true;
        PurchaseKillTests.Pay(machine, Diamonds);
        machine.StepSeconds(1);
        var after = Machine.Account.GetPlayerDiamonds();
        Assert.NotEqual(before, after);
        machine.Quit();

        server.IsDown = false;
        // The server's savegame is now newer and lacks the purchase. The game has to take it and
        // still add what was paid for.
        server.LastSave = TestClock.UtcNow.AddHours(1);
        Assert.Equal(after, machine.Start().GetPlayerDiamonds());
        Save();
        machine.Quit();
        // A further start shows that the purchase is neither lost nor added a second time once the
        // server has it.
        Assert.Equal(after, machine.Start().GetPlayerDiamonds());
    }

    /// <summary>What the support has changed takes the place of a savegame that the server has never seen.</summary>
    [Fact]
    public void WhatWasBoughtWithoutTheServerOutlivesTheSupport()
    {
        const string Diamonds = "com.vostrel.pelorin.diamonds_2";
        server.Answers["/api/payment/mobilepackages"] = _ => new() { ["packages"] = new JsonArray(new JsonObject { ["packageName"] = Diamonds }) };
        PlayUntilSaved(coins: 50);
        machine.Start();
        // Saving fails from here on while everything else works, so the purchase is known to the
        // device alone.
        server.Answers["/api/savegame/save"] = _ => new() { ["status"] = 500 };
        PurchaseKillTests.Pay(machine, Diamonds);
        machine.StepSeconds(1);
        var diamonds = Machine.Account.GetPlayerDiamonds();

        ReloadAsSupportWishes();
        // A changed amount shows that the server's savegame, which lacks the purchase, is in
        // place. The start at the end must bring the purchase back.
        machine.StepUntil(() => Machine.Account.GetPlayerDiamonds() != diamonds);
        server.Answers.Remove("/api/savegame/notifications");
        server.Answers.Remove("/api/savegame/save");
        Save();
        machine.Quit();
        Assert.Equal(diamonds, machine.Start().GetPlayerDiamonds());
    }

    [Fact]
    public void AnAccountOfAnotherDeviceTakesThePlaceOfThisOne()
    {
        var account = machine.Start();
        account.SetPlayerCoins(1);
        // One reply for each kind of token. "half" lacks the blobs and "without a key" lacks
        // newSignKey; taking over either would leave an account that cannot be played or saved
        // properly.
        server.Answers["/api/savegame/loadbytoken"] = body => (string)body["transferToken"]! switch
        {
            "good" => new()
            {
                ["sgId"] = "other", ["newSignKey"] = "secret", ["newDeviceId"] = "new", ["premium"] = 3,
                ["blobs"] = new JsonArray(new JsonObject { ["name"] = "PlayerCoins", ["data"] = 4000 }), ["userBlobs"] = new JsonArray(),
            },
            "empty" => [],
            "half" => new() { ["sgId"] = "other", ["newSignKey"] = "secret" },
            "without a key" => new() { ["sgId"] = "other", ["blobs"] = new JsonArray(), ["userBlobs"] = new JsonArray() },
            _ => SmallServer.Error(5, "Unknown token"),
        };
        var outcome = "";
        SaveLoad.EventLoadByTokenFailed += message => outcome = $"failed: {message}";
        SaveLoad.EventLoadByTokenSuccess += _ => outcome = "taken over";

        SaveLoad.LoadByToken("bad");
        machine.StepUntil(() => outcome == "failed: Unknown token");
        foreach (var token in (string[])["empty", "half", "without a key"])
        {
            // Has to be emptied before each token, or the failure of the one before would end the
            // wait at once. These replies carry no error text, so the message is empty.
            outcome = "";
            SaveLoad.LoadByToken(token);
            machine.StepUntil(() => outcome == "failed: ");
        }

        // None of the refused tokens may have touched the coins or the account.
        Assert.Equal((1, "player"), (account.GetPlayerCoins(), Savegame.UserData.SgId));
        Save();

        SaveLoad.LoadByToken("good");
        machine.StepUntil(() => outcome == "taken over");

        // Killed at that moment.
        Assert.Equal(4000, machine.Start().GetPlayerCoins());
        Save();
        // Later saves must go out under the new account and with the device id that came with it.
        Assert.Equal(("other", "new"), (Savegame.UserData.SgId, (string)server.Received("/api/savegame/save").Last()["deviceId"]!));
    }

    /// <summary>Otherwise it would go on offering the tasks of the one before.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheClinicShowsTheSavegameThatHasTakenThePlaceOfAnother(bool isFromAnotherDevice)
    {
        ComeBackAfterThreeLevels();
        machine.WaitForClinic();

        // Task 12 is in the server's savegame and not in the running game, so seeing it proves
        // that the clinic was built from the new one.
        server.Blobs["AvailableCutscenes"] = new JsonArray(12);
        if (isFromAnotherDevice)
        {
            server.Answers["/api/savegame/loadbytoken"] = _ => new()
            {
                ["sgId"] = "other", ["newSignKey"] = "secret", ["blobs"] = server.ListBlobs(), ["userBlobs"] = new JsonArray(),
            };
            SaveLoad.LoadByToken("good");
        }
        else
        {
            // The support may have edited it twice.
            server.Answers["/api/savegame/notifications"] = _ => new()
            {
                ["notifications"] = new JsonArray(News("edit", "SavegameEditedReloadNeeded"), News("other edit", "SavegameEditedReloadNeeded")),
            };
            ServiceManager.GetService<SavegameNotificationService>().GetNotifications();
        }

        var entered = 0;
        machine.Runtime.Scenes.Loaded += _ => entered++;
        // Popups are closed in every step, since an open notice would hold back the new entry into
        // the clinic.
        machine.StepUntil(() =>
        {
            ServiceManager.GetService<PLPopupService>().CloseAllPopups();
            return ServiceManager.HasService<TaskService>() && ServiceManager.GetService<TaskService>().AvailableTasks is [{ Id: 12 }];
        });
        // Leaves time for a second entry, which the second notice could cause, before the count is
        // checked.
        machine.StepSeconds(20);
        Assert.Equal(1, entered);
    }

    [Fact]
    public void WhatRanForOneAccountEndsWithIt()
    {
        machine.Start();
        // The buff would run for an hour and belongs to the first account. The next one has 2
        // lives and no buff.
        ServiceManager.GetService<BuffService>().ActivateBuff(BuffType.InfiniteLifes, minutes: 60);
        TakeOver(new JsonObject { ["name"] = "PlayerLifes", ["data"] = 2 });
        machine.StepSeconds(2);

        var lives = ServiceManager.GetService<PlayerLifeService>();
        Assert.Equal(2, lives.CurrentLifeAmount);
        // A rest shorter than the full waiting time shows that the countdown for the new account
        // has begun.
        Assert.True(lives.GetSecondsLeft() < lives.WaitTimeForNewLifeInSeconds, "Nobody counts down to the next one.");
    }

    /// <summary>The clinic is only entered anew when the notice about the change is closed, which may take hours.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatOneAccountWaitsForDoesNotComeToTheNext(bool hasChallenge)
    {
        // Server and device share this clock, so a jump of hours does not make one savegame look
        // newer than the other.
        var clock = new WrongClock();
        server.Clock = clock.GetUtcNow;
        machine.Prepare = platform => platform.Device.Clock = clock;
        ComeBackAfterThreeLevels().SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        machine.WaitForClinic();
        machine.StepUntil(() => Machine.Account.IsWaitingForFirstPatient());
        var challenges = ServiceManager.GetService<StoryChallengeService>();
        challenges.StartChallenge(1);
        var length = TimeSpan.FromSeconds(challenges.GetRemainingTime());
        clock.Wait(TimeSpan.FromHours(5));
        var popups = ServiceManager.GetService<PLPopupService>();
        popups.OpenPopup<TransferPopup>();
        // The next account either has the same challenge, started five hours later, or has none.
        var next = hasChallenge
            ? Machine.Account.GetStoryChallengeprogress() with { ActivationTime = clock.GetUtcNow().UtcDateTime }
            : StoryChallengeProgress.None;
        TakeOver(
            new JsonObject { ["name"] = "FinishedLevels", ["data"] = new JsonArray(1, 2, 3) },
            new JsonObject { ["name"] = "StoryChallengeProgress", ["data"] = JsonNode.Parse(JsonText.Write(next)) });

        // With the five hours from before, the first challenge ended four hours ago, while that of
        // the next account has an hour left. Whatever happens now could come only from the first.
        clock.Wait(length - TimeSpan.FromHours(1));
        machine.StepSeconds(2);
        Assert.False(Machine.Account.GetAnimalTreatmentUnlocked());
        Assert.False(popups.IsOpenOrPending<StoryChallengeLostPopup>());
    }

    /// <summary>A newer release may have written it.</summary>
    [Fact]
    public void NobodyGetsWhatTheLastPlayerHadWhereAStateCannotBeRead()
    {
        var diary = new Diary();
        machine.Start(() => ServiceManager.Register(diary));
        machine.StepUntil(() => diary.DeSerialized);
        diary.Text = "of the last player";
        // The data lacks the header that stored states begin with. The diary must end up with
        // Nothing, as keeping its text would hand it to the next player.
        TakeOver(new JsonObject
        {
            ["name"] = ServiceManager.GetService<SerializationService>().GetKey(diary, isPlayerData: false), ["data"] = "in another language",
        });

        Assert.Equal(ISerializer.Nothing, diary.Text);
    }

    [Fact]
    public void WhoPlaysNowIsKnownEverywhere()
    {
        machine.Start();
        TakeOver();
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);

        // The expected values are those that TakeOver sends: payment id 8 and support key OTHER.
        // The change of scene above brings up the loading screen, which shows the key as well.
        Assert.Equal("8", machine.Runtime.Platform.Preferences.GetText("Payment_PlayerId"));
        Assert.Equal("OTHER", ServiceManager.GetService<PLExceptionService>().GetModule().SupporKey);
        Assert.Contains(machine.Runtime.Find<PLLoadingScreen>()!.Node.GetAllInChildren<Label>(), text => text.Text.Contains("OTHER"));
    }

    /// <summary>Also where the player has just been with a patient, or is still there.</summary>
    [Theory]
    [InlineData(SceneNames.Environment)]
    [InlineData(SceneNames.Minigame)]
    public void WhoBeginsAnewWithTheSupportsHelpBeginsWithTheFirstLevel(string place)
    {
        var account = ComeBackAfterThreeLevels();
        machine.WaitForClinic();
        account.SetSpecialLevelData(new(10001, SpecialLevelType.AnimalTreatment));
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(place);
        // Waits for the loading screen to appear and then to go. The second wait alone could end
        // before the change of scene has begun.
        machine.StepUntil(() => ServiceManager.GetService<LoadingScreenService>().LoadingScreen.IsActive);
        machine.StepUntil(() => !ServiceManager.GetService<LoadingScreenService>().LoadingScreen.IsActive);

        (server.Blobs["FinishedLevels"], server.Blobs["SuperSecretName"]) = (new JsonArray(), new JsonArray(1));
        ReloadAsSupportWishes();
        // The level with the patient, 10001, may still be there for a while, so the wait goes on
        // until another one has taken its place.
        machine.StepUntil(() =>
        {
            ServiceManager.GetService<PLPopupService>().CloseAllPopups();
            return ServiceManager.HasService<LevelService>() && ServiceManager.GetService<LevelService>().Id != 10001;
        });
        Assert.Equal(1, ServiceManager.GetService<LevelService>().Id);
    }

    /// <summary>The film after the win may be on its way, or running. Before that the win counts, unless the savegame wants another level.</summary>
    [Theory]
    [InlineData(0, 1, SceneNames.Environment)]
    [InlineData(1.8, 2, SceneNames.Minigame)]
    [InlineData(2, 1, SceneNames.Minigame)]
    [InlineData(4, 1, SceneNames.Minigame)]
    public void ASavegameFromBeforeTheFirstWinLeavesNobodyInTheDark(double secondsAfterTap, int nextLevel, string nextScene)
    {
        var account = machine.Start();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedTutorialParts([1, 2, 3, 4]);
        Save();
        machine.Quit();
        account = machine.Start();
        machine.StepUntil(() => ServiceManager.HasService<GameService>() && ServiceManager.GetService<GameService>().HasStarted);
        // Plays the level by tapping the largest group in each step until the button after the win
        // is there. With no groups on the board the tap goes to the default position.
        machine.StepUntil(() =>
        {
            var groups = ServiceManager.GetService<GameService>().Play.Groups.All.ToArray();
            machine.Host.Tap(groups.Length > 0 ? Camera.Main!.ToScreen(groups.MaxBy(group => group.Size).First.ToWorld()) : default);
            return machine.Runtime.FindNode("continue") != null;
        });
        machine.StepSeconds(4);
        machine.Host.Tap(machine.Runtime.Screen.Size / 2);
        machine.StepSeconds(secondsAfterTap);

        (server.Blobs["FinishedLevels"], server.Blobs["SuperSecretName"]) = (new JsonArray(), new JsonArray(nextLevel));
        ReloadAsSupportWishes();
        machine.StepSeconds(20);
        // Besides the right scene, no intro may be active and the overlay must be open, or the
        // player would sit before a black screen.
        Assert.Equal((nextScene, false, false), (
            machine.SceneName, ServiceManager.GetService<IntroService>().IntroIsActive, ServiceManager.GetService<FadeOverlayService>().IsShut));
    }

    [Fact]
    public void ACutsceneThatRunsWhenTheSupportBeginsTheGameAnewIsNoPartOfThat()
    {
        var account = ComeBackAfterThreeLevels(startedCutscene: 1);
        machine.StepUntil(() => CmdListService.CutsceneIsRunning);
        // Requests under way are allowed to finish, or a late save could fill the blobs again
        // after they are cleared.
        WaitForReplies();

        server.Blobs.Clear();
        ReloadAsSupportWishes();
        new Spectator(machine.Host).WatchToEnd();

        // The cutscene ends after the new savegame has come. Its end must not be entered there, so
        // none is finished and 0 is the one available, as for a new player.
        Assert.True(account.FirstStart());
        Assert.Empty(account.GetFinishedCutscenes());
        Assert.Equal([0], account.GetAvailableCutscenes());
    }

    [Fact]
    public void ADeletedAccountLeavesNothingBehind()
    {
        // A session without a server comes first, so that there are also files from that time to
        // be removed.
        machine.Set("{}");
        machine.Start();
        machine.Quit();

        machine.Set(SmallServer.Settings);
        PlayUntilSaved(coins: 777);
        machine.Start();
        var isDeleted = false;
        SaveLoad.EventDeletionSuccess += _ => isDeleted = true;
        SaveLoad.DeleteSavegameAccount();
        // Saves once while the deletion is running and once after it. Neither may bring back files
        // or blobs of the deleted account.
        Machine.Account.SetPlayerCoins(6);
        Machine.Account.Save();
        machine.StepUntil(() => isDeleted);
        Machine.Account.SetPlayerCoins(5);
        Machine.Account.Save();
        machine.Quit();

        Assert.DoesNotContain(Directory.GetFiles(machine.Folder), file => file.Contains("offlineData") || file.Contains("own-server"));
        Assert.DoesNotContain("player", File.ReadAllText(machine.FileOf("preferences.json")), StringComparison.OrdinalIgnoreCase);
        Assert.Empty(server.Blobs);
        // The next start gives the 500 coins of a new player.
        Assert.Equal(500, machine.Start().GetPlayerCoins());
    }

    /// <summary>
    /// "new" means that the server changes the signing key with the move, "old" that it keeps it.
    /// Without coins the old savegame is unreadable, but the account must still be kept.
    /// </summary>
    [Theory]
    [InlineData("old", 1234)]
    [InlineData("new", 1234)]
    [InlineData("new", null)]
    public void APlayerOfAnOlderVersionKeepsAccountAndProgress(string nextKey, int? savedCoins)
    {
        ComeFromAnOlderVersion(savedCoins, nextKey);

        Assert.Equal(savedCoins ?? 500, machine.Start().GetPlayerCoins());
        Assert.Equal(("veteran", "S", "9", "moved"), (
            Savegame.UserData.SgId, Savegame.UserData.SupportKey, Savegame.UserData.PaymentId, Savegame.UserData.UniqueDeviceIdentifier));
        // Where the old savegame could not be read there is no amount to compare on the server.
        Assert.True(savedCoins == null || savedCoins == (int)server.Blobs["PlayerCoins"]!);
        Assert.DoesNotContain(".sgid", File.ReadAllText(machine.FileOf("preferences.json")));
        // The account has to be moved. Creating a new one would cut the player off from the old.
        Assert.Empty(server.Received("/api/savegame/create"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APlayerOfAnOlderVersionPlaysOnUntilTheServerMovesTheAccount(bool isDown)
    {
        ComeFromAnOlderVersion(savedCoins: 1234);
        // Kept to be put back later. Until then the reply has no new key, so the move fails even
        // when the server can be reached.
        var move = server.Answers["/api/savegame/device/change"];
        server.Answers["/api/savegame/device/change"] = _ => [];
        server.IsDown = isDown;
        var account = machine.Start();
        Assert.Equal(1234, account.GetPlayerCoins());
        account.SetPlayerCoins(1235);
        machine.Quit();

        server.Answers["/api/savegame/device/change"] = move;
        server.IsDown = false;
        // The move dates the server's 1234 coins a minute ahead. The 1235 played meanwhile must
        // win all the same, so the date cannot decide here.
        Assert.Equal(1235, machine.Start().GetPlayerCoins());
        Assert.Equal(("veteran", "moved"), (Savegame.UserData.SgId, Savegame.UserData.UniqueDeviceIdentifier));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAccountOfAnOlderVersionDoesNotComeBackOnceThePlayerHasLeftIt(bool isDeleted)
    {
        ComeFromAnOlderVersion(savedCoins: 1234);
        // Replaces the error 29 set up by ComeFromAnOlderVersion, so in this session the server
        // does not call the account old.
        server.Answers["/api/savegame/notifications"] = _ => [];
        machine.Start();
        if (isDeleted)
        {
            SaveLoad.DeleteSavegameAccount();
            WaitForReplies();
        }
        else
        {
            TakeOver();
        }

        machine.Quit();
        Assert.DoesNotContain("veteran", File.ReadAllText(machine.FileOf("preferences.json")));
        // Deleting removes the .dat files too, while after a takeover two of them remain.
        Assert.Equal(isDeleted ? 0 : 2, Directory.GetFiles(machine.Folder, "*.dat").Length);
    }

    [Fact]
    public void NewsComesUntilItWasHandled()
    {
        var confirmed = new List<string>();
        server.Answers["/api/savegame/notifications"] = _ => new()
        {
            ["notifications"] = new JsonArray(News("1", "PaymentReceivedTeamPay"), News("2", "MessageReadStatusUpdated")),
        };
        server.Answers["/api/savegame/notifications/delivered/list"] = body =>
        {
            // Records what the game confirms, and the reply accepts all of it. The copy is needed
            // because a JSON node can have just one parent.
            confirmed.AddRange(body["notifications"]!.AsArray().Select(item => (string)item!["nid"]!));
            return new() { ["deliveredNotifications"] = body["notifications"]!.DeepClone() };
        };
        machine.Start();
        var received = new List<Notification>();
        var service = ServiceManager.GetService<SavegameNotificationService>();
        service.EventReceivedNotification += received.Add;

        service.GetNotifications();
        machine.StepUntil(() => received.Count == 2);
        Assert.Equal(30, Assert.IsType<PaymentReceivedTeamPayNotification>(received[0]).Data.PaymentData!.Coins);
        received[0].MarkAsDeliver();

        service.DeliverNotifications();
        machine.StepUntil(() => received.Count == 4);
        // Both were received, but only the first was marked, so only its id is confirmed. The
        // other comes again as the same object and not as a new one.
        Assert.Equal(["1"], confirmed);
        Assert.Same(received[1], received[3]);
    }

    /// <summary>What was handled before will never be confirmed to somebody else.</summary>
    [Fact]
    public void NewsAlsoComesForTheNextAccount()
    {
        server.Answers["/api/savegame/notifications"] = _ => new() { ["notifications"] = new JsonArray(News("1", "InventoryChanged")) };
        Notification? received = null;
        machine.Start(() => ServiceManager.GetService<SavegameNotificationService>().EventReceivedNotification += news => received = news);
        machine.StepUntil(() => received != null);
        received!.MarkAsDeliver();

        TakeOver();
        server.Answers.Remove("/api/savegame/notifications");
        // Forgets the earlier requests, so that the check below sees only those made for the new
        // account.
        server.Requests.Clear();
        machine.StepSeconds(40);
        Assert.NotEmpty(server.Received("/api/savegame/notifications"));
    }

    [Fact]
    public void AGiftIsPaidOnceAlsoWhenTheGameEndsBeforeTheServerKnows()
    {
        server.Answers["/api/savegame/notifications"] = _ => new()
        {
            ["notifications"] = new JsonArray(News("gift", "InventoryChanged")),
        };
        for (var start = 0; start < 2; start++)
        {
            Notification? gift = null;
            machine.Start(() => ServiceManager.GetService<SavegameNotificationService>().EventReceivedNotification += news => gift = news);
            machine.StepUntil(() => gift != null);
            // The object is new in each session and knows nothing of the payment. That the second
            // start answers WasPaid with true must come from the savegame.
            Assert.False(gift!.Deliver);

            Assert.Equal(start == 1, SaveLoad.WasPaid(gift));
            // The mark goes into the savegame before it is saved, so a game that ends afterwards
            // does not pay again.
            SaveLoad.MarkAsPaid(gift);
            Machine.Account.Save();
            Assert.True(gift.Deliver);
            machine.Quit();
        }
    }

    /// <summary>It waits for a quiet moment. Until then somebody else may play, or a savegame may come that has it from another device.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGiftThatWaitsGoesToItsOwnerOnce(bool isSomebodyElse)
    {
        var account = ComeBackAfterThreeLevels();
        machine.WaitForClinic();
        // The open popup keeps the moment from being quiet, so the gift has to wait.
        ServiceManager.GetService<PLPopupService>().OpenPopup<SettingsPopup>();
        server.Answers["/api/savegame/notifications"] = _ => new() { ["notifications"] = new JsonArray(News("gift", "PaymentReceivedTeamPay")) };
        ServiceManager.GetService<SavegameNotificationService>().GetNotifications();
        WaitForReplies();
        server.Answers.Remove("/api/savegame/notifications");
        if (isSomebodyElse)
        {
            // The next player gets copies of the same blobs and so owns as many diamonds. A gift
            // paid to the wrong account would show as a difference.
            TakeOver([.. server.ListBlobs().Select(blob => blob!.DeepClone())]);
        }
        else
        {
            // Here the owner's savegame comes back from the server with the gift already listed as
            // paid, as if another device had received it.
            server.Blobs["PaidGifts"] = new JsonArray("gift");
            server.Answers["/api/savegame/notifications/delivered/list"] = body => new()
            {
                ["deliveredNotifications"] = body["notifications"]!.DeepClone(),
            };
            ReloadAsSupportWishes();
            WaitForReplies();
            server.Answers.Remove("/api/savegame/notifications");
            machine.StepSeconds(40);
        }

        // Read before the popups close, because closing them is what would set a waiting gift
        // free.
        var diamonds = account.GetPlayerDiamonds();
        machine.StepSeconds(1);
        ServiceManager.GetService<PLPopupService>().CloseAllPopups();
        machine.StepSeconds(10);
        Assert.Equal(diamonds, account.GetPlayerDiamonds());
    }

    [Fact]
    public void WhatTheSupportChangesIsLoadedWhileThePlayerPlaysAlsoWhenTheServerFailsAtFirst()
    {
        var account = machine.Start();
        WaitForReplies();
        account.SetPlayerCoins(777);
        // The reply below reads this variable at each request, so changing it later changes the
        // answer.
        var status = 500;
        server.Answers["/api/savegame/load"] = _ => new()
        {
            ["status"] = status, ["userBlobs"] = new JsonArray(),
            ["blobs"] = new JsonArray(new JsonObject { ["name"] = "PlayerCoins", ["data"] = 999 }),
        };
        server.Answers["/api/savegame/notifications"] = _ => new()
        {
            ["notifications"] = new JsonArray(News("edit", "SavegameEditedReloadNeeded")),
        };

        ServiceManager.GetService<SavegameNotificationService>().GetNotifications();
        machine.StepUntil(() => server.Received("/api/savegame/load").Any());
        WaitForReplies();
        // The failed reply contains 999 as well. Its status has to count before its blobs do.
        Assert.Equal(777, account.GetPlayerCoins());

        status = 200;
        // Nothing more is asked of the game here; it has to try the loading again by itself.
        machine.StepUntil(() => account.GetPlayerCoins() == 999);
    }

    [Fact]
    public void WhatTheSupportHasChangedStaysWhereTheServerFailsOnceAtTheStart()
    {
        PlayUntilSaved(coins: 50);
        server.Blobs["PlayerCoins"] = 999;
        server.LastSave = TestClock.UtcNow.AddHours(1);
        server.Answers["/api/savegame/load/meta"] = _ =>
        {
            // Removes this reply while it is being given, so the question fails once and the next
            // one gets the server's own answer.
            server.Answers.Clear();
            return new() { ["status"] = 500 };
        };

        Assert.Equal(50, machine.Start().GetPlayerCoins());
        machine.StepUntil(() => Savegame.OnlineState);
        Save();
        // Save sends the local savegame, yet the newer 999 must survive. The game therefore has to
        // fetch the server's savegame before it writes over it.
        Assert.Equal(999, (int)server.Blobs["PlayerCoins"]!);
    }

    /// <summary>The server of these tests is one.</summary>
    [Fact]
    public void AServerThatSellsNothingDisturbsNobody()
    {
        machine.Start();
        machine.StepSeconds(3);
        Assert.False(ServiceManager.GetService<PLPopupService>().IsOpenOrPending<ErrorPopup>());
        Assert.False(ServiceManager.GetService<PLPaymentService>().IsWorking);

        // Brings the player to a point with a full piggy bank and enters the clinic again. Without
        // packages from the server no offer may open there.
        Machine.Account.SetFinishedCutscenes([0, 1, 2, 3]);
        Machine.Account.SetFinishedLevels([.. Enumerable.Range(1, 10)]);
        Machine.Account.AddToPiggyBank(Machine.Account.PiggyBankMax);
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        machine.WaitForClinic();
        machine.StepSeconds(3);
        Assert.False(ServiceManager.GetService<PLPopupService>().IsOpenOrPending<PiggyBankPopup>());
        Assert.False(ServiceManager.GetService<PLPopupService>().IsOpenOrPending<NoPaymentPopup>());

        ServiceManager.GetService<CmdListService>().CMDListEnded!(3);
        Assert.False(ServiceManager.GetService<SideMenuService>().Find<FirstPaymentBadge>()!.IsShown);
    }

    [Fact]
    public void ADeadServerIsNotFoundAgainAndDisturbsNobody()
    {
        PlayUntilSaved(coins: 50);
        server.IsDown = true;
        var news = new List<bool>();
        // Subscribes while the game starts, so that an early event would be noticed too.
        var account = machine.Start(() => Savegame.EventOnlineStatusUpdated += news.Add);
        for (var coins = 1; coins <= 6; coins++)
        {
            account.SetPlayerCoins(coins);
            account.Save();
            machine.StepSeconds(3);
            Assert.False(ServiceManager.GetService<PLPopupService>().IsOpenOrPending<ConnectionErrorPopup>());
        }

        // The game was not online in this session, so six failed saves are no change of the online
        // state and raise no event.
        Assert.Empty(news);
    }

    [Fact]
    public void SavesThatWaitForALostServerHoldUpNothingElse()
    {
        var account = machine.Start();
        WaitForReplies();
        server.IsDown = true;
        for (var coins = 1; coins <= 6; coins++)
        {
            account.SetPlayerCoins(coins);
            account.Save();
        }

        machine.StepUntil(() => !Savegame.OnlineState);
        var isRefused = false;
        SaveLoad.EventLoadByTokenFailed += _ => isRefused = true;
        SaveLoad.LoadByToken("good");
        // Checked without a step in between: the refusal has to come at once and not queue up
        // behind the six saves.
        Assert.True(isRefused);

        server.IsDown = false;
        // The game has to find the server again within this time, without any action of the
        // player.
        machine.StepSeconds(32);
        Assert.True(Savegame.OnlineState);
    }

    [Fact]
    public void WhoLosesTheNetworkInALevelIsToldOnceAndPlaysOn()
    {
        var account = machine.Start();
        WaitForReplies();
        server.IsDown = true;
        machine.Runtime.Platform.Network.Override = Reachability.None;
        account.SetPlayerCoins(1);
        account.Save();
        machine.StepSeconds(1);

        // Single fails on a second popup, so this also checks that the player is told once.
        var notice = Assert.IsType<ConnectionErrorPopup>(Assert.Single(ServiceManager.GetService<PLPopupService>().GetActivePopups()));
        notice.Node.GetAllInChildren<Button>().Single(button => button.Node.Name == "close").Click();
        machine.StepSeconds(1);
        Assert.True(notice.IsClosed);
    }

    [Fact]
    public void RepliesTellAboutMaintenanceAndBlockedPlayers()
    {
        machine.Start();
        WaitForReplies();
        var told = new List<string>();
        Savegame.EventMaintenanceModeUpdated += isOn => told.Add($"maintenance {isOn}");
        Savegame.EventBlockedStatusUpdated += isOn => told.Add($"blocked {isOn}");
        Savegame.EventOnlineStatusUpdated += isOn => told.Add($"online {isOn}");

        Ping(new() { ["maintenance"] = true, ["blocked"] = true });
        Ping(new() { ["maintenance"] = true, ["blocked"] = true });
        Ping([]);
        Ping(new() { ["status"] = 500 });
        Ping([]);

        // Traced by reply: the first gives two messages, the second repeats it and gives none, the
        // third takes both back. Status 500 then counts as maintenance and as offline, and the
        // last reply ends both.
        Assert.Equal(
            [
                "blocked True", "maintenance True", "blocked False", "maintenance False",
                "maintenance True", "online False", "maintenance False", "online True",
            ],
            told);
    }

    [Fact]
    public void TheEndOfMaintenanceIsNoticedWithoutAnotherStart()
    {
        machine.Start();
        WaitForReplies();
        Ping(new() { ["maintenance"] = true });
        Assert.False(Savegame.OnlineState);

        // The reply about maintenance is gone, but no ping is sent by hand. The game has to ask
        // again by itself.
        server.Answers.Clear();
        machine.StepSeconds(32);
        Assert.True(Savegame.OnlineState);
    }

    /// <summary>
    /// Lays out the files of an older release and a server that calls the account old until it is
    /// moved. Has to run before Start, which reads them. Without coins the savegame is a packed
    /// text that is no JSON.
    /// </summary>
    private void ComeFromAnOlderVersion(int? savedCoins, string nextKey = "secret")
    {
        File.WriteAllText(machine.FileOf("preferences.json"), """
            {"com.vostrel.pelorin.sgid": "veteran", "com.vostrel.pelorin.signKey": "old", "com.vostrel.pelorin.supportKey": "S", "com.vostrel.pelorin.paymentId": "9"}
            """);
        File.WriteAllBytes(machine.FileOf("game.dat"), GZipCompressor.Compress(
            savedCoins == null ? "garbage" : $$"""{"Blobs": {"PlayerCoins": {{savedCoins}} } }"""));
        File.WriteAllText(machine.FileOf("playerdata.dat"), "{}");
        var isOld = true;
        // Equals the signKey in the preferences above, so that both sides agree until the move.
        server.SignKey = "old";
        server.Answers["/api/savegame/notifications"] = _ => isOld ? SmallServer.Error(29, "old account") : [];
        server.Answers["/api/savegame/device/change"] = _ =>
        {
            // From here on the notifications no longer report the old account, and the server
            // signs with the key it hands out below.
            isOld = false;
            server.SignKey = nextKey;

            // Its own copy of the old savegame counts as saved with the move.
            (server.Blobs["PlayerCoins"], server.LastSave) = (savedCoins, TestClock.UtcNow.AddMinutes(1));
            return new() { ["newSignKey"] = nextKey, ["newDeviceId"] = "moved" };
        };
    }

    /// <summary>
    /// The payment of 30 coins is added whatever the type, so a test may use the same news for any
    /// kind.
    /// </summary>
    private static JsonObject News(string id, string type) => new()
    {
        ["id"] = id, ["type"] = type, ["data"] = new JsonObject { ["payment"] = new JsonObject { ["coins"] = 30 } },
    };

    private void ReloadAsSupportWishes()
    {
        // This reply stays after the method returns, so later questions get the news again. Tests
        // that need quiet afterwards remove it.
        server.Answers["/api/savegame/notifications"] = _ => new() { ["notifications"] = new JsonArray(News("edit", "SavegameEditedReloadNeeded")) };
        ServiceManager.GetService<SavegameNotificationService>().GetNotifications();
    }

    private void Ping(JsonObject reply)
    {
        // Each request gets a copy, since the reply may be asked for more than once.
        server.Answers["/api/ping"] = _ => (JsonObject)reply.DeepClone();
        Savegame.ConnectionCheck(immediate: true);
        WaitForReplies();
    }

    private void WaitForReplies() => machine.StepUntil(() => !Savegame.WebRequestHandler.RequestInProgress);

    /// <summary>
    /// Switches the running game to the account "other", whose savegame holds just the given blobs;
    /// with none it begins like a new one. Returns when the game uses the new id. The account
    /// before must have another id, or the wait would end at once.
    /// </summary>
    private void TakeOver(params JsonNode[] blobs)
    {
        server.Answers["/api/savegame/loadbytoken"] = _ => new()
        {
            ["sgId"] = "other", ["newSignKey"] = "secret", ["supportKey"] = "OTHER", ["paymentId"] = "8",
            ["blobs"] = new JsonArray(blobs), ["userBlobs"] = new JsonArray(),
        };
        SaveLoad.LoadByToken("good");
        machine.StepUntil(() => Savegame.UserData.SgId == "other");
    }

    /// <summary>
    /// Leaves device and server with the same savegame and no game running, so whatever a test
    /// changes on the server afterwards is a difference that the next start has to settle.
    /// </summary>
    private void PlayUntilSaved(int coins)
    {
        machine.Start().SetPlayerCoins(coins);
        Save();
        machine.Quit();
    }

    /// <summary>
    /// Plays one session to store the progress and returns the account of a second one. Levels and
    /// cutscenes are set so that the player comes back to the clinic and not to the first level.
    /// </summary>
    private PlayerAccountService ComeBackAfterThreeLevels(int startedCutscene = CutsceneAccount.NoCutscene)
    {
        var account = machine.Start();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedLevels([1, 2, 3]);
        account.SetFinishedCutscenes([0]);
        account.SetAvailableCutscenes([1]);
        account.SetStartedCutscene(startedCutscene);
        Save();
        machine.Quit();
        return machine.Start();
    }

    /// <summary>
    /// Returns once the server has the savegame. The event alone could belong to an earlier save
    /// still under way, so the wait also asks for RatingGiven, which this method sets itself. Needs
    /// a running game and a server that accepts saves.
    /// </summary>
    private void Save()
    {
        var isSaved = false;
        SaveLoad.EventCloudSaveSuccess += () => isSaved = true;
        Machine.Account.SetRatingGiven(true);
        Machine.Account.Save();
        machine.StepUntil(() => isSaved && server.Blobs.ContainsKey("RatingGiven"));
    }
}
