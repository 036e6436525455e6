namespace Vostrel.Engine;

/// <summary>Scenes that stand beside the active one, for games whose places flow into each other.</summary>
public sealed partial class SceneDirectory
{
    private readonly List<Scene> beside = [];
    private readonly List<SceneLoad> loadingBeside = [];

    /// <summary>All that are there, the active one first. What is kept for good is no part of them.</summary>
    public IReadOnlyList<Scene> Standing => [Active, .. beside];

    /// <summary>Builds a scene between two frames and leaves all others as they are.</summary>
    public SceneLoad LoadBeside(string name)
    {
        if (!builders.ContainsKey(name))
        {
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        }

        var load = new SceneLoad(name);
        loadingBeside.Add(load);
        return load;
    }

    /// <summary>From now on new roots go there.</summary>
    public void Activate(string name)
    {
        if (beside.Find(scene => scene.Name == name) is { } chosen)
        {
            beside.Remove(chosen);
            if (Active.IsLoaded)
            {
                beside.Add(Active);
            }

            Active = Receiving = chosen;
        }
    }

    /// <summary>An active one leaves its place empty until another is activated.</summary>
    public void Unload(Scene scene)
    {
        scene.DestroyAll();
        beside.Remove(scene);
    }

    private void EnterBeside()
    {
        foreach (var load in loadingBeside)
        {
            beside.Add(Build(load.SceneName));
            Receiving = Active;
            load.Progress = 1;
            load.IsFinished = true;
        }

        loadingBeside.Clear();
    }
}
