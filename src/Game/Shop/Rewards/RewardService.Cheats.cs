/*
 * Pays out one fixed package by name, with the usual reward popup.
 */
namespace Pelorin.Payment;

/// <summary>A box with presents.</summary>
public sealed partial class RewardService
{
    [Cheat(ClosePopup = true)]
    public void CheatGiveLootbox() => PayOut("com.vostrel.pelorin.animaltreatment3", RewardPopupSource.Lootbox);
}
