namespace Vostrel.Engine;

/// <summary>A scene on its way. It stops at nine tenths until it is allowed to take the place of the old one.</summary>
public sealed class SceneLoad(string sceneName) : IPending
{
    /// <summary>Where the progress stops until the scene may take its place.</summary>
    public const float ReadyProgress = 0.9f;

    public string SceneName => sceneName;

    public float Progress { get; internal set; }

    public bool ActivationAllowed { get; set; } = true;

    public bool IsFinished { get; internal set; }

    internal bool IsReady => Progress >= ReadyProgress;
}
