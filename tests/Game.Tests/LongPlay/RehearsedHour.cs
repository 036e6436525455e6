namespace Pelorin.Tests.LongPlay;

/// <summary>
/// Levels and cutscenes are tried out from the developer panel, one after the other, by restless hands, and the program is closed
/// in the middle of many. The player's savegame stays as it is, to the byte.
/// </summary>
internal sealed class RehearsedHour
{
    private readonly Random random;
    private readonly RestlessPlayer restless;
    private byte[] savegame = [];
    private int levels;
    private int cutscenes;
    private int closures;

    public RehearsedHour(int seed)
    {
        random = new(seed);
        restless = new(Game, random);
        OpenPanel();
    }

    public StartedGame Game { get; } = new();

    public double Seconds => Game.Seconds;

    private bool IsPlaying => !Game.Runtime.HasEnded && Game.SceneName is SceneNames.Minigame or SceneNames.Environment;

    public void Play(double seconds)
    {
        for (var end = Seconds + seconds; Seconds < end;)
        {
            TryOutSomething();
            for (var change = Seconds + random.Next(5, 120); IsPlaying && Seconds < change;)
            {
                restless.Act();
            }

            if (Game.SceneName != SceneNames.Editor)
            {
                closures++;
                Restart();
            }

            Assert.Equal(savegame, ReadSavegame());
            Assert.Empty(Game.Faults);
        }
    }

    public override string ToString() => $"{Seconds:0} s, {levels} levels, {cutscenes} cutscenes, closed in {closures} of them";

    private byte[] ReadSavegame() => File.ReadAllBytes(Game.Runtime.Platform.Data.PathOf("offlineData.wtf"));

    private void TryOutSomething()
    {
        var panel = Game.Runtime.Find<EditorScenePanel>()!;
        var config = StartedGame.Get<ConfigWrapper>();
        if (random.Next(2) == 0)
        {
            levels++;
            panel.Node.FindInChildren("level")!.GetInChildren<InputField>()!.Text = $"{random.GetItems([.. config.GetAllLevelConfigs()], 1)[0].Id}";
            panel.PlayLevel();
        }
        else
        {
            cutscenes++;
            panel.PlayTask(random.GetItems([.. config.GetAllCutsceneConfigs()], 1)[0].Id);
        }

        Game.StepUntil(() => IsPlaying);
    }

    /// <summary>What a start writes into the savegame is the player's own. What the end writes is not.</summary>
    private void Restart()
    {
        Game.Runtime.Quit();
        Game.Host.Step();
        Assert.Equal(savegame, ReadSavegame());
        Game.Restart();
        OpenPanel();
    }

    private void OpenPanel()
    {
        Game.Runtime.Random.Seed(random.Next());
        ToolRequest.Current.OpenDeveloperPanel();
        Game.StepUntil(() => Game.SceneName == SceneNames.Editor);
        Game.StepSeconds(3);
        savegame = ReadSavegame();
    }
}
