/*
 * Divides the sounds into music, which Bake plays from a score, and effects, which it makes with
 * the recipe that a family holds under the sound's name. Bake asks Music first, so a sound listed
 * there needs no family.
 */
using Pelorin.SoundBaker.Families;

namespace Pelorin.SoundBaker;

internal static class Catalogue
{
    /// <summary>Each plays from a score of its name.</summary>
    public static IReadOnlyList<SoundEnum> Music { get; } = [SoundEnum.Inside, SoundEnum.Outside, SoundEnum.Puzzle];

    /// <summary>
    /// Bake joins the keys of all families in one dictionary, so a sound in two of them would
    /// throw.
    /// </summary>
    public static IReadOnlyList<Family> Effects { get; } =
    [
        Pops.Family, Filling.Family, Celebrations.Family, Scores.Family, Stars.Family, Coins.Family, Gems.Family,
        Buttons.Family, Refusals.Family, Popups.Family, Writing.Family, Clocks.Family,
        Blockers.Stones, Blockers.Glass, Blockers.Chains, Soap.Family, Flowers.Family, Belts.Family,
        Dynamites.Family, Fuses.Family, Paints.Family, Charges.Family, Magic.Family, Hammers.Family,
        Dogs.Family, Cats.Family, Mice.Family, People.Family, Doors.Family, Steps.Family, Cloths.Family, HouseBells.Family,
        Fireworks.Family, Fanfares.Family, Defeats.Family,
    ];
}
