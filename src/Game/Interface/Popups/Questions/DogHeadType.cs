/*
 * Chooses the dog on a question's card; None is what unset data has.
 */
namespace Pelorin.UI.Popups;

public enum DogHeadType
{
    None = 0,
    Happy = 1,
    Sad = 2,
}
