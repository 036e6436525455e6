/*
 * A tab's content, switched off by AddTab and later by SetBodiesOnChanged.
 */
namespace Pelorin.UI.TabSystem;

public interface ITabBody
{
    void SetActive(bool isActive);
}
