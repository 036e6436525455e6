namespace Vostrel.Engine;

/// <summary>Knows how to build each scene, and changes from one to the next between two frames.</summary>
public sealed partial class SceneDirectory
{
    private const float ProgressPerFrame = 0.3f;

    private readonly Dictionary<string, (int Number, Action<Scene> Build)> builders = [];
    private readonly Runtime runtime;
    private SceneLoad? loading;
    private SceneLoad? entered;

    internal SceneDirectory(Runtime runtime)
    {
        this.runtime = runtime;
        Active = Receiving = new Scene("", -1);
        Kept = new Scene("Kept", -1) { IsLoaded = true };
    }

    /// <summary>Raised when a new scene stands and is the active one, before anything in it has started.</summary>
    public event Action<Scene>? Loaded;

    public Scene Active { get; private set; }

    /// <summary>Where nodes stand that outlive scene changes.</summary>
    public Scene Kept { get; }

    /// <summary>Where new roots go: already the coming scene while that is being made.</summary>
    public Scene Receiving { get; private set; }

    internal IEnumerable<Scene> All => Receiving == Active ? [Active, .. beside, Kept] : [Receiving, Active, .. beside, Kept];

    public void Define(int number, string name, Action<Scene> build) => builders[name] = (number, build);

    public bool IsDefined(string name) => builders.ContainsKey(name);

    /// <summary>Begins to load a scene; the active one may be loaded anew.</summary>
    public SceneLoad Load(string name)
    {
        var load = new SceneLoad(name);
        if (!builders.ContainsKey(name))
        {
            Log.Error($"There is no scene \"{name}\".");
            load.IsFinished = true;
            return load;
        }

        if (loading != null)
        {
            Log.Warning($"Scene \"{loading.SceneName}\" gives way to \"{name}\" before it was shown.");
            loading.IsFinished = true;
        }

        loading = load;
        return load;
    }

    internal void ChangeBetweenFrames()
    {
        EnterBeside();
        if (loading == null)
        {
            return;
        }

        if (!loading.IsReady)
        {
            loading.Progress = Math.Min(SceneLoad.ReadyProgress, loading.Progress + ProgressPerFrame);
            return;
        }

        if (loading.ActivationAllowed)
        {
            entered = loading;
            loading = null;
            Enter(entered.SceneName);
        }
    }

    internal void ReportEntered()
    {
        if (entered != null)
        {
            entered.Progress = 1;
            entered.IsFinished = true;
            entered = null;
        }
    }

    private void Enter(string name)
    {
        Active.DestroyAll();
        beside.ForEach(scene => scene.DestroyAll());
        beside.Clear();
        runtime.Graveyard.Sweep(runtime.Clock);
        Active = Build(name);
        Loaded?.Invoke(Active);
    }

    /// <summary>New roots go there until it stands, and afterwards into the active scene.</summary>
    private Scene Build(string name)
    {
        var (number, build) = builders[name];
        Receiving = new Scene(name, number);
        Receiving.Build(build);
        Receiving.IsLoaded = true;
        return Receiving;
    }
}
