using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// The party after a won level. It counts up the coins, pays them and the star, and leaves when the player taps. A first
/// tap only takes the count to its end.
/// </summary>
internal sealed partial class EndScreen : Component
{
    private const int CoinsBetweenSounds = 3;
    private const int CoinsPerFlyingCoin = 10;
    private const float LongestCount = 1.6f;
    private const float LongestCoinRain = 1.1f;
    private const float LargestCoinDelay = 0.125f;

    /// <summary>So soon after the count nobody has seen what was won: the tap was to end it, or is the second half of a double click.</summary>
    private const double SecondsToNotice = 0.25;

    private Tween counting;
    private int soundAt;
    private double countedAt = double.PositiveInfinity;
    private bool isClosing;
    private bool doublesCoins;
    private bool doublesStars;

    /// <summary>The player has got so many coins.</summary>
    public event Action<int>? Paid;

    public event Action? Closed;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static BuffService Buffs => ServiceManager.GetService<BuffService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static InterfaceService Interface => ServiceManager.GetService<InterfaceService>();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    private static int BonusCoins => ServiceManager.GetService<CoinService>().BonusCoinAmount;

    /// <summary>What the player gets, with everything that doubles it.</summary>
    private int Coins => BonusCoins * (doublesCoins ? 2 : 1);

    private int Stars => ServiceManager.GetService<LevelConfigService>().LevelStars * (doublesStars ? 2 : 1);

    /// <summary>A visit to an animal pays no star.</summary>
    private static bool PaysStar => !Account.IsSpecialLevelDataInUse();

    /// <summary>
    /// From now on not even a power cut takes the win from the player. Until any of it is paid, it can be noted anew with the coins
    /// that have come since.
    /// </summary>
    public void NoteWin() => Account.SaveForGood(() =>
    {
        // The win counts twice also where that time ends during the celebration.
        doublesCoins |= Buffs.IsBuffActive(BuffType.DoubleCoins);
        doublesStars |= Buffs.IsBuffActive(BuffType.DoubleStars);
        var level = ServiceManager.GetService<LevelService>();
        Account.SetStartedLevel(level.Id);
        Account.SetWonLevel(new(level.Id, level.SpecialLevelData.Type, PaysStar ? Stars : 0, Coins));
    });

    public void Open()
    {
        Node.Active = true;
        Audio.Play(SoundEnum.Win, SoundBus.SFX, 1);
        Run(Celebrate());
    }

    /// <summary>Happens once, whatever the player does in between.</summary>
    public void Pay()
    {
        Account.TakeStarsOfWin();
        if (Account.TakeCoinsOfWin() is > 0 and var coins)
        {
            Paid?.Invoke(coins);
        }
    }

    private void OnTapped()
    {
        if (Clock.SeenNow - countedAt >= SecondsToNotice)
        {
            PlayCloseAnimation();
        }
        else if (counting.IsActive)
        {
            counting.Complete();
        }
    }

    private void StartCounter()
    {
        counting = Tween.Count(Node, 0, BonusCoins, Math.Min(LongestCount, BonusCoins / 40f), value => ShowCount((int)value))
            .SetEase(Ease.OutSine)
            .AddComplete(EndCounter);
    }

    private void ShowCount(int count)
    {
        coinText.Text = "+" + TextConversion.CreateStringWithThousandSeparator(count);
        bonusCoinText.Text = $"{LocaUtilities.GetTranslation("endscreen_bonus_coin")} {BonusCoins - count}";
        pile.GrowTo((float)count / Math.Max(1, BonusCoins));
        if (count - soundAt >= CoinsBetweenSounds)
        {
            soundAt = count;
            Audio.Play(SoundEnum.MoneyCount, SoundBus.MoneyCount, 0.65f);
        }
    }

    private void EndCounter()
    {
        countedAt = Clock.SeenNow;
        SeasonpassPointDisplay.PlaySound();
        Run(ShowStatistics());
        coinText.Text = "+" + TextConversion.CreateStringWithThousandSeparator(Account.GetWonLevel().Coins);
        coinText.Node.PunchScale(0.3f, 0.45f, vibrato: 6);
        coinSparks.Play();
        if (PaysStar)
        {
            SendStarHome();
        }

        ShowContinue();
        Run(KeepCelebrating());
    }

    /// <summary>What the player has done well in the level takes the place of the empty bonus.</summary>
    private IEnumerator ShowStatistics()
    {
        yield return bonusCoinText.Node.Parent!.ScaleTo(0, 0.25f).SetEase(Ease.InBack);
        yield return statistics.Show(ServiceManager.GetService<EffectTextService>().GetStatisticValue);
    }

    private void PlayCloseAnimation()
    {
        if (!isClosing)
        {
            isClosing = true;
            Run(SendCoinsHomeAndClose());
        }
    }

    private IEnumerator SendCoinsHomeAndClose()
    {
        var won = Account.GetWonLevel().Coins;
        CoinCounter.Expect(won);
        Pay();
        var count = (BonusCoins + Constants.CoinsForWonGame + CoinsPerFlyingCoin - 1) / CoinsPerFlyingCoin;
        var delay = Wait.Seconds(Math.Min(LargestCoinDelay, LongestCoinRain / Math.Max(1, count)));
        for (var i = 0; i < count; i++)
        {
            Audio.Play(SoundEnum.BoughtSoftCurrency, SoundBus.MoneyCount, 0.65f);
            SendCoinHome(won * (i + 1) / count - won * i / count);
            yield return delay;
        }

        yield return Wait.Seconds(0.5f);
        yield return SlideOut();
        Node.Active = false;
        Closed?.Invoke();
    }
}
