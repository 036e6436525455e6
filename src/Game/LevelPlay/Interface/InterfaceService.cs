namespace Pelorin.BubbleMinigame;

/// <summary>What stands around the board: goals and score in the header, boosters and the dog in the footer.</summary>
public sealed partial class InterfaceService : Component, IService
{
    private ColorBangBar colorBangBar = null!;

    /// <summary>Where the counters of the objectives stand side by side.</summary>
    public UiNode ObjectiveGroup { get; private set; } = null!;

    public UiNode Header { get; private set; } = null!;

    public UiNode Footer { get; private set; } = null!;

    public IReadOnlyList<BoosterButton> BoosterButtons { get; private set; } = [];

    private static LevelService Level => ServiceManager.GetService<LevelService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    public void OnAllRegistered()
    {
        var game = ServiceManager.GetService<GameService>();
        levelId.Text = $"ID: {Level.Id}";
        colorBangBar.Show(Level.IsAllowed(BubbleType.ColorBang) ? Constants.ColorBangCount : 0);
        ServiceManager.GetService<BubbleConnectionService>().OnConnectionDeletion +=
            _ => colorBangBar.SetCount(game.Play.Rewards.AmountOfDestroyedBubbles);
        game.OnWonDetected += () => colorBangBar.Show(0);
        ServiceManager.GetService<BubbleSpawnService>().OnSpawnFinish += IntroduceLevel;
        ServiceManager.GetService<AvatarService>().OnAvatarHideFinished += SlideUIOut;
    }

    /// <summary>Nothing may move any more when those are gone that it would tell of it.</summary>
    public void OnUnRegister()
    {
        flights.Destroy();
        Node.Destroy();
    }

    /// <summary>A lesson begins with a charge of its own.</summary>
    public void UpdateColorbangBarForTutorial(int newValue) => colorBangBar.SetCount(newValue);
}
