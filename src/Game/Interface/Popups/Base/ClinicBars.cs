namespace Pelorin.UI.Popups;

/// <summary>The parts of the clinic's interface that can leave the screen.</summary>
[Flags]
public enum ClinicBars
{
    None = 0,

    /// <summary>With the player's coins and diamonds.</summary>
    Header = 1,

    Footer = 2,

    /// <summary>The offers at the side.</summary>
    SideMenu = 4,

    All = Header | Footer | SideMenu,
}
