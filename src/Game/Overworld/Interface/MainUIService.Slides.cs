namespace Pelorin.UI;

/// <summary>Parts of the interface leave the screen for cutscenes and popups, and come back.</summary>
public sealed partial class MainUIService
{
    private const float SlideSeconds = 0.5f;
    private const float SlideLength = 1000;

    private SlidingPart? header;
    private SlidingPart? currencyHeader;
    private SlidingPart? footer;
    private SlidingPart? sideMenuContainer;
    private Image? backgroundOverlay;
    private TapZone? cutsceneShield;
    private Sequence slide;

    /// <summary>Sent away itself. When it has only left along with the header, nobody calls it back.</summary>
    private bool sideMenuOut;

    public event Action? OnBackgroundOverlayFadeFinished;

    public static bool MainUISlideActive => ServiceManager.FindService<MainUIService>() is { slide.IsActive: true };

    /// <summary>Whether the top is away, whatever the name says.</summary>
    public bool TopUIsShowing() => header is { IsOut: true } || currencyHeader is { IsOut: true };

    /// <summary>Whether the footer is away.</summary>
    public bool BottomUIIsShowing() => footer is { IsOut: true };

    public void MoveOutUI(ClinicBars bars) =>
        MoveOutUI(bars.HasFlag(ClinicBars.Header), bars.HasFlag(ClinicBars.Footer), moveSettings: true, bars.HasFlag(ClinicBars.SideMenu));

    public void MoveInUI(ClinicBars bars) =>
        MoveInUI(bars.HasFlag(ClinicBars.Header), bars.HasFlag(ClinicBars.Footer), moveSettings: true, bars.HasFlag(ClinicBars.SideMenu));

    /// <param name="topUI">The top: all of it with the settings, else the currencies alone.</param>
    /// <param name="bottomUI">The footer.</param>
    /// <param name="moveSettings">See the top.</param>
    /// <param name="sideMenu">The offers at the side.</param>
    public void MoveOutUI(bool topUI, bool bottomUI, bool moveSettings, bool sideMenu)
    {
        slide = new Sequence(Node);
        if (topUI && !TopUIsShowing())
        {
            (moveSettings ? header : currencyHeader)?.MoveOut(slide, Ease.OutSine);
            if (moveSettings)
            {
                sideMenuContainer?.MoveOut(slide, Ease.OutSine);
            }
        }

        if (bottomUI)
        {
            footer?.MoveOut(slide, Ease.OutSine);
        }

        if (sideMenu)
        {
            sideMenuOut = true;
            sideMenuContainer?.MoveOut(slide, Ease.InSine);
        }
    }

    /// <param name="topUI">The top.</param>
    /// <param name="bottomUI">The footer.</param>
    /// <param name="moveSettings">
    /// Changes nothing: whichever part of the top has left comes back. A popup may have sent away one, and a cutscene calls for the other.
    /// </param>
    /// <param name="sideMenu">The offers at the side.</param>
    public void MoveInUI(bool topUI, bool bottomUI, bool moveSettings, bool sideMenu)
    {
        slide = new Sequence(Node);
        if (topUI)
        {
            header?.MoveIn(slide);
            currencyHeader?.MoveIn(slide);
        }

        if (bottomUI)
        {
            footer?.MoveIn(slide);
        }

        if (sideMenu && sideMenuOut)
        {
            sideMenuOut = false;
            sideMenuContainer?.MoveIn(slide);
        }
    }

    public void FadeBackgroundOverlay(Color newColor, float fadeTime) =>
        backgroundOverlay?.ColorTo(newColor, fadeTime).AddComplete(() => OnBackgroundOverlayFadeFinished?.Invoke());

    /// <summary>
    /// What comes while something else slides is dropped. Buttons that are on their way out, or behind a black screen, can't be tapped.
    /// </summary>
    private void HandleUISlideFromCMD(bool active)
    {
        cutsceneShield?.CatchesTaps = !active;
        if (MainUISlideActive)
        {
            return;
        }

        if (active)
        {
            var played = ServiceManager.GetService<CmdListService>().GetCurrentTask();
            QuestBoard?.ShowNewTasks(played == null ? [] : ServiceManager.GetService<TaskService>().GetUnlockedTasks(played));
            MoveInUI(ClinicBars.All);
        }
        else
        {
            MoveOutUI(ClinicBars.All);
        }
    }

    private sealed class SlidingPart(UiNode node, Vector2 wayOut)
    {
        private readonly Vector2 home = node.AnchoredPosition;
        private Tween running;

        public bool IsOut { get; private set; }

        public void MoveOut(Sequence slide, Ease ease) => Move(slide, isLeaving: true, ease);

        public void MoveIn(Sequence slide) => Move(slide, isLeaving: false, Ease.InSine);

        private void Move(Sequence slide, bool isLeaving, Ease ease)
        {
            if (IsOut == isLeaving)
            {
                return;
            }

            IsOut = isLeaving;
            running.Kill();
            running = node.MoveAnchoredTo(IsOut ? home + wayOut * SlideLength : home, SlideSeconds).SetEase(ease);
            slide.Insert(0, running);
        }
    }
}
