namespace Pelorin.UI;

public sealed class MainUIService : Component, IService
{
    public void MoveOutUI(bool topUI, bool bottomUI, bool moveSettings, bool sideMenu)
    {
    }

    public void MoveInUI(bool topUI, bool bottomUI, bool moveSettings, bool sideMenu)
    {
    }
}
