/*
 * Puts the service's texts on the screen and counts cleared colours and boards. Shouts go one at a
 * time: Shout fills the shared current field, and its callback empties it and calls GoOn to
 * release what waits. CelebrateClearing therefore queues its show through WaitForEffects. Points
 * do not wait: they come from a pool, to which each text returns by itself after fading.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class EffectTextService
{
    /// <summary>
    /// Also the border between the two durations: a size of exactly 44, as used for single pieces,
    /// gets the short one.
    /// </summary>
    private const float SmallPoints = 44;
    private const float LargestPoints = 120;
    private const float GroupPointsSeconds = 0.75f;

    /// <summary>Powerups leave many at once, which would hide the pieces that fall into their place.</summary>
    private const float SmallPointsSeconds = 0.5f;
    private const int BeforeConfetti = 16;

    private readonly Pool<PointsText> points;
    private readonly Dictionary<(BubbleColor Color, int Size), TextStyle> pointStyles = [];
    /// <summary>
    /// Indexed by the enum's numeric value, so the values have to run from 0 without gaps.
    /// </summary>
    private readonly int[] statistics = new int[Enum.GetValues<EndscreenStatisticType>().Length];
    private Node texts = null!;
    private Node shouts = null!;
    private Node shoutsOverBlack = null!;

    /// <summary>
    /// The factory reads the texts node only when it makes a text, so the pool must not be filled
    /// or used before Created has set that node.
    /// </summary>
    public EffectTextService() => points = new(() => new Node("points", texts).Add<PointsText>());

    /// <summary>How often the player has done so in this level.</summary>
    public int GetStatisticValue(EndscreenStatisticType statisticType) => statistics[(int)statisticType];

    protected override void Created()
    {
        texts = new Node("texts", Node);
        shouts = BuildCanvas(Layer.SecondUI);
        shoutsOverBlack = BuildCanvas(Layer.OverBlackscreen);
        points.Fill(20);
    }

    private UiNode BuildCanvas(Layer layer)
    {
        var canvas = new UiNode("shouts", texts);
        canvas.Add(new ScreenCanvas { Layer = layer, Order = BeforeConfetti });
        return canvas;
    }

    /// <param name="more">Goes on with what has waited for the shout.</param>
    private void Shout(
        FullscreenEffectTextType type, string key, BubbleColor tone, float seconds, Action? more = null, string? extraText = null)
    {
        // A lost game darkens the board first, so its shout needs the canvas in the layer above
        // that darkness.
        var canvas = type == FullscreenEffectTextType.GameOver ? shoutsOverBlack : shouts;
        // Puts each word on a line of its own, as the label does not wrap by itself.
        var text = LocaUtilities.GetTranslation(key).Replace(' ', '\n');
        var color = BubbleColorHelper.GetColor(tone, BubbleColorHelperEnum.ColorBombSpriteColor);
        var outline = BubbleColorHelper.GetColor(tone, BubbleColorHelperEnum.SpecialIconColor);
        // The callback's order matters. While current is set, GoOn starts nothing, so it is
        // cleared first; more then runs ahead of GoOn, so that what belongs to this shout comes
        // before the rest of the queue.
        current = EffectText.Build(canvas, text, extraText, color, outline, type == FullscreenEffectTextType.GameWon, seconds, () =>
        {
            current = null;
            more?.Invoke();
            GoOn();
        });

        if (type is FullscreenEffectTextType.ColorCleared or FullscreenEffectTextType.FieldCleared)
        {
            current.MakeRoom();
        }
    }

    /// <param name="tapped">Where the player has done it; nowhere if a powerup has.</param>
    private void CelebrateClearing(FullscreenEffectTextType type, BubbleColor bubbleColor, int bonus = 0, Vector2? tapped = null)
    {
        var isWholeField = type == FullscreenEffectTextType.FieldCleared;
        // Counted before the check below, so clearings after the win or during a tutorial count
        // although they are not celebrated.
        statistics[(int)(isWholeField ? EndscreenStatisticType.CompletlyCleared : EndscreenStatisticType.ColourCleared)]++;
        if (Game.GameHasBeenWon || ServiceManager.GetService<TutorialService>().TutorialRunning)
        {
            return;
        }

        if (tapped is { } place)
        {
            Game.Particles.Shine(place, bubbleColor);
        }

        var color = BubbleColorHelper.GetColor(bubbleColor, BubbleColorHelperEnum.ColorBombSpriteColor);
        var extra = bonus > 0 ? $"+{TextConversion.CreateStringWithThousandSeparator(bonus)}" : null;
        // The statistic and the shine happen at once, but sound, confetti, shout and star wait
        // together until no other shout stands.
        WaitForEffects(() =>
        {
            var pitch = isWholeField ? PitchState.HalfStep : PitchState.None;
            Audio.Play(SoundEnum.ScoreCelebration, SoundBus.UI, 1, pitch, frequencyDucking: true, playSoundEffectOnce: true);
            Interface.FireConfettiCanon(ConfettiCanonType.Left, color, isWholeField ? BubbleColorHelper.PickBright() : Color.White);
            Interface.FireConfettiCanon(ConfettiCanonType.Right, isWholeField ? BubbleColorHelper.PickBright() : color, Color.White);
            Shout(type, isWholeField ? "effectText_complete" : "effectText_color", bubbleColor, ShortShout, extraText: extra);
            ServiceManager.GetService<ObjectiveService>().SendStar(shouts.Position, strength: 1);
        });
    }

    private void ShowGroupPoints(in BoardEvent scored)
    {
        // Grows by 3.4 for each piece in the group: 5 pieces give 69, and from 20 pieces on it
        // stays at 120. Without a remembered group it counts as one piece.
        var size = Math.Min(LargestPoints, 52 + 3.4f * (popped?.AmountOfBubblesInConnection ?? 1));
        ShowPoints(scored.Amount, popped?.Center ?? scored.To.ToWorld(), scored.Identity.Color, size);
    }

    private void ShowPoints(int amount, Vector2 place, BubbleColor color, float size)
    {
        if (amount > 0)
        {
            var seconds = size > SmallPoints ? GroupPointsSeconds : SmallPointsSeconds;
            // The size is cut to a whole number, 55.4 to 55, which keeps the number of cached
            // styles small. Release is passed along so the text gives itself back once it has
            // faded.
            points.Allocate().Show(amount, place, StyleOf(color, (int)size), seconds, points.Release);
        }
    }

    /// <summary>
    /// Makes a style once for each colour and size and keeps it for later texts.
    /// </summary>
    private TextStyle StyleOf(BubbleColor color, int size)
    {
        if (!pointStyles.TryGetValue((color, size), out var style))
        {
            var outline = BubbleColorHelper.GetColor(color, BubbleColorHelperEnum.SpecialIconColor);
            pointStyles[(color, size)] = style = LevelLook.Counter with { Size = size, Outline = outline, BottomColor = Color.FromHex("#FFF6DC") };
        }

        return style;
    }
}
