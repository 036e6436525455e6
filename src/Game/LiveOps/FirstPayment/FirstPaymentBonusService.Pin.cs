/*
 * Keeps one floating pin over the parrot's waypoint and switches it between two pictures: the
 * advertisement for those without the parrot, the present for those who can fetch one. BuildPin
 * runs once from OnAllRegistered and must come before ShowPin or HidePin, since the fields are
 * null until then. After that the pin is never rebuilt, only given a picture, moved and turned on
 * or off as waypoints, purchases, cutscenes and claims demand. A tap on it goes to OnPinClicked,
 * which claims the present or opens the popup.
 */
namespace Assets.Scripts.Manager;

/// <summary>The pin over the parrot's place: it shows the parrot to those who haven't got it, and a present once one is there.</summary>
public sealed partial class FirstPaymentBonusService
{
    private const int ParrotsWaypoint = 999;
    private const string Advertisement = "presents/parrot-head";
    private const string Present = "rewards/gift";

    private static readonly Vector2 AboveTheParrot = new(0, 1.9f);

    private UiNode pin = null!;
    private Image pinIconImage = null!;
    private OverworldTrackedUIService.TrackHandle? pinTrackHandle;

    private static PathService Paths => ServiceManager.GetService<PathService>();

    private static OverworldTrackedUIService TrackedUI => ServiceManager.GetService<OverworldTrackedUIService>();

    /// <summary>
    /// Looked up anew on each call and may be null; the callers then skip the glitter but still
    /// change the pin.
    /// </summary>
    private static CharacterParticles? Sparkle =>
        ServiceManager.GetService<CharacterService>().GetCharacterParticlesForCharacter(GetCharacterId());

    /// <summary>A present can be fetched: the parrot glitters, and the pin shows it.</summary>
    public void StartFirstPaymentCharacterSparkle()
    {
        Sparkle?.PlayParticle(CharacterParticleType.CharacterSparkle);
        ShowPin(Present);
    }

    public void StopFirstPaymentCharacterSparkle()
    {
        Sparkle?.StopParticle(CharacterParticleType.CharacterSparkle);
        HidePin();
    }

    /// <summary>Who has bought something in the middle of a cutscene hears of the present when it is over.</summary>
    private void AnnouncePresent()
    {
        if (!Cutscenes.ListRunning && FirstPaymentCanBeFetched())
        {
            StartFirstPaymentCharacterSparkle();
        }
    }

    private void BuildPin()
    {
        pin = new UiNode("parrot's pin", TrackedUI.Canvas) { Size = Vector2.Zero, Active = false };
        // With its pivot in the middle of the lower edge, the face stands on the tracked point
        // instead of covering it.
        var face = new UiNode("face", pin) { Pivot = new(0.5f, 0) };
        var balloon = face.Add(new Image(Art.Find("interface/task-pin")));
        balloon.TakeNaturalSize();
        pinIconImage = new UiNode("icon", face) { Size = new(96) }.Add(new Image { KeepsAspect = true });
        ((UiNode)pinIconImage.Node).AnchorTo(0.5f, 0.6f).AnchoredPosition = Vector2.Zero;
        var button = face.Add(new Button { Graphic = balloon });
        button.Clicked += OnPinClicked;
        PLButton.AddTo(button, opensPopup: true);
        // The clip moves the face from 0 to 12 at 0.8 seconds and back to 0 at 1.6, so the loop
        // joins without a jump. It moves the face and not the pin, whose place belongs to the
        // tracking.
        face.Add<AnimationMachine>().AddState(
            "floating", new Clip(1.6f).Loop().OffsetY(face, (0, 0), (0.8f, 12, Ease.InOutSine), (1.6f, 0, Ease.InOutSine)));
        pinTrackHandle = TrackedUI.Register(pin);
        Paths.EventWaypointsChanged += OnWaypointsChanged;
    }

    /// <summary>Only one room has the parrot's place.</summary>
    private void OnWaypointsChanged()
    {
        // In a room without the waypoint the handler stays subscribed and waits for the next
        // change. Once the waypoint is found it unsubscribes, so the advertisement is tried from
        // here only once; if the story isn't far enough by then, CMDListEnded shows it later.
        if (Paths.GetWaypointById(ParrotsWaypoint) == null)
        {
            return;
        }

        Paths.EventWaypointsChanged -= OnWaypointsChanged;
        if (!FirstPaymentBonusValid() && IsUnlocked())
        {
            ShowPin(Advertisement);
        }
    }

    private void ShowPin(string picture)
    {
        // Without the waypoint nothing changes, not even the picture.
        if (Paths.GetWaypointById(ParrotsWaypoint) is { } place)
        {
            pinIconImage.Sprite = Art.Find(picture);
            // The present hangs 1.9 higher than the advertisement: for a waypoint at (3, 2) the
            // advertisement is at (3, 2) and the present at (3, 3.9).
            pinTrackHandle!.WorldPosition = place.Position + (picture == Present ? AboveTheParrot : Vector2.Zero);
            pin.Active = true;
            TrackedUI.OnCameraMoved();
        }
    }

    private void HidePin() => pin.Active = false;
}
