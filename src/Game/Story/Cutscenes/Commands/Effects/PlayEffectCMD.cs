/*
 * Loads an effect by name, builds it at an effect point of the current environment and waits for
 * the duration of its particles.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lets something fly at a place of the clinic.</summary>
public sealed class PlayEffectCMD : BaseCmd<PlayEffectCmdData>
{
    protected override IEnumerator Play()
    {
        // The asset is read only after this yield, when the load has run.
        yield return ServiceManager.GetService<ResourceService>().LoadRessource<NodeTemplate>(CutsceneEffects.KeyOf(Data.EffectName), out var effect);
        if (effect.Asset == null
            || ServiceManager.GetService<EnvironmentService>().GetCurrentEffectPoints().FirstOrDefault(point => point.Id == Data.EffectPointId) is not { } point)
        {
            Report($"there is no effect \"{Data.EffectName}\" or no effect point {Data.EffectPointId}.");
            yield break;
        }

        var node = effect.Asset.Build();
        // The node belongs to the list service's node; the effect point only lends its position.
        node.Parent = ListService.Node;
        node.Position = point.Position;
        var particles = node.Get<ParticleSystem>()!;
        // Clean-up hangs on the particles stopping, not on the wait below, so the command may end
        // before the node goes.
        particles.Stopped += node.Destroy;
        yield return Wait.Seconds(particles.Duration);
    }
}
