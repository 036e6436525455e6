namespace Pelorin.Manager.Popup.Validation;

/// <summary>The scenes in which a popup may open; without it, all.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PopupSceneFilterAttribute(SceneType type) : Attribute
{
    public SceneType Type => type;
}
