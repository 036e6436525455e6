namespace Pelorin.Tests.LiveOps;

/// <summary>
/// Comes to the clinic day after day and closes whatever opens, through the real game without pictures. To get through a year in
/// seconds, the player leaves the game running for weeks, and what comes once after each start comes once a day.
/// </summary>
internal sealed class DailyPlayer : IDisposable
{
    /// <summary>Nothing here needs smooth motion.</summary>
    private const double FrameSeconds = 0.2;

    /// <summary>What waits for a quiet moment has come by then.</summary>
    private const int QuietFrames = 5;

    private const int LevelsPerDay = 6;
    private const int TasksPerDay = 4;

    private readonly Machine machine;
    private readonly List<PopupBase> opened = [];
    private DateTime started = DateTime.MaxValue;

    /// <param name="firstDay">When the player wins the first levels.</param>
    public DailyPlayer(DateTime firstDay)
    {
        machine = new() { Prepare = platform => platform.Device.Clock = Clock };
        Clock.Wait(firstDay - Clock.GetTrueTime().UtcDateTime);
        machine.StartServices();
        Account.SetFirstVideoPlayed(true);
        Account.SetFinishedLevels([1]);
        Account.SetFinishedCutscenes([0, 1, 2]);
        Account.SetFinishedTutorialParts([1, 2, 3]);
        machine.Quit();
    }

    public static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public WrongClock Clock { get; } = new();

    public List<string> Faults { get; } = LoggedFaults.Collect();

    public DateTime Now => Clock.GetUtcNow().UtcDateTime;

    public long SavegameSize => new FileInfo(machine.FileOf("offlineData.wtf")).Length;

    public Machine Machine => machine;

    /// <summary>What the player does with a popup before closing it.</summary>
    public Action<PopupBase>? Uses { get; set; }

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static LoadingScreenService LoadingScreen => ServiceManager.GetService<LoadingScreenService>();

    /// <summary>Closes all that lies between the player and the Play button.</summary>
    public IReadOnlyList<Type> Arrive()
    {
        if (Now < started || Now - started > TimeSpan.FromDays(60))
        {
            Start();
        }
        else
        {
            Account.HotDealOpened = Account.FirstPaymentPopupOpened = Account.PiggyBankOpened = false;
            ServiceManager.OnAfterSceneChanged();
            LoadingScreen.HideLoadingScreen();
        }

        return CloseAll();
    }

    /// <summary>Starts the game, also after it was killed, and waits until the clinic can be seen.</summary>
    public void Start()
    {
        var isShown = false;
        machine.StartServices();
        LoadingScreen.EventLoadingScreenCompletlyHidden += () => isShown = true;
        opened.Clear();
        Popups.PopupOpened += opened.Add;
        StepUntil(() => isShown);
        started = Now;
    }

    /// <summary>Wins levels and goes on with the story, as far as there is any.</summary>
    /// <returns>What has opened meanwhile.</returns>
    public IReadOnlyList<Type> Play()
    {
        var constants = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();
        var levels = Account.GetFinishedLevels();
        Account.SetFinishedLevels([.. levels, .. Enumerable.Range(levels.Count + 1, LevelsPerDay).Where(level => level <= constants.MaxLevelId)]);
        var closed = new List<Type>();
        for (var task = 0; task < TasksPerDay && Account.GetFinishedCutscenes().Count <= constants.MaxCutsceneId; task++)
        {
            var cutscene = Account.GetFinishedCutscenes().Count;
            Account.SetFinishedCutscenes([.. Account.GetFinishedCutscenes(), cutscene]);
            ServiceManager.GetService<CmdListService>().CMDListEnded?.Invoke(cutscene);
            closed.AddRange(CloseAll());
        }

        return closed;
    }

    public void Sleep(double days = 1) => Clock.Wait(TimeSpan.FromDays(days));

    public void Dispose() => machine.Dispose();

    private IReadOnlyList<Type> CloseAll()
    {
        machine.Host.Step(8, FrameSeconds);
        var quietFrames = 0;
        StepUntil(() =>
        {
            foreach (var popup in Popups.GetActivePopups().Where(popup => popup.IsOpen))
            {
                Uses?.Invoke(popup);
                popup.OnClickClose();
            }

            quietFrames = Popups.HasOpenOrPendingPopups() ? 0 : quietFrames + 1;
            return quietFrames == QuietFrames;
        });
        var closed = opened.ConvertAll(popup => popup.GetType());
        opened.Clear();
        return closed;
    }

    private void StepUntil(Func<bool> condition)
    {
        for (var seconds = 0.0; !condition(); seconds += FrameSeconds)
        {
            Assert.True(seconds < 300, "The player can't get any further.");
            machine.Host.Step(1, FrameSeconds);
        }
    }
}
