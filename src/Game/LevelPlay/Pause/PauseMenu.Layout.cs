/*
 * Builds the pause button in the footer and the panel that unfolds beside it, with switches for
 * music and sound and the way home. Build places everything, connects the clicks and returns the
 * menu. LayOut then sets the panel's width by whether home is offered, and ShowSwitches draws the
 * icons from the saved settings. Until LayOut has run, the panel has no width.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class PauseMenu
{
    private const float PauseX = 92;
    private const float MiddleY = 198;
    private const float PauseSize = 118;
    private const float ButtonSize = 112;
    private const float Gap = 16;

    /// <summary>The panel comes out from behind the pause button, beside the number of the level.</summary>
    private const float PanelX = PauseX + 28;

    /// <summary>From the panel's left edge to that of its first button.</summary>
    private const float FirstButton = PauseX + PauseSize / 2 + Gap - PanelX;

    private UiNode holder = null!;
    private Button pauseButton = null!;
    private Button homeButton = null!;
    private Image musicIcon = null!;
    private Image soundIcon = null!;

    public static PauseMenu Build(UiNode footer)
    {
        var holder = LevelLook.Place(footer, "options", PanelX, MiddleY, 0, 196);
        // Scaling starts from the left edge, the side of the pause button.
        holder.Pivot = new(0, 0.5f);
        holder.LocalScale = Vector2.Zero;
        holder.Active = false;
        holder.Add(new Image(Art.Find("interface/panels/bar"))).CatchesTaps = true;
        var music = BuildOption(holder, "music", ButtonColor.Teal, 0);
        var sound = BuildOption(holder, "sound", ButtonColor.Teal, 1);
        var home = BuildOption(holder, "home", ButtonColor.Coral, 2);
        var pause = BuildButton(footer, "pause", ButtonColor.Honey, PauseX, MiddleY, PauseSize);
        // Sits on the pause button and not on the holder, which is inactive while the menu is
        // closed.
        var menu = pause.Node.Add(new PauseMenu
        {
            holder = holder,
            pauseButton = pause,
            homeButton = home,
            musicIcon = IconOf(music),
            soundIcon = IconOf(sound),
        });
        pause.Clicked += menu.Toggle;
        home.Clicked += menu.OnHomeButtonPressed;
        music.Clicked += menu.ToggleBGM;
        sound.Clicked += menu.ToggleSFX;
        return menu;
    }

    /// <summary>The way out stands last, so that a player who may not leave yet finds no gap.</summary>
    private void LayOut(bool withHome)
    {
        homeButton.Node.Active = withHome;
        var options = withHome ? 3 : 2;
        // That is 451 with home and 323 without, which leaves 36 to the right of the last button
        // either way.
        holder.Size = holder.Size with { X = FirstButton + options * (ButtonSize + Gap) + 20 };
    }

    /// <summary>
    /// Centres fall at 103, 231 and 359. The holder must already have its height, since half of it
    /// becomes y.
    /// </summary>
    private static Button BuildOption(UiNode holder, string icon, ButtonColor color, int index) =>
        BuildButton(holder, icon, color, FirstButton + index * (ButtonSize + Gap) + ButtonSize / 2, holder.Size.Y / 2, ButtonSize);

    private static Button BuildButton(UiNode parent, string icon, ButtonColor color, float x, float y, float size)
    {
        var place = LevelLook.Place(parent, icon, x, y, size, size);
        var button = new Looks(Runtime.Platform.Assets).RoundButton(color).Build(place, "button", new(size));
        ((UiNode)button.Node).Stretch();
        Icon.AddTo(button.Face, icon, inset: 8);
        PLButton.AddTo(button);
        return button;
    }

    /// <summary>
    /// Relies on Icon.AddTo having put a child named icon on the face.
    /// </summary>
    private static Image IconOf(Button button) => button.Face!.FindChild("icon")!.Get<Image>()!;

    private void ShowSwitches()
    {
        musicIcon.Sprite = Art.Find(Account.GetSettingsBGMActive() ? "interface/icons/music" : "interface/icons/music-off");
        soundIcon.Sprite = Art.Find(Account.GetSettingsSFXActive() ? "interface/icons/sound" : "interface/icons/sound-off");
    }
}
