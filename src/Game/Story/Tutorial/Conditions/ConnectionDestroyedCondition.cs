/*
 * Meets the condition at the first OnConnectionDeletion after Setup, whatever its size or colour.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>Any group has been popped.</summary>
public sealed class ConnectionDestroyedCondition : EventCondition
{
    protected override Action Listen()
    {
        var groups = ServiceManager.GetService<BubbleConnectionService>();
        groups.OnConnectionDeletion += CheckConnection;
        return () => groups.OnConnectionDeletion -= CheckConnection;
    }

    /// <summary>
    /// The argument only fits the event's signature.
    /// </summary>
    private void CheckConnection(BubbleConnection popped) => ConditionMet();
}
