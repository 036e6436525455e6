namespace Vostrel.Engine.Interface;

/// <summary>One line that the player writes. It is edited while it has the focus.</summary>
public class InputField : Control, IKeystrokeHandler, ILateUpdating
{
    private const float BlinkSeconds = 0.5f;

    private readonly Draft draft = new();
    private double lastChange;
    private bool isUntouched;
    private float restingPlace;

    /// <summary>With every letter, and when the text is set from code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter or Escape, or went elsewhere.</summary>
    public event Action<string>? EditingEnded;

    /// <summary>Shows the text; it slides within its parent when that is too narrow.</summary>
    public required Label Label { get; init; }

    /// <summary>Seen only while nothing is written.</summary>
    public Drawable? Placeholder { get; init; }

    /// <summary>Stands before the letter that is written next, on a child of the label's node.</summary>
    public Drawable? Caret { get; init; }

    public bool DigitsOnly { get; set; }

    /// <summary>What is written first takes the place of all that stood there.</summary>
    public bool BeginsAnew { get; set; }

    public int MaximumLength { get; set; } = int.MaxValue;

    private UiNode Sheet => (UiNode)Label.Node;

    public string Text
    {
        get => draft.Text;
        set
        {
            if (value != draft.Text)
            {
                SetSilently(value);
                Changed?.Invoke(draft.Text);
            }
        }
    }

    /// <summary>Changes it without telling anybody.</summary>
    public void SetSilently(string text)
    {
        draft.Set(text);
        ShowText();
    }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        draft.MoveToLetter(Label.CaretNear(pointer.WorldPosition));
        ShowText();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        isUntouched = BeginsAnew;
        Runtime.Input.WantsText = true;
        ShowText();
    }

    public override void OnBlur()
    {
        base.OnBlur();
        Runtime.Input.WantsText = false;
        SlideTo(0);
        EditingEnded?.Invoke(draft.Text);
    }

    public void OnKeystroke(Keystroke keystroke)
    {
        var (before, caret) = (draft.Text, draft.Caret);
        switch (keystroke.Key)
        {
            case Key.None:
                Write(keystroke.Text);
                break;
            case Key.Backspace:
                draft.DeleteBefore();
                break;
            case Key.Delete:
                draft.DeleteAfter();
                break;
            case Key.Left:
                draft.MoveBack();
                break;
            case Key.Right:
                draft.MoveOn();
                break;
            case Key.Home:
                draft.MoveToStart();
                break;
            case Key.End:
                draft.MoveToEnd();
                break;
            case Key.Enter or Key.Escape:
                Runtime.Focus.Set(null);
                break;
        }

        isUntouched &= draft.Caret == caret;
        ShowText();
        if (draft.Text != before)
        {
            Changed?.Invoke(draft.Text);
        }
    }

    public void LateUpdate()
    {
        Caret?.Alpha = HasFocus && (Clock.RealNow - lastChange) % (2 * BlinkSeconds) < BlinkSeconds ? 1 : 0;

        if (HasFocus)
        {
            PlaceCaret();
        }
    }

    protected internal override void Activated()
    {
        base.Activated();
        Label.HasTags = false;
        Label.Wraps = false;
        restingPlace = Sheet.AnchoredPosition.X;
        ShowText();
    }

    private void Write(string text)
    {
        var written = string.Concat(text.Where(letter => DigitsOnly ? char.IsAsciiDigit(letter) : !char.IsControl(letter)));
        if (isUntouched && written.Length > 0)
        {
            draft.Set("");
            isUntouched = false;
        }

        var room = MaximumLength - draft.Text.Length;
        draft.Insert(written.Length <= room ? written : written[..Math.Max(0, room)]);
    }

    private void ShowText()
    {
        Label.Text = draft.Text;
        Placeholder?.Enabled = draft.Text.Length == 0;

        lastChange = Clock.RealNow;
    }

    /// <summary>Slides a text that is too long, so that the caret stays in sight and no room is wasted.</summary>
    private void PlaceCaret()
    {
        var area = Sheet.Rectangle;
        var caret = Label.CaretBefore(draft.CaretLetter);
        var start = Math.Min(area.Min.X, Label.CaretBefore(0).X);
        var end = Math.Max(area.Max.X, Label.CaretBefore(int.MaxValue).X);
        var slide = Math.Clamp(Sheet.AnchoredPosition.X - restingPlace, area.Max.X - end, area.Min.X - start);
        SlideTo(Math.Clamp(slide, area.Min.X - caret.X, area.Max.X - caret.X));
        Caret?.Node.LocalPosition = caret;
    }

    private void SlideTo(float distance) =>
        Sheet.AnchoredPosition = Sheet.AnchoredPosition with { X = restingPlace + distance };
}
