/*
 * Adds a tinted picture of rays to a parent and turns it in an endless loop.
 */
namespace Pelorin.UI;

/// <summary>Light that turns slowly behind something precious.</summary>
public static class SunRays
{
    private const float SecondsPerTurn = 40;

    public static UiNode Build(Node parent, float diameter)
    {
        var rays = new UiNode("rays", parent) { Size = new(diameter) };
        rays.Add(new Image(Art.Find("light/rays")) { Color = Color.FromHex("#FFE69AB8") });
        // Linear easing and a full turn hide the seam of the loop: a steady 9 degrees a second.
        rays.Add<AnimationMachine>().AddState(
            "turning", new Clip(SecondsPerTurn).Loop().Rotation(rays, (0, 0), (SecondsPerTurn, -360, Ease.Linear)));
        return rays;
    }
}
