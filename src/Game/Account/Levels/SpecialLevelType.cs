/*
 * Tells levels of an event from normal ones, which are None.
 */
namespace Pelorin;

public enum SpecialLevelType
{
    None = 0,
    AnimalTreatment = 1,
}
