/*
 * Keeps whether one start powerup is chosen for the next level. Setup resets the button for each
 * opening of the popup, Select toggles the choice or leads to the coin shop, and the account's
 * event keeps the amount current while the component is active. PowerupButtonGroup listens to
 * OnSelected and reads IsSelected when it saves. Choosing leaves the amount as it is.
 */
namespace Pelorin.UI;

/// <summary>Takes one powerup along into the level, or leaves it here.</summary>
public sealed partial class StartPopupPowerupButton : Component
{
    private int amount;

    public event Action<StartPopupPowerupType>? OnSelected;

    public required StartPopupPowerupType Type { get; init; }

    public bool IsSelected { get; private set; }

    public bool IsUnlocked { get; private set; }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>Nothing is taken from the stock, so it may be empty.</summary>
    private static bool IsFree => Account.ActiveStartPopupPowerupsAreFree;

    public void Setup(bool isUnlocked)
    {
        IsSelected = false;
        // Comes before UpdateAmount, which reads it for the picture, the badges and whether the
        // button can be pressed.
        IsUnlocked = isUnlocked;
        // A type the player has no entry for yields the default struct, so its amount is 0.
        UpdateAmount(Account.GetStartPopupPowerups().Find(powerup => powerup.Type == Type).Amount);
        ShowSelection();
        // A jump still running would go on changing the scale after the reset, so it is finished
        // first.
        Runtime.Tweens.CompleteAll(Node);
        Node.LocalScale = Vector2.One;
        if (isUnlocked && IsFree)
        {
            // Select toggles, so this relies on IsSelected being cleared above. It also raises
            // OnSelected and plays the sound, as a click would.
            Select();
        }
    }

    public void StartWobble() => wobble.StartTween();

    /// <summary>
    /// A locked button stays disabled even when the whole row is enabled.
    /// </summary>
    public void SetInteractable(bool interactable) => button.Interactable = interactable && IsUnlocked;

    protected override void Activated() => Account.EventStartPowerupChanged += OnStartPowerupChanged;

    protected override void Deactivated() => Account.EventStartPowerupChanged -= OnStartPowerupChanged;

    private void Select()
    {
        if (!IsUnlocked)
        {
            return;
        }

        // With nothing in stock the click leads to the coin shop and the selection stays as it
        // was. While powerups are free, an amount of 0 doesn't matter.
        if (amount <= 0 && !IsFree)
        {
            ServiceManager.GetService<MainUIService>().OnOpenCoinShop(
                scrollToBottom: true, setToMaxLayer: true, closeOthers: false, swapUi: false);
            return;
        }

        IsSelected = !IsSelected;
        ShowSelection();
        // Ends the previous animation at once, so quick clicks don't leave two tweens pulling at
        // the same scale.
        Runtime.Tweens.CompleteAll(Node);
        if (IsSelected)
        {
            JumpUp();
            sparkles.Play();
            // Raised for choosing only; taking the choice back is not announced.
            OnSelected?.Invoke(Type);
        }
        else
        {
            Node.ScaleTo(1, 0.1f);
        }

        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.ButtonPressGeneric, SoundBus.UI, volume: 1, PitchState.Cents);
    }

    /// <summary>Stretches, lands, and stays larger than before.</summary>
    private void JumpUp() => new Sequence(Node)
        .Append(Node.ScaleTo(new Vector2(1.36f, 1.84f), 0.12f))
        .Append(Node.ScaleTo(new Vector2(1.2f, 1.26f), 0.05f))
        .Append(Node.ScaleTo(new Vector2(1.2f, 1), 0.04f))
        .Append(Node.ScaleTo(1.2f, 0.09f));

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
        button.Interactable = IsUnlocked;
    }
}
