namespace Pelorin.UI.Popups;

/// <summary>
/// Lets players use a popup without a pointer: Tab and the arrows go from control to control, Enter uses the one that is
/// marked, or the green button where none is. Where there is something to write, they can begin at once.
/// </summary>
internal sealed class KeyboardFocus(PopupModule module) : Component, IUpdating
{
    private const float RowHeight = 60;

    private Control? focused;
    private Control? marked;
    private Node? ring;

    private static Focus Focus => Runtime.Focus;

    public void Update()
    {
        if (marked != null && (marked != Focus.Owner || Runtime.Input.Primary.WentDown))
        {
            Mark(null);
        }

        if (module.CurrentPopup == null)
        {
            return;
        }

        if (Focus.Owner == null && module.CurrentPopup is PopupBase { IsOpen: true } popup)
        {
            FindSomebody(popup);
        }

        if (Focus.Owner is Slider { Axis: Axis.Horizontal } slider && ReadStep(Key.Left, Key.Right) is var way and not 0)
        {
            slider.Value += way * (slider.WholeNumbers ? 1 : (slider.Maximum - slider.Minimum) / 10);
        }
        else if (ReadStep() is var step and not 0)
        {
            Focus.Set(FindNext(module.CurrentPopup.Node, step));
            Mark(Focus.Owner as Control);
        }

        focused = Focus.Owner as Control;
    }

    /// <summary>Takes the keyboard from whatever lies below the popup, so that Enter does nothing there any more.</summary>
    public static void Enter(IPopup popup) =>
        Focus.Set(FindControls(popup.Node).Find(static control => control is InputField) ?? FindMainChoice(popup));

    /// <summary>Nobody listens to the keys: the popup has gone on to its next page, or the player has tapped beside everything.</summary>
    private void FindSomebody(PopupBase popup)
    {
        if (focused is { CanHaveFocus: false })
        {
            Enter(popup);
        }
        else if (focused == null && Runtime.Input.WentDown(Key.Enter))
        {
            (FindMainChoice(popup) as Button)?.OnSubmit();
        }
    }

    private static Control? FindMainChoice(IPopup popup) =>
        FindControls(popup.Node).Find(static control => control.Node.Get<PLButton>() is { IsMainChoice: true });

    private static int ReadStep()
    {
        if (Runtime.Input.WentDown(Key.Tab))
        {
            return Runtime.Input.ShiftIsHeld ? -1 : 1;
        }

        return Focus.Owner is InputField ? 0 : ReadStep(Key.Up, Key.Down) + ReadStep(Key.Left, Key.Right);
    }

    private static int ReadStep(Key back, Key on) =>
        (Runtime.Input.WentDown(on) ? 1 : 0) - (Runtime.Input.WentDown(back) ? 1 : 0);

    private static Control? FindNext(Node popup, int step)
    {
        var controls = FindControls(popup);
        var current = controls.IndexOf((Focus.Owner as Control)!);
        return controls.Count == 0 ? null
            : current < 0 ? controls[step > 0 ? 0 : ^1]
            : controls[(current + step + controls.Count) % controls.Count];
    }

    /// <summary>In the order in which one reads.</summary>
    private static List<Control> FindControls(Node popup) => popup.GetAllInChildren<Control>()
        .Where(static control => control.CanHaveFocus && !ServiceManager.GetService<TutorialService>().LeavesInTheDark(control))
        .OrderBy(control => control.Node.GetInAncestors<CardPages>()?.PageOf(control.Node))
        .ThenBy(control => -MathF.Round(popup.ToLocal(control.Node.Position).Y / RowHeight))
        .ThenBy(control => popup.ToLocal(control.Node.Position).X)
        .ToList();

    private void Mark(Control? control)
    {
        marked = control;
        ring?.Destroy();
        if (control != null)
        {
            var node = new UiNode("focus ring", control.Node).Stretch(-14);
            node.Add(new Image(Art.Find("interface/focus")));
            ring = node;
        }
    }
}
