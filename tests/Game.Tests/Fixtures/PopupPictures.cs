/*
 * Checks the popups on screen at several window sizes and keeps a picture of each. Take resizes
 * the screen, steps the host once, saves the PNG and then asserts that FindFaults reports nothing.
 * The faults come from the labels under the popup root and from the controls of the current popup.
 */
namespace Pelorin.Tests.Ui;

/// <summary>Draws the open popups in a tall, a wide and a small window into artifacts/popups.</summary>
internal static class PopupPictures
{
    private static readonly (int Width, int Height)[] Windows = [(1080, 1920), (1920, 1080), (700, 700)];

    /// <summary>In the repository, wherever the tests run.</summary>
    private static string Folder
    {
        // Climbs from the folder of the test program until one holds Pelorin.slnx, or up to the
        // root of the drive if none does.
        get
        {
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            while (folder.Parent != null && !File.Exists(Path.Combine(folder.FullName, "Pelorin.slnx")))
            {
                folder = folder.Parent;
            }

            return folder.CreateSubdirectory("artifacts/popups").FullName;
        }
    }

    /// <summary>Fails where a text is missing or reaches over the surface that it is written on, and where a control can't be tapped.</summary>
    public static void Take(HeadlessHost host, string name)
    {
        foreach (var (width, height) in Windows)
        {
            host.Runtime.Screen.Resize(width, height);
            host.Step();
            // Saved before the check, so that the picture of a faulty popup is there to look at
            // when the assertion fails.
            host.SavePng(Path.Combine(Folder, $"{name}-{width}x{height}.png"));
            Assert.Empty(FindFaults(host.Runtime).Select(fault => $"{name} at {width} x {height}: {fault}"));
        }

        // Later steps of the same test go on in the 1080 by 1920 window.
        host.Runtime.Screen.Resize(1080, 1920);
        host.Step();
    }

    private static IEnumerable<string> FindFaults(Runtime runtime)
    {
        var module = ServiceManager.GetService<PLPopupService>().GetModule();
        var texts = module.PopupRoot.GetAllInChildren<Label>();
        var unwritten = texts.Where(label => label.Text.Contains("> missing!")).Select(label => label.Text);
        var tooLong = texts.Where(HasNoRoom).Select(label => $"\"{label.Text}\" has no room");
        // Without a current popup there are no controls to check. Those inside a clip area are
        // left out, since they may be scrolled out of sight.
        var controls = (module.CurrentPopup?.Node.GetAllInChildren<Control>() ?? [])
            .Where(control => control.CanHaveFocus && !IsScrolled(control) && !CanBeTapped(control, runtime))
            .Select(control => $"{control.Node.Name} can't be tapped");
        return unwritten.Concat(tooLong).Concat(controls);
    }

    private static bool CanBeTapped(Control control, Runtime runtime)
    {
        // Asks what lies on top at the place where a tap on the control would land; a different
        // control, or nothing, means that it is covered or out of reach.
        var hit = runtime.Picker.FindTop(HeadlessHost.PlaceOf(control));
        return hit?.Node.GetInAncestors<Control>() == control;
    }

    private static bool IsScrolled(Component component) => component.Node.GetInAncestors<ClipArea>() != null;

    /// <summary>The name of a folder may be longer than any line.</summary>
    private static bool HasNoRoom(Label label) =>
        label.Text.Length > 0 && !label.Text.Contains(Path.GetTempPath()) && (label.Overflows || LeavesItsSurface(label));

    private static bool LeavesItsSurface(Label label)
    {
        // The search starts at the label's parent, so an image on the label's own node doesn't
        // count as its surface. A label without any such image passes.
        var surface = label.Node.Parent?.GetInAncestors<Image>()?.Node as UiNode;
        return surface != null && !IsScrolled(label) && !Contains(surface.WorldBounds, ((UiNode)label.Node).WorldBounds);
    }

    private static bool Contains(Rectangle outer, Rectangle inner)
    {
        // Allows for rounding: an edge 0.005 outside still counts as inside, one 0.02 outside
        // doesn't.
        const float tolerance = 0.01f;
        return inner.Min.X > outer.Min.X - tolerance && inner.Min.Y > outer.Min.Y - tolerance
            && inner.Max.X < outer.Max.X + tolerance && inner.Max.Y < outer.Max.Y + tolerance;
    }
}
