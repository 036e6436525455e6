using System.Text.Json.Serialization;

namespace Pelorin.Tutorial.Condition;

/// <summary>What the player must do for a lesson to go on. It is met once for each time that it is set up.</summary>
[JsonConverter(typeof(ConditionConverter))]
public interface ICondition
{
    event Action? OnConditionMet;

    /// <summary>Begins to wait.</summary>
    void Setup();

    void ConditionMet();

    /// <summary>Waits no longer; nothing that happens from now on meets it.</summary>
    void GiveUp();
}
