namespace Pelorin.Tutorial.Condition;

/// <summary>Waits for something that another service tells of.</summary>
public abstract class EventCondition : ICondition
{
    private Action? stopListening;

    public event Action? OnConditionMet;

    public void Setup()
    {
        GiveUp();
        stopListening = Listen();
    }

    public void ConditionMet()
    {
        if (stopListening != null)
        {
            GiveUp();
            OnConditionMet?.Invoke();
        }
    }

    public void GiveUp()
    {
        var stop = stopListening;
        stopListening = null;
        stop?.Invoke();
    }

    /// <summary>Answers how to end it, which must also work when the service has gone.</summary>
    protected abstract Action Listen();
}
