namespace Pelorin.BubbleMinigame;

/// <summary>Pieces that pop on this cell are worth a multiple.</summary>
public sealed class Multiplier : SpecialCell
{
    /// <summary>Beside the small picture that a piece may have.</summary>
    private static readonly Vector2 TagPlace = new(-0.2f, -0.42f);

    private static readonly TextStyle Numbers = new() { Size = 30, Outline = Color.FromHex("#723803") };

    public int MultiplieValue { get; private set; }

    protected override void Setup(SpecialCellData data)
    {
        MultiplieValue = data.Id;
        Show("multiplier", BoardOrder.Multipliers);

        // The tag lies on the piece: under it nobody would read the number.
        var tag = new Node("Tag", Node) { LocalPosition = TagPlace };
        Show("multiplier-tag", BoardOrder.Icons + 1, tag);
        tag.Add(new Label { Text = $"x{data.Id}", Style = Numbers, Order = BoardOrder.Icons + 2 });
        tag.Add(new Glint { Place = new(-0.33f, 0.08f) });
    }
}
