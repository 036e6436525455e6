/*
 * Finds the boosters that a level offers: those lessons whose type stands in AllowedBoosters with
 * Bool set, so that an entry with Bool unset counts like a missing one.
 */
namespace Pelorin.LevelEditor;

/// <summary>Boosters that the player may bring along.</summary>
public sealed class BoosterToggleService() : OfferPanel("boosters", "BOOSTERS", new Dictionary<string, string>
{
    ["hammer"] = "level/boosters/hammer",
    ["colorbang"] = "level/boosters/color-bang",
    ["crystalball"] = "level/boosters/crystal-ball",
})
{
    protected override IEnumerable<string> FindOffered(LevelRecord level) => Lessons.Boosters
        .Where(lesson => level.AllowedBoosters.Any(booster => booster.Bool && booster.BoosterType == lesson.Value))
        .Select(lesson => lesson.Key);
}
