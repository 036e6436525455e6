namespace Pelorin.AnimalTreatment;

/// <summary>Explains a step by a picture, with its name below: a stethoscope, a spoon, a heart.</summary>
internal static class StepSign
{
    private static readonly string[] Pictures = ["examine", "treat", "cuddle"];

    /// <returns>The place for the name.</returns>
    public static Label Build(PopupSection row, int step)
    {
        var sign = row.AddInset(spacing: 8);
        sign.AddPicture(new(150), Art.Find("patients/steps/" + Pictures[step]));
        return new UiNode("name", sign.Card) { Size = new(190, 50) }.Add(new Label
        {
            Style = new() { Size = 38, Color = Looks.OnCream },
            SmallestSize = 22,
            Wraps = false,
        });
    }
}
