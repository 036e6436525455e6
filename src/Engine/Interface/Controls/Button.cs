namespace Vostrel.Engine.Interface;

public class Button : Control, IClickHandler, ISubmitHandler
{
    private const float SpringSeconds = 0.25f;
    private const float SpringStrength = 0.05f;

    private static readonly Property<Node, float> Pulse = new(n => n.Pulse, (n, value) => n.Pulse = value);

    private bool faceIsDown;
    private Tween spring;

    public event Action? Clicked;

    /// <summary>Carries text and icons, and gives way with them while the button is pressed.</summary>
    public UiNode? Face { get; init; }

    /// <summary>How far the face gives way. A button that does so springs back.</summary>
    public float PressDepth { get; init; }

    /// <summary>The text on it, if it was made with one.</summary>
    public Label? Caption { get; internal set; }

    public override void OnRelease(PointerEvent pointer)
    {
        if (State == ControlState.Pressed && PressDepth > 0)
        {
            SpringBack();
        }

        base.OnRelease(pointer);
    }

    public void OnClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary)
        {
            OnSubmit();
        }
    }

    public void OnSubmit()
    {
        if (CanHaveFocus && Node.GetInAncestors<IClickFilter>()?.Accepts(this) != false)
        {
            Click();
        }
    }

    /// <summary>What a tap does, whatever filters there are; nothing while the button is switched off.</summary>
    public void Click()
    {
        if (IsActive && Interactable)
        {
            OnClicked();
            Clicked?.Invoke();
        }
    }

    protected override void OnStateChanged(ControlState state, float fadeSeconds)
    {
        var isDown = state == ControlState.Pressed;
        if (Face != null && isDown != faceIsDown)
        {
            faceIsDown = isDown;
            Face.AnchoredPosition -= new Vector2(0, isDown ? PressDepth : -PressDepth);
        }
    }

    /// <summary>Comes before all who listen.</summary>
    protected virtual void OnClicked()
    {
    }

    private void SpringBack()
    {
        spring.Kill();
        spring = Tween.Punch(Node, Node, Pulse, SpringStrength, SpringSeconds, vibrato: 12)
            .IgnoreTimeScale()
            .AddKill(() => Node.Pulse = 1);
    }
}
