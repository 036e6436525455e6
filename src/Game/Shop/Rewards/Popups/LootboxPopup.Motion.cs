/*
 * Holds the three clips of the box and what happens when it bursts. Land runs into Rest, which
 * loops until the tap starts Open. Open calls BurstOpen at OpenSeconds, where the contents fly
 * out, and StartHandOver at its end, which brings on the next popup. All times are seconds from
 * the start of a clip, so sound, sparks and pictures keep in step through the shared constants.
 */
namespace Pelorin.UI.Popups;

/// <summary>The box drops in, can't wait to be opened, gathers itself and bursts.</summary>
public sealed partial class LootboxPopup
{
    private const string OpenTrigger = "Open";

    /// <summary>From the tap until the lid flies off.</summary>
    private const float OpenSeconds = 1.25f;

    private const float ShowContentsSeconds = 1.5f;
    private const float ShakeSeconds = 0.055f;
    private const float LargestShake = 9;
    private const float LargestItem = 250;
    private const float ContentsWidth = 900;

    /// <summary>
    /// The box touches down at 0.36, bounces up by 90 and comes to rest at 0.7. It is widest just
    /// after each touch, and the hint grows only once it lies still.
    /// </summary>
    private Clip Land(UiNode box, Node rays, Node glow, Node flash) => new Clip(1)
        .Active(closedGift.Node, (0, true))
        .Active(openedGift.Node, (0, false))
        .Alpha(flash, (0, 0))
        .Alpha(rays, (0, 0), (0.36f, 0), (0.9f, 1))
        .Alpha(glow, (0, 0), (0.36f, 0), (0.7f, 1))
        .OffsetY(box, (0, 1500), (0.36f, 0, Ease.InQuad), (0.53f, 90, Ease.OutQuad), (0.7f, 0, Ease.InQuad))
        .Scale(box, Squash(0, 0.94f), Squash(0.36f, 0.94f), Squash(0.42f, 1.2f), Squash(0.53f, 0.95f), Squash(0.7f, 1), Squash(0.76f, 1.08f), Squash(0.9f, 1))
        .Scale(hintText.Node, (0, 0), (0.7f, 0), (1, 1, Ease.OutBack))
        .At(0.36f, startParticles.Play);

    /// <summary>
    /// The hint ends at the size it began with and the box is still from 1.5 on, so the loop starts
    /// over without a jump.
    /// </summary>
    private Clip Rest(UiNode box, Node flash) => new Clip(2.2f).Loop()
        .Active(closedGift.Node, (0, true))
        .Active(openedGift.Node, (0, false))
        .Alpha(flash, (0, 0))
        .Rotation(box, (0, 0), (1, 0), (1.1f, -5), (1.2f, 5), (1.3f, -4), (1.4f, 3), (1.5f, 0))
        .Scale(box, Squash(0, 1), Squash(0.9f, 1), Squash(1, 1.06f), Squash(1.15f, 0.97f), Squash(1.5f, 1))
        .Scale(hintText.Node, (0, 1), (0.55f, 1.07f), (1.1f, 1), (1.65f, 1.07f), (2.2f, 1));

    /// <summary>
    /// The flash is brightest at the very moment the pictures change places, which hides the swap.
    /// The 1.5 seconds after it are for looking at the contents.
    /// </summary>
    private Clip Open(UiNode box, Node glow, Node flash) => new Clip(OpenSeconds + ShowContentsSeconds)
        .Active(closedGift.Node, (0, true), (OpenSeconds, false))
        .Active(openedGift.Node, (0, false), (OpenSeconds, true))
        .Alpha(flash, (0, 0), (OpenSeconds - 0.08f, 0), (OpenSeconds, 1, Ease.InQuad), (OpenSeconds + 0.45f, 0))
        .Alpha(hintText.Node, (0, 1), (0.15f, 0))
        .Scale(glow, (0, 1), (OpenSeconds, 1.5f, Ease.InQuad), (OpenSeconds + 0.5f, 1.25f))
        .Rotation(box, Shakes())
        .Scale(box, Squash(0, 1), Squash(OpenSeconds - 0.1f, 1.18f), Squash(OpenSeconds + 0.06f, 0.82f), Squash(OpenSeconds + 0.22f, 1.1f), Squash(OpenSeconds + 0.4f, 1))
        .At(0, PlayLootBoxChargeSound)
        .At(0, openParticlesInward.Play)
        .At(OpenSeconds, BurstOpen)
        .AtEnd(StartHandOver);

    /// <summary>What the box gains in width it loses in height.</summary>
    private static Key<Vector2> Squash(float seconds, float width) => (seconds, new(width, 2 - width));

    /// <summary>Wilder and wilder.</summary>
    private static Key<float>[] Shakes()
    {
        // 1.25 / 0.055 gives 22 keys. The sides alternate and the swing grows: key 20 is at 1.1
        // seconds with 9 * 20 / 22, about 8.2 degrees. OpenSeconds must not be shorter than
        // ShakeSeconds, or there is no last key to set.
        var shakes = new Key<float>[(int)(OpenSeconds / ShakeSeconds)];
        for (var i = 0; i < shakes.Length - 1; i++)
        {
            var part = (float)i / shakes.Length;
            shakes[i] = (i * ShakeSeconds, (i % 2 == 0 ? 1 : -1) * LargestShake * part);
        }

        // The last key stands the box upright just as it bursts.
        shakes[^1] = (OpenSeconds, 0);
        return shakes;
    }

    private void BurstOpen()
    {
        boxButton.Interactable = false;
        PlayLootBoxReval();
        // RewardPopup makes this call itself only when there is no box among its rewards;
        // otherwise it is left to this place.
        ServiceManager.GetService<CurrencyService>().Unwrap();
        openParticlesOut.Throw(170);
        var rewards = Reward.CombineRewards(Data.Lootbox.OwnRewards);
        // Places are counted from the middle: four things stand at -1.5, -0.5, 0.5 and 1.5, each
        // 900 / 4 = 225 wide. With no rewards nothing is divided.
        for (var i = 0; i < rewards.Count; i++)
        {
            FlyOut(rewards[i], place: i - (rewards.Count - 1) / 2f, width: Math.Min(LargestItem, ContentsWidth / rewards.Count));
        }
    }

    /// <summary>The things line up in an arc above the box.</summary>
    private void FlyOut(Reward reward, float place, float width)
    {
        var item = new UiNode("item", contents) { Size = Vector2.Zero, AnchoredPosition = new(0, -160), LocalScale = new(0.1f) };
        new RewardPopupItem(item, width).Setup(reward);
        // With four things of 225, the outer ones end 371 to the side at height 310, the inner
        // ones 124 to the side at 390.
        var goal = new Vector2(place * width * 1.1f, 400 - 40 * place * place);
        item.MoveAnchoredXTo(goal.X, 0.6f).SetEase(Ease.OutQuad);
        item.MoveAnchoredYTo(goal.Y, 0.6f).SetEase(Ease.OutBack);
        item.ScaleTo(1, 0.5f).SetEase(Ease.OutBack);
    }
}
