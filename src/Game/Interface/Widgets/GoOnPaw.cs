namespace Pelorin.UI;

/// <summary>Hops in the corner of a text that waits to be dismissed.</summary>
internal static class GoOnPaw
{
    public static UiNode Build(UiNode box)
    {
        var paw = new UiNode("go on", box) { Size = new(46), LocalRotation = 12 };
        paw.AnchorTo(1, 0).AnchoredPosition = new(-72, 54);
        paw.Add(new Image(Art.Find("effects/paw")) { Color = Color.FromHex("#F2604A"), KeepsAspect = true });
        paw.Add<AnimationMachine>().AddState("hopping", new Clip(0.9f).Loop().Scale(paw, (0, 1), (0.25f, 1.25f, Ease.OutQuad), (0.9f, 1, Ease.OutBounce)));
        return paw;
    }
}
