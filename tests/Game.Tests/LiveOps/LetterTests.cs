/*
 * Checks when the letters of friends arrive, what they pay and what they must not interrupt. A
 * LetterPlayer plays the days, and its Arrived list is compared with the titles or ids expected.
 * Progress lies in own-server.json on the machine, which SkipLetters rewrites between visits to
 * reach a later letter quickly. Account and services are those of the game that runs at the
 * moment, so they are asked for only after Enter.
 */
using System.Text.Json.Nodes;

namespace Pelorin.Tests.LiveOps;

public sealed class LetterTests
{
    [Fact]
    public void FriendsWriteNowAndThenAndThenNoMore()
    {
        using var player = new LetterPlayer();

        // Once the clock is a year ahead.
        foreach (var day in (int[])[1, 2, 2, 3, 6, 375, 12, 16, 21, 26, 27, 40])
        {
            // Enter and Stay instead of Visit, because Visit would quit on each day, and here the
            // odd days end without that.
            player.Enter(day);
            player.Stay(seconds: 45);
            if (day == 3)
            {
                // The day changes while the game runs, and the second letter has to come without a
                // restart.
                player.Day = 4;
                player.Stay(seconds: 45);
            }

            // On other days the game is killed.
            if (day % 2 == 0)
            {
                player.Machine.Quit();
            }
        }

        // Eight letters in twelve entries: day 1, the second visit on day 2, and days 27 and 40
        // bring nothing. The jump to day 375 brings one letter and does not hold up the next on
        // day 12. The last is noted by its id, since it is a postcard.
        Assert.Equal(
            ["2 Soup at six", "4 Soup to go", "6 An emergency!", "375 About explosions", "12 Clause seven", "16 Shh", "21 Woof!", "26 letter-26"],
            player.Arrived);
        Assert.Empty(player.Disturbances);
    }

    [Fact]
    public void ALetterWaitsForThePresentOfTheDayWhereAnOfferComesFirst()
    {
        using var player = new LetterPlayer();
        player.Enter(1);
        // The offer ends twelve hours from now, and the next visit is a day later.
        Machine.Account.SetLatestPackageOffer(new("first-aid-kit", Machine.Account.Now.AddHours(12)));
        player.Stay(seconds: 45);
        player.Machine.Quit();

        player.Visit(2);
        Assert.Equal(["2 Soup at six"], player.Arrived);
        Assert.Empty(player.Disturbances);
    }

    /// <summary>Between the payout, the save, and the moment in which the server hears of it.</summary>
    [Fact]
    public void AGiftIsPaidOnceWheneverTheGameIsKilled()
    {
        using var player = new LetterPlayer(levels: 3);
        player.Visit(1);
        // Visit has quit the game, so the file exists and nobody else is writing it. With four
        // letters counted, the fifth comes next, and it pays 150 coins.
        SkipLetters(player.Machine, 4);
        player.Enter(12);
        var coins = Machine.Account.GetPlayerCoins();
        var killed = new List<Machine>();
        // As long as the coins are unchanged, each new copy replaces the one before. After the
        // payout copies pile up until there are six: the last one from before it, and five from
        // the writes that follow.
        player.Machine.BeforeEachChangeOfTheDisk(() =>
        {
            if (Machine.Account.GetPlayerCoins() == coins)
            {
                killed.ForEach(machine => machine.Dispose());
                killed.Clear();
            }

            if (killed.Count < 6)
            {
                killed.Add(player.Machine.Copy());
            }
        });
        player.Stay(seconds: 70);
        // Six copies show that enough was written after the payout to cover each step of it.
        Assert.Equal((coins + 150, 6), (Machine.Account.GetPlayerCoins(), killed.Count));

        foreach (var machine in killed)
        {
            // A copy may have been taken before or after the payout was saved. Either way the same
            // day must end with 150 coins more, not 0 and not 300. The player disposes of its
            // machine.
            using var again = new LetterPlayer(machine);
            again.Visit(12);
            Assert.Equal(coins + 150, Machine.Account.GetPlayerCoins());
        }
    }

    /// <summary>They are busy whenever the server is asked.</summary>
    [Fact]
    public void QuickPlayersGetTheirGiftsToo()
    {
        using var player = new LetterPlayer();
        player.Visit(1);
        player.Visit(2);
        player.Enter(4);
        player.Stay(seconds: 10);
        // StepSeconds closes nothing, so the settings stay open for 35 seconds and cover the time
        // of the question. Only the last 5 seconds leave room for the gift.
        StartedGame.Get<PLPopupService>().OpenPopup<SettingsPopup>();
        player.Machine.StepSeconds(35);
        player.Stay(seconds: 5);
        Assert.Contains("4 Soup to go", player.Arrived);
    }

    [Fact]
    public void NobodyWritesToAPlayerWhoWantsToBeForgotten()
    {
        using var player = new LetterPlayer();
        player.Enter(2);
        StartedGame.Get<SaveLoadService>().DeleteSavegameAccount();
        player.Stay(seconds: 40);
        player.Machine.Quit();
        // This is the file in which arrived letters are counted. It must not be written anew after
        // the account is deleted, neither while the game goes on nor when it quits.
        Assert.False(File.Exists(player.Machine.FileOf("own-server.json")));
    }

    /// <summary>It may arrive while nobody sits there.</summary>
    [Fact]
    public void TheTimeOfAGiftBeginsWhenSomebodyHasReadIt()
    {
        using var player = new LetterPlayer();
        player.Visit(1);
        player.Visit(2);
        player.Enter(4);
        player.Machine.StepUntil(() =>
        {
            var popups = StartedGame.Get<PLPopupService>().GetActivePopups();
            // Everything but the gift is closed, so that the gift opens and then stays unread.
            // FindAll gives a list of its own, which closing does not change.
            popups.FindAll(popup => popup is not RewardPopup { Data.Source: RewardPopupSource.Gift }).ForEach(popup => popup.Close());
            return player.Arrived.Contains("4 Soup to go");
        });
        // A whole day passes before Stay closes the gift. Had its half hour begun on arrival,
        // nothing would be left of it.
        player.Day = 5;
        player.Stay(seconds: 3);
        // In seconds: between 1740 and 1800, as the 3 seconds of Stay have already used up a
        // little.
        Assert.InRange(StartedGame.Get<BuffService>().GetRemainingTime(BuffType.InfiniteLifes), 29 * 60, 30 * 60);
    }

    /// <summary>It comes with every visit until somebody has answered it.</summary>
    [Fact]
    public void APostcardWaitsUntilTheStarOfAWinHasLanded()
    {
        using var player = new LetterPlayer();
        player.Visit(1);
        // With seven counted, the eighth letter is next, which is the postcard letter-26.
        SkipLetters(player.Machine, 7);
        player.Enter(30);
        var popups = StartedGame.Get<PLPopupService>();
        player.Machine.StepUntil(() =>
        {
            // Closing is no answer, since the main button is not pressed. So the postcard is still
            // due when the player returns from the minigame.
            popups.CloseAllPopups();
            return player.Arrived.Count > 0 && !popups.HasOpenPopups();
        });
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        player.Machine.StepUntil(() => player.Machine.SceneName == SceneNames.Minigame);
        player.Machine.StepSeconds(2);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        player.Machine.WaitForClinic();
        player.Stay(seconds: 10);

        // Once on entering and once after the minigame. Note would have put the second among the
        // disturbances if a star had still been due.
        Assert.Equal(["30 letter-26", "30 letter-26"], player.Arrived);
        Assert.Empty(player.Disturbances);
    }

    /// <summary>As if so many had come before.</summary>
    private static void SkipLetters(Machine machine, int count)
    {
        // Needs a visit that has ended: before the first there is no file, and a running game
        // could write over the change.
        var file = machine.FileOf("own-server.json");
        var known = JsonNode.Parse(File.ReadAllText(file))!;
        known["Letters"]!["Arrived"] = count;
        File.WriteAllText(file, known.ToJsonString());
    }
}
