/*
 * Open starts the celebration, which leads to StartCounter and, when the count is done, to
 * EndCounter. That sets countedAt, and from then on OnTapped may close the screen. Closing pays
 * the win, sends the coins off one by one, slides everything out and raises Closed, on which
 * EndScreenService moves on. isClosing keeps this from running twice and also ends the confetti
 * rounds.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// The party after a won level. It counts up the coins, sends them and the star home, and leaves when the player taps. A first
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
    /// <summary>
    /// The count at which the last coin sound was played.
    /// </summary>
    private int soundAt;
    /// <summary>
    /// Infinite until the count has ended, so that the time since then comes out below any limit
    /// and no tap can close the screen early.
    /// </summary>
    private double countedAt = double.PositiveInfinity;
    private bool isClosing;

    public event Action? Closed;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static EndScreenService Win => ServiceManager.GetService<EndScreenService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static InterfaceService Interface => ServiceManager.GetService<InterfaceService>();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    private static int BonusCoins => ServiceManager.GetService<CoinService>().BonusCoinAmount;

    public void Open()
    {
        Node.Active = true;
        Audio.Play(SoundEnum.Win, SoundBus.SFX, 1);
        Run(Celebrate());
    }

    /// <summary>
    /// A tap during the count completes it. One that comes before the count, or 0.1 seconds after
    /// its end, finds neither case true and does nothing.
    /// </summary>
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
        // Runs at 40 coins a second on average, but no longer than 1.6 seconds: 20 coins take 0.5,
        // and from 64 on it is 1.6.
        counting = Tween.Count(Node, 0, BonusCoins, Math.Min(LongestCount, BonusCoins / 40f), value => ShowCount((int)value))
            .SetEase(Ease.OutSine)
            .AddComplete(EndCounter);
    }

    private void ShowCount(int count)
    {
        coinText.Text = "+" + TextConversion.CreateStringWithThousandSeparator(count);
        bonusCoinText.Text = $"{LocaUtilities.GetTranslation("endscreen_bonus_coin")} {BonusCoins - count}";
        // Without a bonus this divides 0 by 1 instead of 0 by 0, and the pile stays empty.
        pile.GrowTo((float)count / Math.Max(1, BonusCoins));
        // The count can jump by several coins between two frames, so the distance is compared:
        // after a sound at 3, a jump to 8 plays one sound, and the next is due at 11.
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
        // The count ran over the plain bonus. The noted win can be higher, as NoteWin doubles the
        // coins while that buff is active.
        coinText.Text = "+" + TextConversion.CreateStringWithThousandSeparator(Account.GetWonLevel().Coins);
        coinText.Node.PunchScale(0.3f, 0.45f, vibrato: 6);
        coinSparks.Play();
        if (Win.Stars > 0)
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
        // Read before Pay takes the coins, and announced to the counter before they land in parts.
        var won = Account.GetWonLevel().Coins;
        CoinCounter.Expect(won);
        Win.Pay();
        // Rounded up, so a started ten gets its own coin: 37 coins give (37 + 9) / 10 = 4.
        var count = (BonusCoins + Constants.CoinsForWonGame + CoinsPerFlyingCoin - 1) / CoinsPerFlyingCoin;
        // Up to 8 coins leave 0.125 seconds apart. From 9 on they share 1.1 seconds: 20 coins
        // leave every 0.055.
        var delay = Wait.Seconds(Math.Min(LargestCoinDelay, LongestCoinRain / Math.Max(1, count)));
        for (var i = 0; i < count; i++)
        {
            Audio.Play(SoundEnum.BoughtSoftCurrency, SoundBus.MoneyCount, 0.65f);
            // Differences of rounded running totals add up to exactly what was won: 25 over 3
            // coins gives 8, 8 and 9.
            SendCoinHome(won * (i + 1) / count - won * i / count);
            yield return delay;
        }

        // As long as a coin flies, so the last one has landed before the screen slides out.
        yield return Wait.Seconds(0.5f);
        yield return SlideOut();
        Node.Active = false;
        Closed?.Invoke();
    }
}
