namespace Vostrel.Engine.Interface;

/// <summary>A button that stays on or off.</summary>
public class Toggle : Button
{
    private bool isOn;

    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn != value)
            {
                SetSilently(value);
                Changed?.Invoke(value);
            }
        }
    }

    /// <summary>Shown only while it is on.</summary>
    public Node? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    /// <summary>Changes it without telling anybody.</summary>
    public void SetSilently(bool value)
    {
        isOn = value;
        ShowMark();
    }

    protected override void OnClicked() => IsOn = !IsOn;

    private void ShowMark() => Mark?.Active = isOn;
}
