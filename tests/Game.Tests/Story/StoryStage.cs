namespace Pelorin.Tests.Story;

/// <summary>A player's clinic, with cutscenes that a test has written in place of the shipped ones.</summary>
internal sealed class StoryStage : IDisposable
{
    /// <summary>What a section of the storyline brings.</summary>
    public const int CoinsOfSection = 200;

    private readonly Machine machine = new();
    private readonly List<CutsceneTemplate> story = [];
    private StorylinesTemplate? storyline;

    public List<string> Faults { get; } = LoggedFaults.Collect();

    public static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    public static CharacterService Characters => ServiceManager.GetService<CharacterService>();

    public Spectator Spectator { get; private set; } = null!;

    /// <summary>Writes a cutscene: the names of its commands, each with its data.</summary>
    public StoryStage Write(int id, int[] unlocks, params (string Name, object Data)[] commands)
    {
        story.Add(new()
        {
            Id = id,
            Cost = 1,
            UnlockIds = unlocks,
            Cmds = [.. commands.Select(command => new CMDConfigStruct(command.Name, command.Data as string ?? JsonText.Write(command.Data)))],
        });
        return this;
    }

    /// <summary>One storyline, with the id 0.</summary>
    public StoryStage WriteStoryline(int interval)
    {
        storyline = new() { Id = 0, RewardInterval = interval, RewardPackageIdentifier = ["com.vostrel.pelorin.dailylogin_3"], ArtKey = "test" };
        return this;
    }

    /// <summary>Starts the program, also after it was killed, and waits for the clinic.</summary>
    public StoryStage Start()
    {
        machine.StartServices();
        var sheet = Vostrel.Services.Configuration.Config.GetSheet<CutsceneTemplate>(ConfigIds.CutsceneTemplate)!;
        story.ForEach(sheet.AddOrReplace);
        if (storyline != null)
        {
            Vostrel.Services.Configuration.Config.GetSheet<StorylinesTemplate>(ConfigIds.StorylinesTemplate)!.AddOrReplace(storyline);
        }

        Account.SetFirstVideoPlayed(true);
        if (Account.FirstStart())
        {
            Account.SetFinishedLevels([1]);
            Account.SetFinishedCutscenes([0]);
            Account.SetAvailableCutscenes([1]);
            machine.Quit();
            return Start();
        }

        Spectator = new(machine.Host);
        machine.WaitForClinic();
        return this;
    }

    /// <summary>Takes over what was written since the start.</summary>
    public void Renew(int id)
    {
        Vostrel.Services.Configuration.Config.GetSheet<CutsceneTemplate>(ConfigIds.CutsceneTemplate)!.AddOrReplace(story.Last(row => row.Id == id));
        ServiceManager.GetService<TaskService>().TryDestroyTask(id);
    }

    public void Play(int id) =>
        Cutscenes.StartCmdList(ServiceManager.GetService<TaskService>().GetOrCreateTask(id)!, saveStartedCutscene: true);

    public void StepSeconds(double seconds) => machine.StepSeconds(seconds);

    public RasterTarget TakePicture() => machine.Host.Render();

    /// <summary>Watches until the cutscene is over, and a moment longer.</summary>
    /// <returns>Seconds of the game.</returns>
    public double Watch()
    {
        var start = machine.Runtime.Clock.Now;
        while (Cutscenes.ListRunning)
        {
            Assert.True(machine.Runtime.Clock.Now - start < 120, "The cutscene does not end.");
            Spectator.Step();
        }

        var seconds = machine.Runtime.Clock.Now - start;
        StepSeconds(2.5);
        return seconds;
    }

    /// <summary>The player sees the clinic, has the interface, and taps reach both.</summary>
    public static void AssertPlayerIsFree(string after)
    {
        var main = ServiceManager.GetService<MainUIService>();
        Assert.False(ServiceManager.GetService<FadeOverlayService>().IsShut, $"{after}: it stays dark.");
        Assert.False(ServiceManager.GetService<DialogueInterfaceService>().IsShown, $"{after}: the dialogue has no end.");
        Assert.False(main.TopUIsShowing() || main.BottomUIIsShowing(), $"{after}: the interface stays away.");
        Assert.Equal(-1, Account.GetStartedCutscene());
    }

    public void Dispose() => machine.Dispose();
}
