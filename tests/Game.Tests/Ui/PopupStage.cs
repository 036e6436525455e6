/*
 * Starts the game, skips its intro and waits until the wanted scene has faded in, so that a test
 * can open popups at once. Tests then open them through Popups, work them with Click, Touch or
 * Strike, and call Look to save pictures and check the texts. Time passes only when the game or
 * its host is stepped, so each action here steps the frames it needs.
 */
using System.Numerics;
using Pelorin.Manager;
using Pelorin.Manager.Popup;
using Pelorin.Tests.Framework;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Input;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;
using Vostrel.Services;

namespace Pelorin.Tests.Ui;

/// <summary>
/// The started game in the clinic, for popups to be opened, used and looked at:
/// <c>stage.Popups.OpenPopup&lt;SettingsPopup&gt;(); stage.Look("settings");</c>
/// </summary>
internal sealed class PopupStage
{
    private static readonly (int Width, int Height)[] Windows = [(1080, 1920), (1920, 1080), (700, 700)];

    public PopupStage(string scene = SceneNames.Environment)
    {
        var isShown = false;
        // The loading service is asked for only once the loading scene is there, because && stops
        // at the first false.
        Game.StepUntil(() => Game.SceneName == SceneNames.Loading && StartedGame.Get<LoadingService>().EveryThingInitialized);
        SkipIntro();
        // The handler stays attached, so the same flag serves the second scene change as well.
        StartedGame.Get<PelorinSceneService>().OnSceneChangeFadeInComplete += () => isShown = true;
        Game.StepUntil(() => isShown);
        if (Game.SceneName != scene)
        {
            // Without this reset the wait below would end at once, on the fade of the scene
            // before.
            isShown = false;
            StartedGame.Get<PelorinSceneService>().ChangeScene(scene);
            Game.StepUntil(() => isShown);
        }
    }

    public StartedGame Game { get; } = new();

    public PLPopupService Popups => StartedGame.Get<PLPopupService>();

    /// <summary>
    /// Lets what was opened come to rest, draws it in a tall, a wide and a small window into artifacts/popups, and fails
    /// where a text reaches over the surface that it is written on.
    /// </summary>
    public void Look(string name)
    {
        Game.StepSeconds(1);
        foreach (var (width, height) in Windows)
        {
            // The step after resizing lets the layout follow the new size before it is drawn and
            // measured.
            Game.Runtime.Screen.Resize(width, height);
            Game.Host.Step();
            // The picture is saved before the check, so a failing text can be looked at. The first
            // failure ends the loop, and the remaining sizes aren't drawn.
            Game.Host.SavePng(Path.Combine(PictureFolder, $"{name}-{width}x{height}.png"));
            Assert.Empty(FindOverflowingTexts().Select(label => $"{name} at {width} x {height}: \"{label.Text}\""));
        }

        // Later clicks and looks start from the tall window again.
        Game.Runtime.Screen.Resize(1080, 1920);
        Game.Host.Step();
    }

    public void Click(Component control) => Game.Host.Tap(Place(control));

    public void Touch(Component control)
    {
        // Worked out once, so the finger lifts where it went down even if the control moves when
        // pressed. Down and up fall into separate frames.
        var place = Place(control);
        Game.Runtime.Input.Queue.PutFingerDown(1, place);
        Game.Host.Step();
        Game.Runtime.Input.Queue.LiftFinger(1, place);
        Game.Host.Step(2);
    }

    public void Strike(Key key) => Game.Host.Strike(key);

    /// <summary>Neither the intro nor the first cutscene gets in the way.</summary>
    private static void SkipIntro()
    {
        var account = StartedGame.Get<PlayerAccountService>();
        account.SetFirstVideoPlayed(true);
        account.SetFinishedCutscenes([0]);
        account.SetAvailableCutscenes([1]);
        StartedGame.Get<IntroService>().SetCover(false);
        StartedGame.Get<IntroService>().SetAspectRatioBackground(false);
    }

    /// <summary>In the repository, wherever the tests run.</summary>
    private static string PictureFolder
    {
        get
        {
            // Climbs from the folder of the test binaries to the one that holds the solution file.
            // If none does, it ends at the root of the drive.
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            while (folder.Parent != null && !File.Exists(Path.Combine(folder.FullName, "Pelorin.slnx")))
            {
                folder = folder.Parent;
            }

            return folder.CreateSubdirectory("artifacts/popups").FullName;
        }
    }

    private static Vector2 Place(Component control)
    {
        // The control must sit on a UiNode below a Canvas, or this throws.
        var node = (UiNode)control.Node;
        return node.GetInAncestors<Canvas>()!.View.ToScreen(node.WorldBounds.Center);
    }

    private List<Label> FindOverflowingTexts() =>
        Popups.Node.GetAllInChildren<Label>().FindAll(label => label.Text.Length > 0 && (label.Overflows || LeavesItsSurface(label)));

    private static bool LeavesItsSurface(Label label)
    {
        // The search starts at the parent, so an image on the label's own node doesn't count as
        // its surface. Labels without a surface, or inside a clip area, where text may scroll out
        // of sight, pass.
        var surface = label.Node.Parent?.GetInAncestors<Image>()?.Node as UiNode;
        var isScrolled = label.Node.GetInAncestors<ClipArea>() != null;
        var text = ((UiNode)label.Node).WorldBounds;
        return surface != null && !isScrolled && !Contains(surface.WorldBounds, text);
    }

    private static bool Contains(Rectangle outer, Rectangle inner)
    {
        // Forgives rounding: a text 0.005 units over the edge passes, one 0.02 over doesn't.
        const float tolerance = 0.01f;
        return inner.Min.X > outer.Min.X - tolerance && inner.Min.Y > outer.Min.Y - tolerance
            && inner.Max.X < outer.Max.X + tolerance && inner.Max.Y < outer.Max.Y + tolerance;
    }
}
