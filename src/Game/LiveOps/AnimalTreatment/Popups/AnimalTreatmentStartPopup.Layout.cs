/*
 * Lays out the popup of the current patient: its picture with timer and album button, a row of
 * step tabs, and one page for each step. BuildLayout creates the frame once and leaves the tabs
 * and pages out, as their number depends on the data. On opening, ShowTexts and BuildSteps fill
 * everything in, and ChangePage then picks the visible page and the button below it.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentStartPopup
{
    private Label headerText = null!;
    private Label descriptionText = null!;
    private Label timerText = null!;
    private Label stepText = null!;
    private Label progressText = null!;
    private PatientView patient = null!;
    private PopupSection stepButtonParent = null!;
    private PopupSection stepPageParent = null!;
    private PLButton playButton = null!;
    private PLButton collectButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        patient = new(frame);
        // The timer and the album button are placed in the patient's room, so the patient has to
        // be built before them.
        timerText = AddTimer(patient.Room);
        AddAlbumButton(frame);
        descriptionText = frame.AddText(42);
        frame.TurnPage();
        stepButtonParent = frame.AddRow(spacing: 12);
        stepPageParent = frame.AddInset();
        stepText = stepPageParent.AddText(44, FontWeight.ExtraBold);
        progressText = stepPageParent.AddText(34);
        var actions = frame.AddMainRow();
        playButton = actions.AddButton(ButtonColor.Green, Play, PopupFrame.MainButtonSize);
        // Shares its row with the play button. ChangeButtons shows play for a step that isn't won,
        // collect for one that is won but not collected, and neither once the present is taken.
        collectButton = actions.AddButton(ButtonColor.Green, CollectRewards, PopupFrame.MainButtonSize);
    }

    private static Label AddTimer(UiNode room)
    {
        // Pivot and anchor are the same corner, so the offset of -16 moves the pill 16 units
        // inwards on both axes.
        var pill = new UiNode("timer", room) { Size = new(236, 70), Pivot = Vector2.One };
        pill.AnchorTo(1, 1).AnchoredPosition = new(-16, -16);
        pill.Add(new Image(Art.Find("interface/panels/pill")));
        var clock = new UiNode("clock", pill) { Size = new(54) };
        clock.AnchorTo(0, 0.5f).AnchoredPosition = new(38, 0);
        clock.Add(new Image(Art.Find("interface/icons/clock")) { KeepsAspect = true });
        return new UiNode("text", pill).Stretch(68, 6, 18, 6).Add(new Label
        {
            Style = new() { Size = 36, Color = Looks.OnCream },
            SmallestSize = 20,
            Wraps = false,
        });
    }

    private void AddAlbumButton(PopupFrame frame)
    {
        var button = frame.Looks.SquareButton(ButtonColor.Honey).Build(patient.Room, "album", new(132));
        ((UiNode)button.Node).AnchorTo(0, 1).AnchoredPosition = new(82, -82);
        new UiNode("picture", button.Face).Stretch(-4).Add(new Image(Art.Find("patients/album")) { KeepsAspect = true });
        PLButton.AddTo(button, opensPopup: true);
        button.Clicked += OpenAlbum;
    }

    private void ShowTexts()
    {
        headerText.Text = TreatmentText.Get("start_header");
        // The key holds the number of the treatment, as in start_description_3. The tutorial popup
        // uses the same text.
        descriptionText.Text = TreatmentText.Get($"start_description_{Data.Id}");
        progressText.Text = TreatmentText.Get("start_progress");
        playButton.Text = TreatmentText.Get("start_button_play");
        collectButton.Text = TreatmentText.Get("start_button_collect");
    }

    /// <summary>
    /// Runs on each timer tick, and once from OnBeforeOpen so that the label isn't blank until the
    /// first tick.
    /// </summary>
    private void TimerChanged(TimeSpan remaining) => timerText.Text = remaining.GetFormattedTime(showSeconds: false);

    private void BuildSteps()
    {
        // Tabs and pages are kept between openings, so only missing ones are added. Each tab gets
        // the count before it is added as its step: 0, 1, 2. Both lists must grow together, as the
        // loop checks only the pages.
        while (stepPages.Count < Data.Steps.Count)
        {
            stepButtons.Add(new(stepButtonParent, stepButtons.Count, ChangePage));
            stepPages.Add(new(stepPageParent));
        }

        var progress = Account.GetAnimalTreatmentProgress().FinishedLevelIds;
        // StepId is used as the index into both lists, so the steps have to be numbered from 0
        // without gaps.
        foreach (var step in Data.Steps)
        {
            // With checkForCollection the check mark appears only when the present was taken, not
            // as soon as the levels are won.
            stepButtons[step.StepId].Setup(TreatmentText.NameStep(Data.Id, step.StepId), Treatments.IsStepFinished(step.StepId, checkForCollection: true));
            stepPages[step.StepId].Setup(step, Treatment.PercentOf(step.LevelIds, progress));
        }
    }
}
