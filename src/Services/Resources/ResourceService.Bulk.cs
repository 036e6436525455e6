using System.Collections;

namespace Vostrel.Services.ResourceManagement;

/// <summary>Many assets at once, or a whole scene.</summary>
public sealed partial class ResourceService
{
    public MultipleAssetLoadOperation<T> LoadMultipleResources<T>(params string[] paths) where T : class
    {
        var operation = new MultipleAssetLoadOperation<T>(paths.Length);
        if (paths.Length == 0)
        {
            this.CallAfter(Wait.EndOfFrame, operation.LoadingDone);
        }

        for (var i = 0; i < paths.Length; i++)
        {
            var index = i;
            Load<T>(paths[i], asset =>
            {
                operation.Put(index, asset);
                if (operation.IsComplete)
                {
                    operation.LoadingDone();
                }
            });
        }

        return operation;
    }

    /// <summary>All assets of one type that carry a label. They stay in memory.</summary>
    public void LoadLabelAssetsWithType<T>(string labelName, Action<List<T>>? callback = null) where T : class =>
        Run(LoadLabel(labelName, callback));

    /// <param name="doneCallback">Gets the scene once it is there, which it never is if there is none of that name.</param>
    /// <param name="activateOnLoad">Off lets it wait until the caller allows it to take its place.</param>
    public SceneLoad LoadScene(
        string path, Action<float>? progressCallback = null, Action<Scene>? doneCallback = null, bool activateOnLoad = true)
    {
        var load = Runtime.Scenes.Load(path);
        load.ActivationAllowed = activateOnLoad;
        Run(FollowSceneLoad(load, progressCallback, doneCallback));
        return load;
    }

    private IEnumerator LoadLabel<T>(string labelName, Action<List<T>>? callback) where T : class
    {
        var load = Assets.LoadAll<T>(labelName, Keep);
        yield return load;
        callback?.Invoke(load.Assets.Select(entry => entry.Asset).ToList());
    }

    private static IEnumerator FollowSceneLoad(SceneLoad load, Action<float>? progress, Action<Scene>? done)
    {
        do
        {
            progress?.Invoke(load.Progress);
            yield return null;
        }
        while (!load.IsFinished);

        if (Runtime.Scenes.Active is { } scene && scene.Name == load.SceneName)
        {
            done?.Invoke(scene);
        }
    }
}
