namespace Assets.Scripts.UI;

/// <summary>
/// A thing at the side of the clinic that stands for an offer or an event. Each feature has its own class beside its service,
/// and a line in <see cref="SideMenuService"/>. The constructor listens to the feature, and shows how things stand.
/// </summary>
public abstract class SideMenuBadge
{
    /// <summary>Of the picture, without what hangs below it.</summary>
    internal const float PictureSize = 150;

    /// <summary>Of a picture that lies on a plate, over whose edge it may reach a little.</summary>
    private const float SizeOnPlate = 126;

    private const float PictureHeight = 16;
    private const float PictureHeightAboveGauge = 30;

    private readonly Image plate;
    private readonly UiNode ribbon;
    private readonly Label text;
    private readonly UiNode gift;
    private readonly UiNode gauge;
    private readonly Image gaugeFill;
    private Func<TimeSpan>? remaining;
    private long shownSecond = -1;

    /// <param name="plate">The colour of what the picture lies on, from art/interface/plates. It sets the badge apart from the room behind it.</param>
    /// <param name="picture">None where the feature sets it later.</param>
    protected SideMenuBadge(string plate, Sprite? picture = null)
    {
        Node = new UiNode(GetType().Name) { Size = new(176, 186), Active = false };
        var face = new UiNode("face", Node).Stretch();
        this.plate = face.Place("plate", 0, PictureHeight, PictureSize, PictureSize).Add(new Image(Art.Find("interface/plates/" + plate)));
        Picture = face.Place("picture", 0, PictureHeight, SizeOnPlate, SizeOnPlate).Add(new Image(picture) { KeepsAspect = true });
        gauge = face.Place("gauge", 0, -40, 132, 24);
        gauge.Add(new Image(Art.Find("interface/controls/track")));
        gaugeFill = new UiNode("fill", gauge).Stretch().Add(new Image(Art.Find("interface/controls/fill-green")) { FillDirection = FillDirection.ToRight });
        ribbon = face.Place("ribbon", 0, -70, 164, 44);
        ribbon.Add(new Image(Art.Find("interface/labels/coral")));
        text = new UiNode("text", ribbon).Stretch(12, 2, 12, 0).Add(new Label
        {
            Style = new() { Size = 29, Outline = Looks.OutlineOf(ButtonColor.Coral) },
            SmallestSize = 18,
            Wraps = false,
        });
        gift = face.Place("gift", 62, 66, 58, 58);
        gift.Add(new Image(Art.Find("rewards/gift")) { KeepsAspect = true });
        var button = Node.Add(new Button { Face = face, PressDepth = 5, Colors = new() { Pressed = Color.FromHex("#DDD0C4") } });
        button.Clicked += Clicked;
        PLButton.AddTo(button, opensPopup: true);
        Text = "";
        HasGift = false;
        Progress = null;
    }

    internal event Action? ShownChanged;

    public UiNode Node { get; }

    /// <summary>Whether there is anything to stand for. At first there is not.</summary>
    public bool IsShown
    {
        get => Node.Active;
        set
        {
            Node.Active = value;
            ShownChanged?.Invoke();
        }
    }

    /// <summary>The thing itself.</summary>
    protected Image Picture { get; }

    /// <summary>Pictures that are round themselves need none, and are as large.</summary>
    protected bool HasPlate
    {
        set
        {
            plate.Enabled = value;
            ((UiNode)Picture.Node).Size = new(value ? SizeOnPlate : PictureSize);
        }
    }

    /// <summary>On the ribbon below the thing, which is not there without a text.</summary>
    protected string Text
    {
        set
        {
            shownSecond = -1;
            text.Text = value;
            ribbon.Active = value.Length > 0;
        }
    }

    /// <summary>There is something to fetch, or to be earned.</summary>
    protected bool HasGift
    {
        set => gift.Active = value;
    }

    /// <summary>From 0 to 1, on a gauge. None hides that.</summary>
    protected float? Progress
    {
        get => gauge.Active ? gaugeFill.FillAmount : null;
        set
        {
            gauge.Active = value != null;
            ((UiNode)Picture.Node).AnchoredPosition = new(0, gauge.Active ? PictureHeightAboveGauge : PictureHeight);
            gaugeFill.FillAmount = value ?? 0;
        }
    }

    protected Tween FillGaugeTo(float progress, float seconds) => gaugeFill.FillTo(progress, seconds);

    /// <summary>The player leaves the clinic: takes back what the constructor has asked of services that stay.</summary>
    protected internal virtual void StopListening()
    {
    }

    protected abstract void Clicked();

    /// <summary>Writes on the ribbon from now on how much time is left. For events that count it by themselves there is <see cref="ShowTime"/>.</summary>
    protected void CountDown(Func<TimeSpan> remainingTime) => remaining = remainingTime;

    /// <summary>Days and hours, such as "2d5h", or hours, minutes and seconds. Costs nothing as long as the second is the same.</summary>
    protected void ShowTime(TimeSpan remainingTime)
    {
        var second = (long)remainingTime.TotalSeconds;
        if (second != shownSecond)
        {
            Text = remainingTime.GetTimerTextFormated();
            shownSecond = second;
        }
    }

    internal void CountDown()
    {
        if (remaining != null && IsShown)
        {
            ShowTime(remaining());
        }
    }
}
