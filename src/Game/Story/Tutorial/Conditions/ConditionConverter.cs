/*
 * Pairs type names with condition classes for ICondition, whose JsonConverter attribute names this
 * converter.
 */
namespace Pelorin.Tutorial.Condition;

/// <summary>
/// A new condition class needs its own pair here. The names are string literals, so renaming or
/// moving a class doesn't change them; data that uses a name depends on the literal, while typeof
/// follows the class.
/// </summary>
internal sealed class ConditionConverter() : NamedTypeConverter<ICondition>(
    "Pelorin",
    ("Pelorin.Tutorial.Condition.BoosterActivatedCondition", typeof(BoosterActivatedCondition)),
    ("Pelorin.Tutorial.Condition.BoosterSelectedCondition", typeof(BoosterSelectedCondition)),
    ("Pelorin.Tutorial.Condition.ConnectionDestroyedCondition", typeof(ConnectionDestroyedCondition)),
    ("Pelorin.Tutorial.Condition.CutsceneStartedCondition", typeof(CutsceneStartedCondition)),
    ("Pelorin.Tutorial.Condition.LevelStartedCondition", typeof(LevelStartedCondition)),
    ("Pelorin.Tutorial.Condition.PopupOpenedCondition", typeof(PopupOpenedCondition)),
    ("Pelorin.Tutorial.Condition.PowerupCombinedCondition", typeof(PowerupCombinedCondition)),
    ("Pelorin.Tutorial.Condition.PowerupUsedCondition", typeof(PowerupUsedCondition)),
    ("Pelorin.Tutorial.Condition.StartPowerupSelectedCondition", typeof(StartPowerupSelectedCondition)),
    ("Pelorin.Tutorial.Condition.TaskPopupInitializedCondition", typeof(TaskPopupInitializedCondition)),
    ("Pelorin.Tutorial.Condition.TouchCondition", typeof(TouchCondition)));
