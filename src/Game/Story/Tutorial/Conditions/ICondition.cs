using System.Text.Json.Serialization;

namespace Pelorin.Tutorial.Condition;

/// <summary>What the player must do for a lesson to go on.</summary>
[JsonConverter(typeof(ConditionConverter))]
public interface ICondition;
