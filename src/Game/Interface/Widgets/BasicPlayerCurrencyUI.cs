/*
 * Shows a currency's amount, counting up or down to each new value. It listens to the currency
 * service only while active, and reads the amount afresh on activation. Amounts announced with
 * Expect are held back from the number until Land releases them.
 */
namespace Pelorin.UI.MainUI;

/// <summary>Says how much of one currency the player has, and lets it be heard when that changes.</summary>
public sealed partial class BasicPlayerCurrencyUI : Component
{
    private const float CountingSeconds = 0.5f;

    private Tween counting;
    private int shownValue;
    /// <summary>
    /// Sum of what was announced and has not landed yet.
    /// </summary>
    private int expected;

    private static CurrencyService Currencies => ServiceManager.GetService<CurrencyService>();

    public required CurrencyType OwnType { get; init; }

    public required Label CurrencyText { get; init; }

    private int Cap
    {
        get
        {
            var constants = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();
            return OwnType switch
            {
                CurrencyType.Stars => constants.MaxPlayerStars,
                CurrencyType.Coins => constants.MaxPlayerCoins,
                _ => constants.MaxPlayerDiamonds,
            };
        }
    }

    /// <summary>So much of it will still fly here when it is the player's already. It is shown with <see cref="Land"/>.</summary>
    public void Expect(int amount) => expected += amount;

    /// <summary>
    /// With 150 owned and 50 expected, 100 is shown; landing 20 leaves 30 expected and shows 120.
    /// Expect must come before the currency changes, or the count already runs to the full sum.
    /// </summary>
    public void Land(int amount)
    {
        expected -= amount;
        counting.Kill();
        Show(Currencies.GetPlayerCurrency(OwnType) - expected);
    }

    protected override void Activated()
    {
        counting.Kill();
        Show(Currencies.GetPlayerCurrency(OwnType));
        Currencies.OnPlayerCurrencyChange += UpdateCurrencyText;
    }

    protected override void Deactivated() => Currencies.OnPlayerCurrencyChange -= UpdateCurrencyText;

    private void UpdateCurrencyText(CurrencyType type, int newValue)
    {
        if (type == OwnType)
        {
            // A count still running would go on writing its own values over the new ones. The next
            // begins at the number on display, so nothing jumps.
            counting.Kill();
            counting = Tween.Count(Node, shownValue, newValue - expected, CountingSeconds, value => Show((int)value));
            if (!CmdListService.CutsceneIsRunning)
            {
                PlaySound();
            }
        }
    }

    /// <summary>Nobody needs to know exactly how rich they are.</summary>
    private void Show(int value)
    {
        // Kept without the cap, so that the next count starts from the true value.
        shownValue = value;
        var cap = Cap;
        CurrencyText.Text = value > cap ? $"{cap}+" : $"{value}";
    }

    private void PlaySound() => ServiceManager.GetService<PLAudioService>().Play(
        OwnType switch
        {
            CurrencyType.Stars => SoundEnum.StarCount,
            CurrencyType.Coins => SoundEnum.BoughtSoftCurrency,
            _ => SoundEnum.BoughtHardCurrency,
        },
        SoundBus.UI,
        volume: 1,
        playSoundEffectOnce: OwnType != CurrencyType.Diamonds);
}
