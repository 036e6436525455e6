namespace Pelorin.BubbleMinigame;

/// <summary>The player's tools: which one is in hand, and how many are left.</summary>
public sealed partial class BoosterService : Component, IService, IStatNotifier
{
    private const int Endless = 1000;

    private readonly List<Booster> boosters = [];
    private readonly List<BoosterButton> buttons = [];
    private Node tools = null!;

    /// <summary>Raised with the new stock.</summary>
    public event Action<BoosterType, int>? BoosterAmountChangedAction;

    /// <summary>The player has taken one in hand, or none.</summary>
    public event Action<BoosterType>? BoosterSelected;

    /// <summary>One has been used on a piece and begins its work.</summary>
    public event Action<BoosterType>? BoosterUsed;

    public event Action<BoosterType>? BoosterFinished;

    public event PlayerStatArgs? EventPlayerActionDone;

    public BoosterType selectedBoosterType { get; private set; }

    public bool AnyBoosterSelected => selectedBoosterType != BoosterType.None;

    /// <summary>One is at work on the board.</summary>
    public bool AnyBoosterActive => boosters.Exists(static booster => booster.IsAtWork);

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnRegister()
    {
        tools = new Node("boosters", Node);
        boosters.AddRange([tools.Add<HammerBooster>(), tools.Add<ColorBangBooster>(), tools.Add<CrystalBallBooster>(), tools.Add<MagicHandBooster>()]);
    }

    public void OnAllRegistered()
    {
        var game = ServiceManager.GetService<GameService>();
        game.OnGameOverDetected += DeactivateBoosters;
        game.EventShown += happened =>
        {
            if (happened.Kind == BoardEventKind.ObjectivesDone)
            {
                PutAway();
            }
        };
        foreach (var button in ServiceManager.GetService<InterfaceService>().BoosterButtons)
        {
            buttons.Add(button);
            button.Setup(isLastChance: false);
        }
    }

    public void OnUnRegister() => tools.Destroy();

    public int GetAvailableCount(BoosterType type) => IsFree(type) ? Endless : Account.GetAvailableBoosters(type);

    public BoosterButton? GetSpecificBoosterButton(BoosterType type) => buttons.Find(button => button.BoosterType == type);

    internal T GetSpecificBooster<T>() where T : Booster => boosters.OfType<T>().First();

    public void SelectBooster(BoosterType type)
    {
        selectedBoosterType = type;
        BoosterSelected?.Invoke(type);
    }

    public void DeselectBooster()
    {
        if (AnyBoosterSelected)
        {
            selectedBoosterType = BoosterType.None;
            BoosterSelected?.Invoke(BoosterType.None);
        }
    }

    /// <summary>Uses one up, unless a lesson gives it for free.</summary>
    public void ActivateBooster(BoosterType type, Bubble bubble)
    {
        var left = GetAvailableCount(type) - 1;
        if (left < 0 || boosters.Find(candidate => candidate.Type == type) is not { } booster)
        {
            return;
        }

        booster.Activate(bubble);
        if (!IsFree(type))
        {
            Account.SetAvailableBoosters(left, type);
        }

        BoosterUsed?.Invoke(type);
        EventPlayerActionDone?.Invoke(new(StatOf(type), StatTarget.Level, ServiceManager.GetService<LevelService>().Id), gain: 1);
        BoosterFinished?.Invoke(type);
    }

    /// <summary>The account has a new stock of that booster.</summary>
    public void BoosterAmountChanged(BoosterType type, int newAmount) => BoosterAmountChangedAction?.Invoke(type, newAmount);

    /// <summary>A lesson lets the player use as many as are needed.</summary>
    internal static bool IsFree(BoosterType type) => ServiceManager.GetService<TutorialService>().InfiniteBoosters.Contains(type);

    /// <summary>Where the player can't press the buttons any more, a booster in hand must not stay there.</summary>
    internal void PutAway()
    {
        var selected = selectedBoosterType;
        DeselectBooster();
        GetSpecificBoosterButton(selected)?.ButtonToggle(turnOn: false);
    }

    /// <summary>Nothing is left to use it on.</summary>
    private void DeactivateBoosters() => GetSpecificBoosterButton(selectedBoosterType)?.PressButton();

    private static StatAction StatOf(BoosterType type) => type switch
    {
        BoosterType.Hammer => StatAction.UseHammer,
        BoosterType.ColorBang => StatAction.UseMagicHand,
        _ => StatAction.UseCrystalBall,
    };
}
