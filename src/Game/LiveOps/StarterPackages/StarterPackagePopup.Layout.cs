/*
 * Builds the popup's nodes and fills its tray with rewards. BuildLayout sets the fields that the
 * rest of the class fills with title, picture, price and discount, so it has to run before the
 * popup opens. Update then lets the dog hop at random intervals.
 */
namespace Pelorin.UI.Popups;

public sealed partial class StarterPackagePopup : IUpdating
{
    private const int MostInARow = 4;
    private const string Happy = "Happy";

    private AnimationMachine dogAnimator = null!;
    /// <summary>
    /// Starts at 0, so the first update with time passed sets off a hop.
    /// </summary>
    private float secondsToHappy;

    private Label titleText = null!;
    private PLButton button = null!;
    private Image thing = null!;
    private PopupSection tray = null!;
    private Label discountText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        dogAnimator = AddMotion(frame.AddDog("eyes-happy", "muzzle-laugh"));
        titleText = frame.AddRibbon(ButtonColor.Honey);
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);

        var stage = new UiNode("thing", frame.Card) { Size = new(760, 350) };
        new UiNode("glow", stage) { Size = new(860, 700) }.Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFC94A") });
        thing = new UiNode("picture", stage) { Size = new(360) }.Add(new Image { KeepsAspect = true });
        discountText = PriceTag.Build(stage, new(270, 150));
        frame.TurnPage();
        tray = frame.AddInset(spacing: 12);
        button = frame.AddMainButton(OnClickPurchaseButton);
    }

    /// <summary>Every few seconds the dog can't keep still.</summary>
    void IUpdating.Update()
    {
        secondsToHappy -= Clock.Delta;
        if (secondsToHappy < 0)
        {
            dogAnimator.SetTrigger(Happy);
            // Added, not assigned, so the overshoot shortens the next wait: -0.02 and a draw of 4
            // give 3.98 seconds.
            secondsToHappy += Runtime.Random.Range(3f, 5f);
        }
    }

    private static AnimationMachine AddMotion(UiNode dog) => dog.Add<AnimationMachine>()
        .AddState("Calm", new Clip(0.1f))
        .AddState(Happy, new Clip(0.7f)
            .OffsetY(dog, (0, 0), (0.14f, 34, Ease.OutQuad), (0.28f, 0, Ease.InQuad), (0.42f, 20, Ease.OutQuad), (0.56f, 0, Ease.InQuad))
            .Rotation(dog, (0, 0), (0.14f, -5), (0.42f, 5), (0.7f, 0))).OnTrigger();

    /// <summary>What a currency has as a bonus is counted in.</summary>
    private void SetupRewards(IReadOnlyList<Reward> rewards)
    {
        // Without this, rewards from an earlier call would stay in the tray.
        tray.Card.DestroyChildren();
        var shown = rewards.Where(reward => reward.DisplayType != DisplayType.BonusCurrency).ToList();
        // Seven rewards make a row of 4 with items of 172 and a row of 3 with items of 210.
        foreach (var row in shown.Chunk(MostInARow))
        {
            var items = tray.AddRow(spacing: 14);
            foreach (var reward in row)
            {
                // AmountIn gets the full list, because the bonus entries are missing from the
                // shown one.
                new RewardPopupItem(items.Card, row.Length < MostInARow ? 210 : 172).Setup(reward, reward.AmountIn(rewards));
            }
        }
    }
}
