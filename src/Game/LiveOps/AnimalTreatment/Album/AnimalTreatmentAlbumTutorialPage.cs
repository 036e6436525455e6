/*
 * Explains the album in words and pictures, and reads no progress. The constructor lays out empty
 * labels once, and Setup fills them through TreatmentText, so nothing can be read here before
 * Setup has run. The only arrow leads on to the next page.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>How pictures get into the album.</summary>
public sealed class AnimalTreatmentAlbumTutorialPage : AnimalTreatmentAlbumPage
{
    private readonly Label definitionText;
    private readonly Label instructionText;
    private readonly Label stepTutorialText;
    private readonly Label[] stepNames;
    private readonly Label winConditionText;
    private readonly Label failText;

    public AnimalTreatmentAlbumTutorialPage(PopupFrame book, int id)
        : base(book, id)
    {
        // Side by side, so that this page is as high as the pictures and the book stays where it is.
        var beginning = FirstHalf.AddRow(spacing: 20);
        beginning.AddPicture(new(208, 233), Art.Find("patients/album"));
        var texts = beginning.AddColumn(spacing: 28);
        definitionText = texts.AddText(46, FontWeight.ExtraBold);
        instructionText = texts.AddText(42);
        stepTutorialText = FirstHalf.AddHeading();
        var steps = FirstHalf.AddRow(spacing: 20);
        // The number of signs is set here alone, since Setup loops over the length of this array.
        // A fourth sign would also need a text under album_tutorial_step_4.
        stepNames = [.. Enumerable.Range(0, 3).Select(step => StepSign.Build(steps, step))];
        winConditionText = SecondHalf.AddText(42);
        failText = SecondHalf.AddText(42);
        AddArrow(SecondHalf.AddRow(), "right", ShowNextPage);
    }

    public override void Setup(AnimalTreatmentAlbumPopup popup)
    {
        base.Setup(popup);
        definitionText.Text = TreatmentText.Get("album_tutorial_definition");
        instructionText.Text = TreatmentText.Get("album_tutorial_instruction");
        stepTutorialText.Text = TreatmentText.Get("album_tutorial_stepdefinition");
        winConditionText.Text = TreatmentText.Get("album_tutorial_wincondition");
        failText.Text = TreatmentText.Get("album_tutorial_fail");
        for (var step = 0; step < stepNames.Length; step++)
        {
            // Steps count from 0 in the array but from 1 in the text keys, so the first sign takes
            // album_tutorial_step_1.
            stepNames[step].Text = TreatmentText.Get($"album_tutorial_step_{step + 1}");
        }
    }
}
