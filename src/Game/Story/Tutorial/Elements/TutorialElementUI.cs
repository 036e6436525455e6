/*
 * Asks TutorialService for the controls of one type and passes highlighting on to each of them.
 */
using System.Text.Json.Serialization;

namespace Pelorin.Tutorial.Element;

/// <summary>Points at a control.</summary>
public sealed class TutorialElementUI : TutorialElement
{
    private IReadOnlyList<HighlightableUIElement> controls = [];

    public TutorialElementUIType Type { get; set; }

    /// <summary>
    /// Open popups need no check here, because CanBeUsed already looks at them for each control.
    /// </summary>
    [JsonIgnore]
    public override bool IsWithinReach => !CmdListService.CutsceneIsRunning && controls.Any(static control => control.CanBeUsed);

    public override void AddHighlight()
    {
        foreach (var control in controls)
        {
            control.Highlight();
        }
    }

    public override void RemoveHighlight()
    {
        // A control that wasn't lifted has no spotlight, so removing it does nothing.
        foreach (var control in controls)
        {
            control.RemoveHighlight();
        }
    }

    public override void Forget()
    {
        base.Forget();
        controls = [];
    }

    protected override IReadOnlyList<Node> FindObjects()
    {
        // Kept beside the nodes, since highlighting needs the components themselves.
        controls = ServiceManager.GetService<TutorialService>().GetHighlightableUIElement(Type);
        return [.. controls.Select(control => control.Node)];
    }
}
