/*
 * Fills a popup panel with a row of goals, either those a level asks for or only those still
 * missing. Both public ways in end in the same generic method, which clears the row, sizes the
 * goals by their number and lets the caller's delegate fill each ObjectiveUI. A tray can therefore
 * be shown again with other goals.
 */
namespace Pelorin.UI.Popups;

/// <summary>What a level asks for, or what is left of it: goals side by side on a popup, with lines between them.</summary>
internal sealed class ObjectiveTray
{
    private const int MostAtFullSize = 3;
    private const float PictureSize = 108;

    public ObjectiveTray(PopupSection frame)
    {
        Node = new("objectives", frame.Card) { Size = new(100, 186) };
        Node.Add(new LayoutElement { FlexibleWidth = 1, PreferredHeight = 186 });
        Node.Add(new Image(Art.Find("interface/panels/inset")));
        Node.Add(new HorizontalGroup { Margins = new(20, 10, 20, 10), Spacing = 22, Alignment = new(0.5f) });
    }

    public UiNode Node { get; }

    public void Show(IEnumerable<ObjectiveDataForConfig> objectives) => Show([.. objectives], (shown, objective) => shown.Setup(objective));

    /// <summary>In the order in which the player saw them before the level.</summary>
    public void ShowMissing(LevelObjectives objectives) =>
        Show([.. objectives.All.Where(objective => objective.Missing > 0).Reverse()], (shown, objective) => shown.ShowMissing(objective));

    /// <summary>The more there are, the smaller they are.</summary>
    private void Show<T>(T[] objectives, Action<ObjectiveUI, T> setUp)
    {
        Node.DestroyChildren();
        // Up to three goals keep the full 108; beyond that the size shrinks in proportion, so four
        // get 81 and five get 64.8. The cast matters, since 3 / 4 in whole numbers would be 0.
        var size = PictureSize * Math.Min(1, (float)MostAtFullSize / Math.Max(1, objectives.Length));
        for (var i = 0; i < objectives.Length; i++)
        {
            if (i > 0)
            {
                new UiNode("line", Node) { Size = new(5, 134) }.Add(new Image(Sprite.Solid) { Color = Color.FromHex("#E2B070") });
            }

            var objective = AddObjective(size);
            setUp(objective, objectives[i]);
            // The first starts after 0.25 seconds and each next one 0.12 later, so the third
            // starts at 0.49.
            JumpIn(objective.Picture.Node, delay: 0.25f + 0.12f * i);
        }
    }

    private static void JumpIn(Node picture, float delay)
    {
        // Shrunk at once, because the tween waits for its delay and the picture would stand there
        // in full until then.
        picture.LocalScale = Vector2.Zero;
        picture.ScaleTo(1, 0.4f).SetEase(Ease.OutBack).SetDelay(delay);
    }

    private ObjectiveUI AddObjective(float size)
    {
        var row = new UiNode("objective", Node);
        row.Add(new LayoutElement { FlexibleWidth = 1 });
        row.Add(new HorizontalGroup { Spacing = size * 0.12f, Alignment = new(0.5f) });
        return row.Add(new ObjectiveUI
        {
            Picture = new UiNode("picture", row) { Size = new(size) }.Add(new Image { KeepsAspect = true }),
            Counter = new UiNode("count", row).Add(new Label
            {
                Style = new() { Size = size * 0.58f, BottomColor = Color.FromHex("#FFF0C8"), Outline = Looks.OnCream, OutlineWidth = 0.16f },
                SmallestSize = size * 0.3f,
                Wraps = false,
            }),
        });
    }
}
