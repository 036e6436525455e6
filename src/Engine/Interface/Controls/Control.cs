namespace Vostrel.Engine.Interface;

/// <summary>
/// Something that the player operates. It shows its state with a tint, with other sprites, or not at all, as
/// <see cref="Colors"/> and <see cref="Sprites"/> are set.
/// </summary>
public abstract class Control : Component, IPressHandler, IHoverHandler, IFocusable
{
    /// <summary>What its tints are found by: other tweens of the node are none of its business.</summary>
    private readonly object tinting = new();

    private bool isHovered;
    private bool isPressed;

    /// <summary>Each change of the state, with the seconds in which the look should follow.</summary>
    public event Action<ControlState, float>? StateChanged;

    public ControlState State { get; private set; }

    public bool Interactable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshState();
            }
        }
    } = true;

    /// <summary>What catches the taps and shows the state; the first drawable of the node where none is set.</summary>
    public Drawable? Graphic
    {
        get;
        set
        {
            field = value;
            if (IsActive)
            {
                ShowState(0);
            }
        }
    }

    public StateColors? Colors
    {
        get;
        set
        {
            field = value;
            if (IsActive)
            {
                ShowState(0);
            }
        }
    }

    /// <summary>The tint colours everything on the node and below, not only the graphic.</summary>
    public bool TintsAll { get; init; }

    public StateSprites? Sprites
    {
        get;
        set
        {
            field = value;
            if (IsActive)
            {
                ShowState(0);
            }
        }
    }

    public bool HasFocus => Runtime.Focus.Owner == this;

    public bool CanHaveFocus => IsActive && Interactable;

    public virtual void OnPress(PointerEvent pointer)
    {
        isPressed = pointer.Button == Input.PointerButton.Primary;
        RefreshState();
    }

    public virtual void OnRelease(PointerEvent pointer)
    {
        isPressed = false;
        RefreshState();
    }

    public void OnEnter(PointerEvent pointer)
    {
        isHovered = true;
        RefreshState();
    }

    public void OnExit(PointerEvent pointer)
    {
        isHovered = false;
        RefreshState();
    }

    public virtual void OnFocus() => RefreshState();

    public virtual void OnBlur() => RefreshState();

    protected internal override void Activated()
    {
        State = FindState();
        ShowState(0);
    }

    protected internal override void Started()
    {
        Graphic ??= Node.Get<Drawable>() ?? Node.Add<TapZone>();
        Graphic.CatchesTaps = true;
    }

    protected internal override void Deactivated() => isHovered = isPressed = false;

    protected virtual void OnStateChanged(ControlState state, float fadeSeconds)
    {
    }

    private ControlState FindState() =>
        !Interactable ? ControlState.Disabled
        : isPressed && isHovered ? ControlState.Pressed
        : HasFocus ? ControlState.Selected
        : isHovered ? ControlState.Highlighted
        : ControlState.Normal;

    private void RefreshState()
    {
        var next = FindState();
        if (IsActive && next != State)
        {
            State = next;
            ShowState(Colors?.FadeSeconds ?? 0);
        }
    }

    private void ShowState(float fadeSeconds)
    {
        var graphic = Graphic ?? Node.Get<Drawable>();
        if (graphic is Picture picture)
        {
            picture.StateSprite = Sprites?[State];
        }

        if (Colors != null && graphic != null)
        {
            Runtime.Tweens.KillAll(tinting);
            if (TintsAll)
            {
                foreach (var drawable in Node.GetAllInChildren<Drawable>(includeInactive: true))
                {
                    Tint(drawable, Colors[State], fadeSeconds);
                }
            }
            else
            {
                Tint(graphic, Colors[State], fadeSeconds);
            }
        }

        OnStateChanged(State, fadeSeconds);
        StateChanged?.Invoke(State, fadeSeconds);
    }

    private void Tint(Drawable drawable, Color color, float fadeSeconds)
    {
        if (fadeSeconds > 0)
        {
            drawable.TintTo(color, fadeSeconds).IgnoreTimeScale().SetTag(tinting);
        }
        else
        {
            drawable.Tint = color;
        }
    }
}
