/*
 * Builds the score medal in the level's header and holds its animations, while the other half of
 * the class decides what number and fill it shows. The component sits on the medal's own node, so
 * scaling that node turns ring and symbol with it; the number pill, the multiplier badge and the
 * increment hang on the header and stay still. When the state has changed, TurnMedal squeezes the
 * medal to zero width, OnSwapSprites changes its face there, and UpdateText then fills in what
 * belongs to the new state.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class HighscoreObjectiveUI
{
    private const int LastLessonWithLeaps = 2;
    private const float LeapHeight = 50;

    private readonly string pointsFormat = LocaUtilities.GetTranslation("objective_highscore_ui_additional");

    private Image medal = null!;
    private Image ring = null!;
    private Image symbol = null!;
    private Label text = null!;
    private Label multiplier = null!;
    private Label increment = null!;
    private ParticleSystem sparks = null!;
    /// <summary>
    /// The sum on the increment label, which counts only while that label's node is active.
    /// </summary>
    private int shownIncrement;

    public static HighscoreObjectiveUI Build(Node header)
    {
        var medal = LevelLook.PlaceImage(header, "interface/level/score-points", 958, 134, 208, 208);
        var ring = new UiNode("ring", medal.Node).Stretch();
        var symbol = new UiNode("symbol", medal.Node) { Size = new(122), AnchoredPosition = new(0, 3) };
        var increment = new UiNode("increment", header) { Size = new(160, 90) };
        increment.AnchorTo(0, 1).AnchoredPosition = new(958, -300);
        // ShowIncrement takes an active node to mean that an earlier gain is still seen, so it has
        // to start inactive.
        increment.Active = false;
        return medal.Node.Add(new HighscoreObjectiveUI
        {
            medal = medal,
            ring = ring.Add(new Image(Art.Find("interface/level/score-points-fill")) { FillDirection = FillDirection.Clockwise }),
            sparks = Sparkles.Build(symbol, 26, 1.3f),
            symbol = symbol.Add(new Image(Art.Find("currency/star"))),
            text = LevelLook.PlacePill(header, 958, 224, 212),
            multiplier = LevelLook.AddNumber(LevelLook.PlaceBadge(header, ButtonColor.Coral, 1032, 66, 66), ButtonColor.Coral),
            increment = increment.Add(new Label { Style = LevelLook.Counter with { Size = 72 }, Wraps = false }),
        });
    }

    protected override void Started() => ShowMultiplier();

    private void ActivateMultiplier()
    {
        ShowMultiplier();
        multiplier.Node.Knock(0.5f, 0.5f);
    }

    /// <summary>Every refill makes all pieces worth more.</summary>
    private void ShowMultiplier()
    {
        // Before the first refill the count is 0, which gives "1x"; after two refills it is "3x".
        var factor = ServiceManager.GetService<GameService>().CurrentRefillCount + 1;
        multiplier.Text = $"{factor}x";

        // A second digit needs room.
        multiplier.Node.Parent!.LocalScale = new(factor < 10 ? 1.1f : 1.4f);
    }

    /// <summary>What comes while the last gain is still seen adds to it.</summary>
    private void ShowIncrement(int gained)
    {
        var node = (UiNode)increment.Node;
        // A gain of 2 while "+1" is still seen gives "+3"; once the label has gone, the same gain
        // gives "+2".
        shownIncrement = gained + (node.Active ? shownIncrement : 0);
        increment.Text = "+" + shownIncrement;
        // Without this, the last step of the earlier sequence would hide the label in the middle
        // of the new one.
        Runtime.Tweens.KillAll(node);
        node.Active = true;
        node.LocalScale = new(0.3f);
        new Sequence(node)
            .Append(node.ScaleTo(1.15f, 0.2f).SetEase(Ease.OutBack))
            .AppendInterval(0.6f)
            .Append(node.ScaleTo(0, 0.2f).SetEase(Ease.InBack))
            .Append(() => node.Active = false);
        symbol.Node.Knock(0.3f, 0.5f);
        sparks.Play();
    }

    /// <summary>For a star out of a lesson: in the first ones the medal's own leaps, so that nobody misses where the points have gone.</summary>
    public void WelcomeFirstStars()
    {
        // The score has to be shown in any case, also when the leap below is left out.
        UpdateText();
        var star = (UiNode)symbol.Node;
        if (ServiceManager.GetService<PlayerAccountService>().GetFinishedTutorialParts().Contains(LastLessonWithLeaps)
            || Runtime.Tweens.Count(star) > 0)
        {
            return;
        }

        // Read only when no tween runs on the star: a height taken in mid-leap would become the
        // new resting place, and the star would drift.
        var rest = star.AnchoredPosition.Y;
        new Sequence(star)
            .Append(star.MoveAnchoredYTo(rest + LeapHeight, 0.1f))
            .Join(star.ScaleTo(new Vector2(0.75f, 1.25f), 0.1f))
            .Append(star.MoveAnchoredYTo(rest - LeapHeight, 0.2f))
            .Join(star.ScaleTo(new Vector2(1.25f, 0.75f), 0.1f))
            .Append(star.MoveAnchoredYTo(rest, 0.15f))
            .Join(star.ScaleTo(1, 0.1f));
    }

    /// <summary>The medal turns on its edge and comes round with another face.</summary>
    private void TurnMedal() => new Sequence(Node)
        .Append(Node.ScaleXTo(0, 0.13f).SetEase(Ease.InSine))
        .Append(OnSwapSprites)
        .Append(Node.ScaleXTo(1, 0.35f).SetEase(Ease.OutBack));

    private void OnSwapSprites()
    {
        // State must be set before the medal turns; everything but Coins gets the face for
        // powerups.
        var (name, picture) = State == HighScoreUIState.Coins ? ("coins", "currency/coin") : ("powerups", "level/powerups/color-bomb-any");
        medal.Sprite = Art.Find("interface/level/score-" + name);
        ring.Sprite = Art.Find($"interface/level/score-{name}-fill");
        symbol.Sprite = Art.Find(picture);
        // Must come before UpdateText, which ignores the Powerups state until this is set.
        // Powerups earned during the turn appear now.
        WasSwappedToPowerups = true;
        sparks.Play();
        UpdateText();
        // For coins UpdateText only counts, so the ring is filled here; for powerups it has just
        // set the ring itself.
        if (State == HighScoreUIState.Coins)
        {
            FillTo(1);
        }
    }
}
