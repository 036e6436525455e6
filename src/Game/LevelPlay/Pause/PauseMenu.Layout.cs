using Vostrel.Engine.Interface;

namespace Pelorin.BubbleMinigame;

public sealed partial class PauseMenu
{
    private const float ShownX = 92;
    private const float HiddenX = -120;
    private const float ButtonSize = 118;

    private UiNode holder = null!;
    private Button pauseButton = null!;
    private Button homeButton = null!;
    private Image musicIcon = null!;
    private Image soundIcon = null!;

    public static PauseMenu Build(UiNode footer)
    {
        var holder = LevelLook.Place(footer, "options", HiddenX, -96, 160, 450);
        holder.Active = false;
        holder.Add(new Image(Art.Find("interface/panels/bar"))).CatchesTaps = true;
        var home = BuildButton(holder, "home", ButtonColor.Coral, 80, 88);
        var music = BuildButton(holder, "music", ButtonColor.Teal, 80, 222);
        var sound = BuildButton(holder, "sound", ButtonColor.Teal, 80, 356);
        var pause = BuildButton(footer, "pause", ButtonColor.Honey, ShownX, 198);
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

    private static Button BuildButton(UiNode parent, string icon, ButtonColor color, float x, float y)
    {
        var place = LevelLook.Place(parent, icon, x, y, ButtonSize, ButtonSize);
        var button = new Looks(Runtime.Platform.Assets).RoundButton(color).Build(place, "button", new(ButtonSize));
        ((UiNode)button.Node).Stretch();
        Icon.AddTo(button.Face, icon, inset: 8);
        PLButton.AddTo(button);
        return button;
    }

    private static Image IconOf(Button button) => button.Face!.FindChild("icon")!.Get<Image>()!;

    private void ShowSwitches()
    {
        musicIcon.Sprite = Art.Find(Account.GetSettingsBGMActive() ? "interface/icons/music" : "interface/icons/music-off");
        soundIcon.Sprite = Art.Find(Account.GetSettingsSFXActive() ? "interface/icons/sound" : "interface/icons/sound-off");
    }
}
