/*
 * Plays the shipped story through the screen, from a profile that has won level 1 and owns one
 * star. WinFirstLevel saves that profile, quits and starts again, so the tests go on from stored
 * progress. PlaysToItsEnd keeps no script: each round of its loop looks at the state of the game
 * and then leaves a level, restarts the program, buys a task, watches or opens the task board.
 * Account and Popups are looked up at each use, because Start brings the services up anew in the
 * middle of a test.
 */
namespace Pelorin.Tests.Story;

/// <summary>
/// The story as it is shipped, from the first star to the last cutscene, played through the screen by somebody who closes
/// the program again and again in the middle of it.
/// </summary>
public sealed class ShippedStoryTests : IDisposable
{
    /// <summary>
    /// Exclusive bound for the countdown to a kill, which is thus drawn from 0 to 2399.
    /// </summary>
    private const int LatestKill = 2400;

    private readonly Machine machine = new();
    /// <summary>
    /// The fixed seed makes the kills fall at the same rounds in each run, so a failure can be
    /// repeated.
    /// </summary>
    private readonly Random random = new(3);
    private readonly List<string> faults = LoggedFaults.Collect();
    private Spectator spectator = null!;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void NobodyComesOutOfNothingAfterTheLoadingScreen()
    {
        WinFirstLevel();
        machine.StepUntil(() => !ServiceManager.GetService<LoadingScreenService>().LoadingScreen.IsActive);
        var people = FindPeople();
        machine.StepSeconds(2);
        Assert.Equal(people, FindPeople());

        CharacterId[] FindPeople() => [.. ServiceManager.GetService<CharacterService>().Characters.Select(character => character.CharacterId)];
    }

    [Fact]
    public void PlaysToItsEnd()
    {
        WinFirstLevel();
        var last = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().MaxCutsceneId;
        // The count of stars begins with the one from WinFirstLevel; whatever WinStars adds later
        // is summed up here for the final balance.
        var (stars, framesLeft) = (1, random.Next(LatestKill));
        var killed = new HashSet<int>();
        for (var frames = 0; !Account.GetFinishedCutscenes().Contains(last) || CmdListService.CutsceneIsRunning; frames++)
        {
            // A round may be a single step or a whole visit to a level, so this limits rounds and
            // not time: with 9 as the last id, 50,000 of them.
            Assert.True(frames < 5_000 * (last + 1), $"The story stalls after {string.Join(", ", Account.GetFinishedCutscenes())}.");
            // Has to be asked first, since the branches below need the TaskService, which is
            // missing outside the clinic.
            if (!ServiceManager.HasService<TaskService>())
            {
                // The story has led into a level.
                machine.StepUntil(() => machine.SceneName == SceneNames.Minigame);
                machine.StepSeconds(6);
                ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
                WaitForClinic();
            }
            else if (CmdListService.CutsceneIsRunning && !killed.Contains(Account.GetStartedCutscene()) && framesLeft-- <= 0)
            {
                // Each cutscene is interrupted once at most, or the story might never get past it.
                // A countdown that outlasts its cutscene runs on in the next one.
                killed.Add(Account.GetStartedCutscene());
                framesLeft = random.Next(LatestKill);
                Start();
            }
            else if (Spectator.TopPopup is TaskPopup { IsOpen: true, StarIsActive: false } tasks)
            {
                // The stars are topped up before the search, so that First finds an item that can
                // be paid for.
                stars += WinStars();
                Click(tasks.Items.First(item => item.Task.TaskCost <= Account.GetPlayerStars()).Node.GetInChildren<Button>()!);
            }
            else if (CmdListService.CutsceneIsRunning || Popups.HasOpenOrPendingPopups())
            {
                spectator.Step();
                if (ServiceManager.HasService<DialogueInterfaceService>())
                {
                    AssertSpeechFits();
                }
            }
            else
            {
                stars += WinStars();
                if (machine.Runtime.FindAll<Button>().Find(button => button.Node.Name == "tasks") is { } board)
                {
                    Click(board);
                }
            }
        }

        var rows = ServiceManager.GetService<ConfigWrapper>().GetAllCutsceneConfigs();
        Assert.Equal(Enumerable.Range(0, last + 1), Account.GetFinishedCutscenes().Order());
        // Stars won less stars left are the stars spent. Sequels begin without being bought, so
        // their cost is taken out: 12 won and 2 left must match costs of 13 with sequels worth 3.
        Assert.Equal(stars - Account.GetPlayerStars(), rows.Sum(row => row.Cost) - rows.Where(row => IsSequel(rows, row)).Sum(row => row.Cost));
        Assert.All(ServiceManager.GetService<ConfigWrapper>().Rows<StorylinesTemplate>(), storyline =>
        {
            Account.GetStorylineProgress(storyline.Id, out var section, out var progress);
            Assert.True(section > 0 && progress == 0, $"\"{storyline.ArtKey}\" ends before its reward.");
        });
        Assert.Empty(faults);
    }

    private void WinFirstLevel()
    {
        machine.StartServices();
        Account.SetFirstVideoPlayed(true);
        Account.SetFinishedLevels([1]);
        Account.SetFinishedTutorialParts([1, 2, 3, 4]);
        Account.SetPlayerStars(1);
        machine.Quit();
        Start();
    }

    /// <summary>Also after the program was killed.</summary>
    private void Start()
    {
        machine.StartServices();
        spectator = new(machine.Host);
        WaitForClinic();
    }

    private void WaitForClinic()
    {
        machine.WaitForClinic();
        machine.StepSeconds(0.5);
    }

    private static int WinStars()
    {
        // With 3 needed and 1 owned, 2 are added and returned; whoever has enough gets 0.
        var missing = Math.Max(0, ServiceManager.GetService<TaskService>().GetSmallestNeededStarCount() - Account.GetPlayerStars());
        Account.SetPlayerStars(Account.GetPlayerStars() + missing);
        return missing;
    }

    private void Click(Button button) => machine.Host.Tap(HeadlessHost.PlaceOf(button));

    private static void AssertSpeechFits()
    {
        foreach (var text in ServiceManager.GetService<DialogueInterfaceService>().BoxParent.GetAllInChildren<Label>())
        {
            Assert.False(text.Overflows, $"Too long for the speech box: {text.Text}");
        }
    }

    /// <summary>
    /// A row that no other row unlocks. The first cutscene, with the id 0, is unlocked by none
    /// either, but counts as bought.
    /// </summary>
    private static bool IsSequel(IEnumerable<CutsceneTemplate> rows, CutsceneTemplate row) => row.Id > 0 && rows.All(other => !other.UnlockIds.Contains(row.Id));
}
