/*
 * Ranks packages by number: ItemData.Sort goes upwards, so Big leads.
 */
namespace Pelorin.UI.Popups.PremiumShop;

public enum ItemDisplaySize
{
    Big = 0,
    Medium = 1,
    Small = 2,
}
