/*
 * Plays a Machine through days that a test names and writes down which letters, gifts and
 * campaigns open. Enter sets the day, starts the game and subscribes Note to its popups; Stay lets
 * seconds pass and closes what is open; Visit does both and quits. Stay needs a running game,
 * because the popup service is looked up anew at each use. Arrived and Disturbances belong to the
 * player, not to the game, so they go on across restarts.
 */
using Vostrel.FullscreenPopups;

namespace Pelorin.Tests.LiveOps;

/// <summary>Visits the clinic on some days, closes whatever opens there, and remembers what came.</summary>
internal sealed class LetterPlayer : IDisposable
{
    /// <summary>
    /// One clock serves every start of the machine, so a new Day reaches a game that is already
    /// running.
    /// </summary>
    private readonly WrongClock clock = new();

    /// <param name="levels">So many are won.</param>
    /// <param name="network">Where the servers are that the settings name.</param>
    public LetterPlayer(int levels = 12, IWebTransport? network = null, string settings = "{}")
        : this(new Machine { Network = network ?? new NoTransport() })
    {
        // The chained constructor has run by now, so the clock is in place before this first
        // start. Settings go in before it too.
        Machine.Set(settings);
        var account = Machine.Start();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedLevels([.. Enumerable.Range(1, levels)]);
        account.SetFinishedCutscenes([0]);
        account.SetAvailableCutscenes([1]);
        Machine.StepSeconds(1);
        Machine.Quit();
    }

    /// <summary>Goes on with what somebody has left there.</summary>
    public LetterPlayer(Machine machine)
    {
        Machine = machine;
        machine.Prepare = platform => platform.Device.Clock = clock;
    }

    public Machine Machine { get; }

    public List<string> Arrived { get; } = [];

    public List<string> Disturbances { get; } = [];

    /// <summary>May change while the game runs.</summary>
    public int Day
    {
        get;
        set
        {
            field = value;
            // Day 1 is no shift at all and day 375 is 374 days ahead. A smaller day than before
            // turns the clock back.
            clock.Error = TimeSpan.FromDays(value - 1);
        }
    }

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void Dispose() => Machine.Dispose();

    /// <summary>Long enough for the servers to be asked once more.</summary>
    public void Visit(int day)
    {
        Enter(day);
        Stay(seconds: 45);
        Machine.Quit();
    }

    public void Enter(int day)
    {
        Day = day;
        // Subscribed while the game starts, so that popups which open before the clinic is ready
        // are noted too.
        Machine.Start(() => Popups.PopupOpening += Note);
        Machine.WaitForClinic();
    }

    public void Stay(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            // Twenty frames of 0.05 seconds make one second for each round.
            Machine.Host.Step(20, frameSeconds: 0.05);
            foreach (var popup in Popups.GetActivePopups().Where(popup => popup.IsOpen))
            {
                // A campaign is answered with its main button, and Single throws unless there is
                // exactly one. Others are just closed. Popups that are still opening wait for a
                // later round.
                if (popup is PaymentEventPopup)
                {
                    popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice).Button.Click();
                }
                else
                {
                    popup.Close();
                }
            }
        }
    }

    private void Note(PopupBase popup)
    {
        // Rewards from other sources than gifts, and all other popups, give null and are not
        // noted.
        var message = popup switch
        {
            PLNewsPopup news => news.Data.Header,
            RewardPopup { Data.Source: RewardPopupSource.Gift } gift => gift.Data.HeaderKey,
            PaymentEventPopup campaign => campaign.Data.EventData.EventId,
            _ => null,
        };
        if (message == null)
        {
            return;
        }

        // The day is read when the popup opens: a game entered on day 3 and turned to day 4 notes
        // "4 Soup to go".
        Arrived.Add($"{Day} {message}");
        if (CmdListService.CutsceneIsRunning
            || ServiceManager.GetService<TutorialService>().TutorialRunning
            || LoadingScreenService.CoversGame
            || Popups.GetActivePopups().Count > 1
            || QuestBoard.IsStarDue)
        {
            Disturbances.Add(message);
        }
    }
}
