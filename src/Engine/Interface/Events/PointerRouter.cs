/*
 * Picks the topmost hit once a frame and gives the same one to hover, focus, each button and the
 * wheel, in that order. The focus has moved by the time a press handler runs, so the handler can
 * still set it elsewhere.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Turns the input of a frame into events for what lies under the pointer.</summary>
internal sealed class PointerRouter(InputState input, Picker picker, Focus focus)
{
    private readonly PointerPress[] presses = Enum.GetValues<PointerButton>().Select(button => new PointerPress(button)).ToArray();
    private readonly PointerEvent wheel = new(PointerButton.Middle);
    private readonly Hover hover = new();

    public void Run()
    {
        // With no pointer and the primary button up, nothing is hit, and hover leaves all its
        // nodes.
        var hit = input.HasPointer || input.Primary.IsHeld ? picker.FindTop(input.PointerPosition) : null;
        hover.Update(input, hit);
        focus.Update(input, hit);
        foreach (var press in presses)
        {
            press.Update(input, hit);
        }

        if (input.Wheel != Vector2.Zero)
        {
            Turn(hit);
        }
    }

    private void Turn(Hit? hit)
    {
        wheel.Position = input.PointerPosition;
        wheel.Wheel = input.Wheel;
        wheel.Hit = hit;
        var handler = Bubbling.FindHandler<IWheelHandler>(hit?.Node);
        Bubbling.Send<IWheelHandler>(handler, wheel, static (target, pointer) => target.OnWheel(pointer));
    }
}
