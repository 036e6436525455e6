namespace Pelorin.PelorinEditor;

/// <summary>Players never see it. Whoever tries a level out has an <see cref="OpenLevelEditorButton"/>.</summary>
public sealed class EditorReturnDebugButton : Component
{
    protected override void Started() => Node.Active = false;
}
