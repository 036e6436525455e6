/*
 * Builds and drives the speech box: two portraits of the vet, a text and an arrow. Build creates
 * it inactive, Setup fills it and makes it visible, SetPos moves it, and Hide puts it away again.
 * Between Setup and Hide, Update hands presses to the stored callback, so that callback decides
 * when the lesson goes on.
 */
namespace Pelorin.UI.Tutorial;

/// <summary>The vet explains something, for lessons that need words.</summary>
public sealed class TutorialBox : Component, IUpdating
{
    private const float Width = 960;
    private const float Height = 280;

    private Puppet rivodaCasual = null!;
    private Puppet rivodaCoat = null!;
    private Label text = null!;
    private Image arrow = null!;
    private Action? clickAction;

    /// <summary>
    /// The cast needs the component to sit on a UiNode, as Build sees to.
    /// </summary>
    private UiNode Sheet => (UiNode)Node;

    internal static TutorialBox Build(Node parent)
    {
        var box = new UiNode("box", parent) { Size = new(Width, Height), Active = false };
        var people = new UiNode("people", box) { Size = Vector2.Zero };
        people.AnchorTo(0, 0).AnchoredPosition = new(150, 190);
        var paper = new UiNode("paper", box).Stretch(290, 0, 0, 0);
        paper.Add(new Image(Art.Find("interface/panels/speech")));
        var arrow = new UiNode("arrow", paper) { Size = new(56) };
        arrow.AnchorTo(1, 0).AnchoredPosition = new(-56, 48);
        return box.Add(new TutorialBox
        {
            rivodaCasual = Cast.BuildPortrait(CharacterId.RivodaCasual, new Node("casual", people) { LocalScale = new(120) }),
            rivodaCoat = Cast.BuildPortrait(CharacterId.RivodaCoat, new Node("coat", people) { LocalScale = new(120) }),
            text = new UiNode("text", paper).Stretch(36).Add(new Label { Style = new() { Size = 42, Color = Looks.OnCream }, SmallestSize = 26 }),
            arrow = arrow.Add(new Image(Art.Find("interface/icons/arrow-down"))),
        });
    }

    /// <param name="clickAction">Called with every press, wherever it lands.</param>
    public void Setup(TutorialBoxPosition position, TutorialBoxChar character, string text, Action? clickAction, bool showArrow)
    {
        Node.Active = true;
        this.text.Text = text;
        this.clickAction = clickAction;
        // Only the alpha changes, so the arrow's node stays active either way.
        arrow.Alpha = showArrow ? 1 : 0;
        rivodaCasual.Node.Active = character == TutorialBoxChar.RivodaCasual;
        rivodaCoat.Node.Active = character == TutorialBoxChar.RivodaCoat;
        (character == TutorialBoxChar.RivodaCoat ? rivodaCoat : rivodaCasual).Show(NPCAnimationTrigger.Smiling);
        SetPos(position);
    }

    public void SetPos(TutorialBoxPosition position)
    {
        // The first number is the edge, from 0 at the bottom to 1 at the top, the second the
        // distance from it, with up as positive. Bottom gives 50 above the lower edge, and the
        // default case, which takes Top, gives 100 below the upper one.
        var (edge, distance) = position switch
        {
            TutorialBoxPosition.Bottom => (0f, 50),
            TutorialBoxPosition.Middle => (0.5f, 0),
            _ => (1f, -100),
        };
        // Pivot and anchor get the same edge, so the distance is measured from the box's own near
        // side and its height doesn't matter.
        Sheet.Pivot = new(0.5f, edge);
        Sheet.AnchorTo(0.5f, edge).AnchoredPosition = new(0, distance);
    }

    public void Hide()
    {
        // With the callback gone, a later press does nothing until Setup sets a new one.
        clickAction = null;
        Node.Active = false;
    }

    void IUpdating.Update()
    {
        if (Runtime.Input.Primary.WentDown)
        {
            // The callback may itself call Setup or Hide: the delegate has been read by then, so a
            // replacement first hears the next press.
            clickAction?.Invoke();
        }
    }
}
