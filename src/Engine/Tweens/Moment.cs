namespace Vostrel.Engine.Tweens;

/// <summary>What others can be told of in a tween's life.</summary>
internal enum Moment
{
    Play,
    Pause,
    Rewind,
    Update,
    StepComplete,
    Complete,
    Kill,
}

/// <summary>Who wants to hear of which moment, in the order in which they asked.</summary>
internal sealed class MomentListeners
{
    private readonly List<(Moment Moment, Action Action)> listeners = [];

    public void Add(Moment moment, Action action) => listeners.Add((moment, action));

    public void Clear() => listeners.Clear();

    public void Tell(Moment moment, Node owner)
    {
        for (var i = 0; i < listeners.Count; i++)
        {
            if (listeners[i].Moment != moment)
            {
                continue;
            }

            try
            {
                listeners[i].Action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"\"{moment}\" of a tween of \"{owner.Name}\"");
            }
        }
    }
}
