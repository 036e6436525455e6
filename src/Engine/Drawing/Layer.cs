namespace Vostrel.Engine.Drawing;

/// <summary>What is drawn over what, whatever the order within. Later ones lie in front.</summary>
public enum Layer
{
    Default,
    BubbleShadow,
    FlyingObjective,
    SecondUI,
    OverworldInterface,
    Popups,
    FadeOverlay,
    OverBlackscreen,
    TutorialLayer,
    LoadingScreen,
}
