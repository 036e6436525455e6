/*
 * Gives the offer panel its three powerup switches, and finds in the level's record which of them
 * are on.
 */
namespace Pelorin.LevelEditor;

/// <summary>Powerups that groups leave behind. Paint comes with its bomb.</summary>
public sealed class PowerupToggleService() : OfferPanel("powerups", "POWERUPS", new Dictionary<string, string>
{
    ["dynamite"] = "level/powerups/dynamite",
    ["paintbucket"] = "level/powerups/paint-any",
    ["colorbomb"] = "level/powerups/color-bang-any",
})
{
    // One allowed type out of those that belong to a lesson is enough to count it as offered.
    protected override IEnumerable<string> FindOffered(LevelRecord level) => Lessons.Powerups
        .Where(lesson => level.AllowedPowerups.Any(powerup => powerup.Bool && lesson.Value.Contains(powerup.BubbleType)))
        .Select(lesson => lesson.Key);
}
