namespace Vostrel.Engine.Text;

public sealed partial class Label
{
    /// <summary>The middle of a caret that stands before a letter, or behind the last one, in the node's own space.</summary>
    public Vector2 CaretBefore(int letter)
    {
        Refresh();
        var letters = layout.Letters;
        if (letters.IsEmpty)
        {
            return ToNode.Translation;
        }

        var behindAll = letter >= letters.Length;
        var neighbour = letters[Math.Clamp(letter, 0, letters.Length - 1)];
        var x = neighbour.Start.X + (behindAll ? neighbour.Advance : 0);
        foreach (var line in layout.Lines)
        {
            if (letter < line.End || line.End == letters.Length)
            {
                return Vector2.Transform(new(x, -(line.Top + line.Bottom) / 2), ToNode);
            }
        }

        return ToNode.Translation;
    }

    /// <summary>The letter before which a caret stands closest to a point of the world.</summary>
    public int CaretNear(Vector2 worldPoint)
    {
        var point = Node.ToLocal(worldPoint);
        var nearest = 0;
        for (var letter = 1; letter <= LetterCount; letter++)
        {
            if (Vector2.DistanceSquared(CaretBefore(letter), point) < Vector2.DistanceSquared(CaretBefore(nearest), point))
            {
                nearest = letter;
            }
        }

        return nearest;
    }
}
