using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// Tells the pieces below its node what the pointer does to them: a press acts at once, a short release is a tap, and one
/// further away a swipe.
/// </summary>
internal sealed class BubbleTouch : Component, IPressHandler
{
    private const double LongestTap = 1.2;
    private const float ShortestSwipe = 0.5f;

    private Bubble? pressed;
    private double pressTime;

    public void OnPress(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
        {
            return;
        }

        pressed = pointer.PressedHit?.Node.Get<Bubble>();
        pressTime = Clock.Now;
        pressed?.OnMouseDownSpecial();
    }

    public void OnRelease(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || pressed is not { IsDestroyed: false } bubble || Clock.Now - pressTime > LongestTap)
        {
            return;
        }

        pressed = null;
        var way = pointer.WorldPosition - pointer.ToWorld(pointer.PressPosition);
        if (way.Length() < ShortestSwipe)
        {
            bubble.OnTap();
        }
        else
        {
            bubble.OnSwipe(Vector2.Normalize(way));
        }
    }
}
