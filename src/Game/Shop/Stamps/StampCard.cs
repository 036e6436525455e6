/*
 * Builds the stamp card of the shop, lights its stamps and plays the exchange of a full card for a
 * box. HandIn swaps stamps for box in the account at once; what follows is only show. After a
 * pause Fly moves a second picture of the box to its goal, FinishHandingIn opens the lootbox
 * popup, and ResetLootBox puts the picture back. The field boxOnItsWay links these steps and tells
 * whether the box still has to be opened.
 */
namespace Pelorin.UI.Popups;

/// <summary>The card that fills with every purchase. A full one is handed in for a box, which flies to the player.</summary>
public sealed class StampCard : Component
{
    private const float FlightSeconds = 0.65f;
    private const float LargestScale = 2.7f;
    private const float PauseSeconds = 0.3f;
    private const float StampSize = 68;
    private const float SmallStampSize = 52;

    private readonly List<UiNode> activeStamps = [];
    private GridGroup grid = null!;
    private UiNode stationaryBox = null!;
    private UiNode movableBox = null!;
    private UiNode endPosition = null!;
    /// <summary>
    /// Set by HandIn and emptied by FinishHandingIn: a box that the player owns but hasn't seen
    /// opened.
    /// </summary>
    private Reward? boxOnItsWay;

    public bool IsFull => Account.GetStamps() >= Places;

    /// <summary>Where there is little room, they stand in two rows.</summary>
    public bool IsNarrow
    {
        set
        {
            // Rounded up, so that an odd number still fits in two rows: 9 places give 5 columns,
            // with 5 and 4 stamps.
            grid.Columns = value ? (Places + 1) / 2 : Places;
            grid.CellSize = new(value ? SmallStampSize : StampSize);
        }
    }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static int Places => Account.Constants.MaxStampsInPremiumShops;

    /// <param name="place">The card fills it.</param>
    /// <param name="endPosition">Where the box flies.</param>
    public static StampCard Build(UiNode place, UiNode endPosition)
    {
        place.Add(new Image(Art.Find("interface/shop/stamp-card")));
        var row = new UiNode("stamps", place).Stretch(24, 18, 150, 10);
        var card = new StampCard
        {
            endPosition = endPosition,
            grid = row.Add(new GridGroup { Spacing = new(6, 2), Alignment = new(0.5f) }),
        };
        // The number of places is fixed here; Show goes by the stamps made now, not by the
        // setting.
        for (var i = 0; i < Places; i++)
        {
            var stampPlace = new UiNode("place", row);
            stampPlace.Add(new Image(Art.Find("interface/shop/stamp-place")) { KeepsAspect = true });
            var stamp = new UiNode("stamp", stampPlace).Stretch(-5);
            // Tilts the stamps by -9, 0 and 9 in turn, so that neighbours differ.
            stamp.LocalRotation = i % 3 * 9 - 9;
            stamp.Add(new Image(Art.Find("currency/stamp")) { KeepsAspect = true });
            card.activeStamps.Add(stamp);
        }

        card.stationaryBox = AddBox(place);
        // It hangs on the goal of the flight, not on the card, and stays hidden until Fly puts it
        // over the stationary box.
        card.movableBox = AddBox(endPosition);
        card.movableBox.Active = false;
        return place.Add(card);
    }

    public void Show(int stamps)
    {
        for (var i = 0; i < activeStamps.Count; i++)
        {
            // Counts beyond the last place just light the whole card: 12 stamps on 10 places show
            // 10.
            activeStamps[i].Active = i < stamps;
        }
    }

    /// <summary>The player owns what is in the box from the moment in which the stamps are gone.</summary>
    public void HandIn()
    {
        // Both changes belong in one save, or the stamps could be gone without the box, or the box
        // be there with the stamps unspent.
        Account.SaveTogether(() =>
        {
            Account.ResetStampsBecauseOfLootbox();
            boxOnItsWay = ServiceManager.GetService<RewardService>().GrantLootbox(RewardType.NormalBox, 1);
        });
        new Sequence(Node).AppendInterval(PauseSeconds).Append(Fly);
    }

    /// <summary>Also when the shop closes meanwhile.</summary>
    public void FinishHandingIn()
    {
        if (boxOnItsWay is { } box)
        {
            // Emptied before the popup opens, so that a second call does nothing, as when the shop
            // closes during the flight and the animation still ends afterwards.
            boxOnItsWay = null;
            ServiceManager.GetService<RewardService>().OpenLootbox(box, ResetLootBox);
        }
    }

    private static UiNode AddBox(UiNode place)
    {
        var box = new UiNode("box", place) { Size = new(118) };
        box.AnchorTo(1, 0.5f).AnchoredPosition = new(-82, 8);
        box.Add(new Image(Art.Find("Sprites/RewardIcons/NormalBox")) { KeepsAspect = true });
        return box;
    }

    private void Fly()
    {
        // The box may have been opened during the pause, and then there is nothing left to fly.
        if (boxOnItsWay == null)
        {
            return;
        }

        Show(Account.GetStamps());
        endPosition.MoveToFront();
        movableBox.Position = stationaryBox.Position;
        movableBox.Active = true;
        // Growth and flight take the same time, so the box is largest on arrival. The cubic ease
        // keeps it small at first: halfway it has an eighth of the growth, a scale of about 1.2.
        movableBox.ScaleTo(LargestScale, FlightSeconds).SetEase(Ease.InCubic);
        CurveAnimationHelper.MoveAlongCurve(movableBox, stationaryBox.Position, endPosition, FlightSeconds, Vector2.UnitX)
            .AddComplete(FinishHandingIn);
    }

    private void ResetLootBox()
    {
        // Undoes the growth, or the next flight would begin at the largest scale.
        movableBox.LocalScale = Vector2.One;
        movableBox.Position = stationaryBox.Position;
        movableBox.Active = false;
    }
}
