/*
 * Moves the parts of the end screen. Celebrate brings in the stage and then starts the count,
 * whose end starts KeepCelebrating, ShowContinue and, if stars were won, SendStarHome. Closing
 * launches the coins through SendCoinHome and ends with SlideOut. A yielded tween holds its
 * coroutine up until it is done, while the others run beside the steps that follow.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

internal sealed partial class EndScreen
{
    private const float FlightSeconds = 0.6f;
    private const float PauseSeconds = 1.3f;
    private const float BarkChance = 0.25f;

    /// <summary>One thing after the other, and each with a bang.</summary>
    private IEnumerator Celebrate()
    {
        Hide(ribbon, star, counter, continueSign);
        // Starts 1100 below wherever the layout has put it. The move further down adds the same
        // 1100, so the two numbers have to change together.
        stage.AnchoredPosition -= new Vector2(0, 1100);
        header.AnchoredPosition = new(0, 300);
        star.Active = rays.Active = Win.Stars > 0;
        if (Win.Stars > 1)
        {
            star.Get<Image>()!.Sprite = Art.Find("win/double-star");
        }

        Hide(curtain);
        curtain.FadeTo(1, 0.3f);
        rays.SpinTo(360, 60).SetEase(Ease.Linear).SetLoops();
        header.MoveAnchoredYTo(0, 0.5f).SetEase(Ease.OutBack);

        // The star falls in from 2.6 times its size, is pressed to 0.92, and springs back to 1
        // with the explosion.
        star.LocalScale = new(2.6f);
        star.FadeTo(1, 0.15f);
        yield return star.ScaleTo(0.92f, 0.3f).SetEase(Ease.InQuad);
        starExplosion.Play();
        ServiceManager.GetService<FireworkService>().StartFirework();
        Interface.FireConfettiCanon(ConfettiCanonType.Bottom);
        star.ScaleTo(1, 0.5f).SetEase(Ease.OutElastic);

        stage.MoveAnchoredYTo(stage.AnchoredPosition.Y + 1100, 0.45f).SetEase(Ease.Back(1.2f));
        yield return PopIn(ribbon);
        Interface.FireConfettiCanon(ConfettiCanonType.Left);
        Interface.FireConfettiCanon(ConfettiCanonType.Right);
        dog.Hop(70, times: 3);
        SeasonpassPointDisplay.Build(counter);
        // Text and badge are in place before the counter pops in, so it never appears with an old
        // number.
        ShowCount(0);
        yield return PopIn(counter);
        StartCounter();
    }

    /// <summary>The party goes on for as long as the player wants to stay.</summary>
    private IEnumerator KeepCelebrating()
    {
        // Looked at only between rounds, so one that has begun is played to its end: 1.3 + 0.25 +
        // 1.3 = 2.85 seconds.
        while (!isClosing)
        {
            foreach (var cannon in new[] { ConfettiCanonType.Top, ConfettiCanonType.Left, ConfettiCanonType.Right })
            {
                Interface.FireConfettiCanon(cannon);
                // The short wait after the left cannon makes it and the right one go off almost as
                // a pair.
                yield return Wait.Seconds(cannon == ConfettiCanonType.Left ? 0.25f : PauseSeconds);
            }

            dog.Hop(50, times: 2);
            if (Runtime.Random.Chance(BarkChance))
            {
                dog.Bark(PitchState.Cents);
            }
        }
    }

    /// <summary>
    /// All parts take the same 0.3 seconds, so waiting for the header alone covers the rest.
    /// </summary>
    private IEnumerator SlideOut()
    {
        const float Seconds = 0.3f;
        stage.MoveAnchoredYTo(stage.AnchoredPosition.Y - 1300, Seconds).SetEase(Ease.InBack);
        curtain.FadeTo(0, Seconds);
        star.ScaleTo(0, Seconds).SetEase(Ease.InBack);
        counter.ScaleTo(0, Seconds).SetEase(Ease.InBack);
        ribbon.ScaleTo(0, Seconds).SetEase(Ease.InBack);
        continueSign.ScaleTo(0, Seconds).SetEase(Ease.InBack);
        yield return header.MoveAnchoredYTo(300, Seconds).SetEase(Ease.InCubic);
    }

    private void ShowContinue()
    {
        PopIn(continueSign);
        // The delay lets PopIn finish first, as both change the scale.
        continueSign.PunchScale(0.05f, 0.6f, vibrato: 4).SetDelay(1.5f);
    }

    /// <summary>The star leaves its place for the player's others.</summary>
    private void SendStarHome()
    {
        var size = star.LocalScale;
        var flying = MakeFlyingCopy(star);
        flying.RotateTo(200, FlightSeconds);
        flying.ScaleTo(size * 0.26f, FlightSeconds);
        // The stars are taken when the copy lands. Pay takes them too, so a player who closes
        // earlier doesn't depend on this flight.
        CurveAnimationHelper.MoveAlongCurve(flying, star.Position, stars, FlightSeconds, new(2.5f, 0)).AddComplete(() =>
        {
            flying.Destroy();
            Welcome(stars);
            Account.TakeStarsOfWin();
        });
    }

    /// <summary>
    /// Only shows the money on its way: Pay has run before the first coin flies, and worth is the
    /// share that the coin counter adds on landing.
    /// </summary>
    private void SendCoinHome(int worth)
    {
        var flying = MakeFlyingCopy(coin);
        var side = Runtime.Random.Chance(0.5f) ? 0.5f : -0.5f;
        flying.ScaleTo(flying.LocalScale * 0.6f, FlightSeconds);
        CurveAnimationHelper.MoveAlongCurve(flying, coin.Position, coins, 0.5f, new(side, 0), randomCurveStrength: true, Ease.InCirc)
            .AddComplete(() =>
            {
                flying.Destroy();
                Welcome(coins);
                CoinCounter.Land(worth);
            });
    }

    private static void Welcome(UiNode icon)
    {
        icon.Knock(0.3f, 0.3f);
        icon.Get<ParticleSystem>()!.Play();
    }

    /// <summary>
    /// Takes over size, sprite and position, but not the scale. The original stays where it is, and
    /// the caller has to destroy the copy when it lands.
    /// </summary>
    private UiNode MakeFlyingCopy(UiNode original)
    {
        var copy = new UiNode("flying", lower) { Size = original.Size };
        copy.Add(new Image(original.Get<Image>()!.Sprite));
        copy.Position = original.Position;
        return copy;
    }

    private static void Hide(params ReadOnlySpan<UiNode> nodes)
    {
        foreach (var node in nodes)
        {
            node.GetOrAdd<GroupAlpha>().Alpha = 0;
        }
    }

    /// <summary>
    /// Returns the scaling, which outlasts the fade (0.3 against 0.12 seconds), so whoever waits
    /// for it gets a fully visible node.
    /// </summary>
    private static Tween PopIn(UiNode node)
    {
        node.LocalScale = new(0.3f);
        node.FadeTo(1, 0.12f);
        return node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
    }
}
