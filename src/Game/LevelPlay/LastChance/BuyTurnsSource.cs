namespace Pelorin.UI.Popups;

/// <summary>What has led to the offer of more turns.</summary>
public enum BuyTurnsSource
{
    GameLost = 0,
    StarterPackagePopup = 1,
}
