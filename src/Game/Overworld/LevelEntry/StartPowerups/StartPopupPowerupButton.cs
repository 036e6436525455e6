using Vostrel.Engine.Interface;
using Vostrel.Engine.Tweens;

namespace Pelorin.UI;

/// <summary>Takes one powerup along into the level, or leaves it here.</summary>
public sealed partial class StartPopupPowerupButton : Component
{
    private const float SelectedScale = 1.1f;

    private int amount;

    public event Action<StartPopupPowerupType>? OnSelected;

    public required StartPopupPowerupType Type { get; init; }

    public bool IsSelected { get; private set; }

    public bool IsUnlocked { get; private set; }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static bool HasShop => ServiceManager.GetService<PLPaymentService>().HasShop;

    private bool CanBeUsed => IsUnlocked && (amount > 0 || HasShop);

    public void Setup(bool isUnlocked)
    {
        IsSelected = false;
        IsUnlocked = isUnlocked;
        UpdateAmount(Account.GetStartPopupPowerups().Find(powerup => powerup.Type == Type).Amount);
        ShowSelection();
        Node.LocalScale = Vector2.One;
        if (isUnlocked && ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.AutomaticStartPowerups))
        {
            Select();
        }
    }

    public void StartWobble() => wobble.StartTween();

    public void SetInteractable(bool interactable) => button.Interactable = interactable && CanBeUsed;

    protected override void Activated() => Account.EventStartPowerupChanged += OnStartPowerupChanged;

    protected override void Deactivated() => Account.EventStartPowerupChanged -= OnStartPowerupChanged;

    private void Select()
    {
        if (!IsUnlocked)
        {
            return;
        }

        if (amount <= 0)
        {
            ServiceManager.GetService<MainUIService>().OnOpenCoinShop(
                scrollToBottom: true, setToMaxLayer: true, closeOthers: false, swapUi: false);
            return;
        }

        IsSelected = !IsSelected;
        ShowSelection();
        Node.ScaleTo(IsSelected ? SelectedScale : 1, 0.35f).SetEase(Ease.OutElastic);
        if (IsSelected)
        {
            sparkles.Play();
            OnSelected?.Invoke(Type);
        }

        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.ButtonPressGeneric, SoundBus.UI, volume: 1, PitchState.Cents);
    }

    private void OnStartPowerupChanged(StartPopupPowerup powerup)
    {
        if (powerup.Type == Type)
        {
            UpdateAmount(powerup.Amount);
        }
    }

    private void UpdateAmount(int newAmount)
    {
        amount = newAmount;
        ShowAmount();
        button.Interactable = CanBeUsed;
    }
}
