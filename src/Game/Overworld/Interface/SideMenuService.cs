namespace Assets.Scripts.UI;

public sealed class SideMenuService : Component, IService;
