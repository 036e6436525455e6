namespace Pelorin;

/// <summary>Which starter package is on offer. One follows the other, when it was bought or its time is over.</summary>
public static class StarterPackageChain
{
    /// <param name="packages">All there are.</param>
    /// <param name="latestOffer">What the player was shown last.</param>
    /// <param name="latestPurchase">What the player has bought last, by the name that the store knows.</param>
    /// <param name="isOver">The time of the latest offer has run out.</param>
    public static StarterPackageTemplate? FindCurrent(
        IReadOnlyList<StarterPackageTemplate> packages, string? latestOffer, string? latestPurchase, bool isOver)
    {
        if (packages.FirstOrDefault(package => package.StarterPackageId == latestOffer) is not { } offered)
        {
            return packages.FirstOrDefault();
        }

        var isBought = offered.PackageId == latestPurchase;
        return isBought || isOver ? FindFollowUp(packages, offered, skipFlagged: isBought) : offered;
    }

    /// <param name="packages">All there are.</param>
    /// <param name="package">The one before.</param>
    /// <param name="skipFlagged">Leaves out what is meant for those who haven't bought the one before.</param>
    public static StarterPackageTemplate? FindFollowUp(
        IReadOnlyList<StarterPackageTemplate> packages, StarterPackageTemplate package, bool skipFlagged)
    {
        // Rows that lead in a circle end it.
        for (var steps = 0; steps < packages.Count; steps++)
        {
            var next = packages.FirstOrDefault(row => row.StarterPackageId == package.StarterPackageFollowupId);
            if (next == null || !skipFlagged || !next.IsPreviousNotBoughtOffer)
            {
                return next;
            }

            package = next;
        }

        return null;
    }
}
