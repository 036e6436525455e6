/*
 * A tab's header, switched off by AddTab and later by SetHeadersOnChanged.
 */
namespace Pelorin.UI.TabSystem;

public interface ITabHeader
{
    void SetActive(bool isActive);
}
