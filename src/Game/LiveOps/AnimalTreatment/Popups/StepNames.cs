namespace Pelorin.AnimalTreatment;

/// <summary>The steps of a treatment in a row. Those that are finished have a mark.</summary>
internal sealed class StepNames(PopupSection section)
{
    private readonly PopupSection row = section.AddRow(spacing: 18);

    /// <param name="animalTreatmentId">Whose steps they are.</param>
    /// <param name="steps">The levels of each.</param>
    /// <param name="won">All levels that were won.</param>
    public void Show(int animalTreatmentId, IReadOnlyList<IReadOnlyList<int>> steps, IReadOnlyCollection<int> won)
    {
        row.Card.DestroyChildren();
        for (var step = 0; step < steps.Count; step++)
        {
            if (step > 0)
            {
                row.AddPicture(new(26), Art.Find("effects/paw")).Color = Color.FromHex("#E2B070");
            }

            var isFinished = Treatment.IsFinished(steps[step], won);
            if (isFinished)
            {
                row.AddPicture(new(46), Art.Find("interface/controls/check"));
            }

            new UiNode("name", row.Card).Add(new Label
            {
                Text = TreatmentText.NameStep(animalTreatmentId, step),
                Style = new() { Size = 40, Weight = FontWeight.Bold, Color = isFinished ? Color.FromHex("#2F7A2A") : Looks.OnCream },
                Wraps = false,
            });
        }
    }
}
