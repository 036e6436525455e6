/*
 * Makes the tab of one step in the start popup. A click reports the step number to the popup,
 * which answers by calling ChangeButtonState on its tabs, so the tab itself doesn't keep track of
 * which one is selected.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>The tab of one step. The one that is selected can't be pressed.</summary>
public sealed class AnimalTreatmentStepButton
{
    private const float Height = 116;

    private readonly Button button;
    private readonly UiNode checkmark;

    public AnimalTreatmentStepButton(PopupSection row, int stepId, Action<int> clicked)
    {
        var selected = row.Looks.Button(ButtonColor.Honey);
        // The selected tab is the disabled one, so its disabled state borrows the sprite and text
        // look of the honey button instead of looking greyed out.
        var look = row.Looks.Button(ButtonColor.Teal) with { DisabledText = selected.Text, TextShare = 0.4f };
        button = (look with { Sprites = look.Sprites! with { Disabled = selected.Sprite } }).Build(row.Card, "step", new(200, Height), "");
        button.Node.Add(new LayoutElement { FlexibleWidth = 1, PreferredHeight = Height });
        button.Clicked += () =>
        {
            clicked(stepId);
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.SwitchTab, SoundBus.UI, volume: 0.5f);
        };
        checkmark = new UiNode("checkmark", button.Node) { Size = new(64) };
        checkmark.AnchorTo(1, 1).AnchoredPosition = new(-20, -14);
        checkmark.Add(new Image(Art.Find("interface/controls/check")));
    }

    public void Setup(string name, bool isFinished)
    {
        button.Caption!.Text = name;
        checkmark.Active = isFinished;
    }

    /// <summary>
    /// ChangePage passes false for the step that is shown and true for the others.
    /// </summary>
    public void ChangeButtonState(bool isEnabled) => button.Interactable = isEnabled;
}
