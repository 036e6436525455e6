using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Does something with a thing of the clinic, and with those that change together with it.</summary>
public abstract class RoomObjectCmd<TData> : BaseCmd<TData> where TData : BaseCmdData, new()
{
    protected abstract int AssetId { get; }

    protected override IEnumerator Play()
    {
        var thing = ServiceManager.GetService<EnvironmentService>().FindPLAsset(AssetId);
        if (thing == null)
        {
            if (!ChangeElsewhere())
            {
                Report($"there is no thing {AssetId}.");
            }

            yield break;
        }

        foreach (var motion in thing.WholeGroup.Select(Change).ToList())
        {
            while (motion.IsActive)
            {
                yield return null;
            }
        }
    }

    /// <returns>What is to be waited for, if anything moves.</returns>
    protected abstract Tween Change(PLAsset thing);

    /// <summary>For a thing that is not in this room. False where nothing can be done.</summary>
    protected virtual bool ChangeElsewhere() => false;
}
