/*
 * Builds the nodes of the speech box and hands the parts to the component that types into them.
 * There are two opacities, both starting at 0: that of the box rises once on creation, that of the
 * line whenever a closed box opens, so a line can vanish while the box stays.
 */
namespace Pelorin.Overworld.Dialogues.UInterface;

public sealed partial class DialogueBox
{
    private Label dialogueText = null!;
    private DialogueHeader header = null!;
    private Node goOn = null!;

    /// <summary>All that changes with the speaker. The box itself stays as long as somebody stands behind it.</summary>
    private Node line = null!;

    public static DialogueBox Build(UiNode parent)
    {
        var node = new UiNode("speech box", parent).Stretch();
        node.Add<GroupAlpha>().Alpha = 0;
        node.Add(new Image(Art.Find("interface/dialogue/box")));
        var line = new UiNode("line", node).Stretch();
        line.Add<GroupAlpha>().Alpha = 0;
        var text = new UiNode("text", line).Stretch(62, 46, 62, 52);
        var paw = GoOnPaw.Build(line);
        paw.Active = false;
        // The initializer fills all parts, the header included, before Add attaches the component.
        return node.Add(new DialogueBox
        {
            dialogueText = text.Add(new Label
            {
                Style = new() { Size = 44, LineHeight = 1.5f, Color = Looks.OnCream },
                Alignment = new(0, 0.5f),
                SmallestSize = 34,
            }),
            line = line,
            header = DialogueHeader.Build(line),
            goOn = paw,
        });
    }
}
