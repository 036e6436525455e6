/*
 * Shows or hides a tab's page by switching its contents node.
 */
namespace Pelorin.UI.Popups;

public sealed class TaskPopupTabBody(Node contents) : ITabBody
{
    public void SetActive(bool isActive) => contents.Active = isActive;
}
