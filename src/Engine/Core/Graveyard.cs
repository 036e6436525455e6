/*
 * Ends delayed nodes and hands out the last callbacks of all that was destroyed. Node.Destroy only
 * queues the node through Bury. Sweep first destroys the condemned nodes whose time has come, so
 * that their callbacks run in the same sweep.
 */
namespace Vostrel.Engine;

/// <summary>What was destroyed waits here for its last callbacks at the end of the frame.</summary>
public sealed class Graveyard
{
    private readonly Queue<object> buried = new();
    private readonly List<(Node Node, double Time)> condemned = [];

    internal void Bury(object nodeOrComponent) => buried.Enqueue(nodeOrComponent);

    internal void DestroyAfter(Node node, float seconds) =>
        condemned.Add((node, Runtime.Current.Clock.Now + seconds));

    internal void Sweep(Clock clock)
    {
        // Backwards, so that RemoveAt shifts no entry still to be checked.
        for (var i = condemned.Count - 1; i >= 0; i--)
        {
            if (condemned[i].Time <= clock.Now)
            {
                condemned[i].Node.Destroy();
                condemned.RemoveAt(i);
            }
        }

        // Whatever a callback or EndOrphans buries is still handled in this sweep.
        while (buried.Count > 0)
        {
            BuryAll();
            Runtime.Current.Tweens.EndOrphans();
        }
    }

    private void BuryAll()
    {
        while (buried.TryDequeue(out var dead))
        {
            if (dead is Node node)
            {
                node.RunLastCallbacks();
            }
            else
            {
                ((Component)dead).RunLastCallbacks();
            }
        }
    }
}
