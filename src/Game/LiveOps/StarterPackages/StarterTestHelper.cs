/*
 * Puts a small tile over the scenes that shows the time left on the current starter package. Build
 * makes the canvas, the tile and the helper, and hands the helper its tile and label before adding
 * it to the canvas. From then on the events of StarterPackagesService drive it: each tick may show
 * the tile and renews the text, and the end of an offer hides it.
 */
namespace Pelorin.CheatTool;

/// <summary>Shows developers in all scenes how long the current starter package still stands.</summary>
public sealed class StarterTestHelper : Component
{
    private UiNode timerImage = null!;
    private Label timeText = null!;

    private static StarterPackagesService Packages => ServiceManager.GetService<StarterPackagesService>();

    public static void Build(Node parent)
    {
        var canvas = new UiNode("starter package", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.Popups, Order = int.MaxValue - 1 });
        var helper = new StarterTestHelper();
        var tile = Tile.Build(canvas, "starter package", new(84, 6), new(150, 72), picture: null, helper.Offer);
        helper.timerImage = (UiNode)tile.Node;
        helper.timeText = new UiNode("time", tile.Node).Stretch(6).Add(new Label { Style = new() { Size = 28, Outline = Looks.OnCream }, Wraps = false });
        canvas.Add(helper);
    }

    protected override void Started()
    {
        // Both handlers come off again in Destroyed; the tile stays hidden until a tick shows it.
        Packages.OnStarterPackageTickAction += ShowTime;
        Packages.OnOfferEnded += Hide;
        Hide();
    }

    protected override void Destroyed()
    {
        if (ServiceManager.HasService<StarterPackagesService>())
        {
            Packages.OnStarterPackageTickAction -= ShowTime;
            Packages.OnOfferEnded -= Hide;
        }
    }

    private void Offer() => Packages.CheckAndHandleStarterPackage(forceShow: false);

    private void ShowTime(int seconds)
    {
        timerImage.Active = Packages.CanShowCurrentAvailableStarterPackageInTimer();
        // 3725 seconds read 01:02:05.
        timeText.Text = $@"{TimeSpan.FromSeconds(seconds):hh\:mm\:ss}";
    }

    private void Hide() => timerImage.Active = false;
}
