namespace Pelorin.LevelEditor;

/// <summary>A part of the editor that shows something of the level, and lets it be changed.</summary>
public abstract class EditorPanel : Component, IService
{
    protected static LevelConfigDataService Editor => ServiceManager.GetService<LevelConfigDataService>();

    protected UiNode Sheet => (UiNode)Node;

    public virtual void OnAllRegistered()
    {
        Build();
        Editor.LevelChanged += ShowLevel;
    }

    /// <summary>The others are gone from now on.</summary>
    public void OnUnRegister() => Enabled = false;

    protected abstract void Build();

    protected abstract void Show(EditedLevel level);

    private void ShowLevel() => Show(Editor.Level);
}
