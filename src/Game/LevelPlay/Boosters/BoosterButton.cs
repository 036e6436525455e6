namespace Pelorin.BubbleMinigame;

/// <summary>Takes a booster in hand or puts it back, and shows how many are left. An empty one leads to more of them.</summary>
public sealed partial class BoosterButton : Component
{
    private bool isUnlimited;

    /// <summary>Raised with the button that was pressed, so that the others can follow.</summary>
    public static event Action<BoosterButton>? ButtonStateChanged
    {
        add => Shared.Changed += value;
        remove => Shared.Changed -= value;
    }

    /// <summary>Every press, also one that comes to nothing.</summary>
    public event Action<BoosterButton>? Clicked;

    public BoosterType BoosterType { get; private init; }

    /// <summary>Takes no presses and gives no hints.</summary>
    public bool Locked { get; set; }

    /// <summary>While bought boosters fly in, they count the stock up themselves.</summary>
    public bool AutomaticCounterUpdateDisabled { get; set; }

    private static BoosterService Boosters => ServiceManager.GetService<BoosterService>();

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static SharedEvents Shared => Runtime.Belongings.Get<SharedEvents>();

    /// <summary>Shows the button if the level allows its booster.</summary>
    public void Setup(bool isLastChance)
    {
        isUnlimited = BoosterService.IsFree(BoosterType);
        UpdateCounter(Boosters.GetAvailableCount(BoosterType));
        Node.Active = ServiceManager.GetService<LevelService>().IsAllowed(BoosterType);
        var surroundings = ServiceManager.GetService<InterfaceService>();
        if (!isLastChance && surroundings.HasNewIntroduction)
        {
            DisableButtons();
            surroundings.OnTutorialPopupClosed += EnableButtons;
        }
    }

    public void PressButton()
    {
        if (Locked || Boosters.AnyBoosterActive || Game.PreGameHasBeenWon || ServiceManager.GetService<PowerupService>().PowerupIsActive)
        {
            return;
        }

        if (Boosters.GetAvailableCount(BoosterType) <= 0)
        {
            OfferMore();
            return;
        }

        var turnOn = Boosters.selectedBoosterType != BoosterType;
        if (turnOn)
        {
            Boosters.SelectBooster(BoosterType);
        }
        else
        {
            Boosters.DeselectBooster();
        }

        ButtonToggle(turnOn);
        Shared.Changed?.Invoke(this);
    }

    protected override void Started()
    {
        ButtonStateChanged += FollowOther;
        Boosters.BoosterAmountChangedAction += OnBoosterAmountChanged;
        Boosters.BoosterUsed += OnBoosterUsed;
        ListenForHints();
    }

    protected override void Destroyed() => ButtonStateChanged -= FollowOther;

    private void FollowOther(BoosterButton pressed)
    {
        if (pressed != this && IsActive)
        {
            ButtonToggle(Boosters.selectedBoosterType == BoosterType);
        }
    }

    private void OnBoosterAmountChanged(BoosterType type, int newAmount)
    {
        if (type == BoosterType && !isUnlimited && !AutomaticCounterUpdateDisabled)
        {
            UpdateCounter(newAmount);
        }
    }

    private void OnBoosterUsed(BoosterType type)
    {
        if (type == BoosterType)
        {
            ButtonToggle(turnOn: false);
        }
    }

    private sealed class SharedEvents
    {
        public Action<BoosterButton>? Changed { get; set; }
    }
}
