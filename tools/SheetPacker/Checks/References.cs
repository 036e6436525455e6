/*
 * Looks up the names and numbers by which rows point to other rows, and the packages that the game
 * can't do without. FindFaults first collects the known keys of five sheets, then runs Check for
 * one column after another; small helpers decide which values of a row are to be looked up.
 * FindMissingPackages works the other way round: it starts from fixed lists and looks for rows.
 */
using Manager;
using Pelorin.Overworld;
using Pelorin.Payment;
using Pelorin.UI.Popups;

namespace Pelorin.SheetPacker.Checks;

/// <summary>What rows name must exist.</summary>
internal static class References
{
    /// <summary>
    /// Names in NeededPackages and Boxes are written without it; FindMissingPackages puts it before
    /// them.
    /// </summary>
    private const string Prefix = "com.vostrel.pelorin.";

    /// <summary>Packages that the game itself asks for.</summary>
    private static readonly string[] NeededPackages =
    [
        "life", "lives_single", "diamondrefill", "level_retry", "booster_offer_1", "booster_offer_2", "booster_offer_3",
    ];

    /// <summary>
    /// Beginnings of names, not whole names: each box needs at least one package that starts so and
    /// has no "free" in its name.
    /// </summary>
    private static readonly string[] Boxes =
        ["normalbox", "silverbox", "goldbox", "heartbox", "boosterbox", "buffbox", "powerupbox"];

    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var packages = sheets.Keys<RewardTemplate, string>(row => row.Identifier);
        var levels = sheets.Keys<LevelTemplate, int>(row => row.Id);
        var cutscenes = sheets.Keys<CutsceneTemplate, int>(row => row.Id);
        var lessons = sheets.Keys<TutorialStepsTemplate, string>(row => row.Identifier);
        var starters = sheets.Keys<StarterPackageTemplate, string>(row => row.StarterPackageId);
        // Columns read through Given may be left empty. Rows of hot deals can name the same
        // package, so equal messages are reported once. Character names are held against the enum
        // CharacterId, not against a sheet. A store package may also be the piggy bank or a track
        // of the season pass.
        return
        [
            .. Check<PushNotificationTemplate, string>(nameof(PushNotificationTemplate.RewardIdentifier), row => Given(row.RewardIdentifier), packages),
            .. Check<HotDealsTemplate, string>(nameof(HotDealsTemplate.Identifier), row => [row.Identifier], packages).DistinctBy(fault => fault.Message),
            .. Check<DailyLoginTemplate, string>(nameof(DailyLoginTemplate.RewardIdentifier), row => [row.RewardIdentifier], packages),
            .. Check<FirstPaymentTemplate, string>(nameof(FirstPaymentTemplate.RewardIdentifier), row => [row.RewardIdentifier], packages),
            .. Check<StarterPackageTemplate, string>(nameof(StarterPackageTemplate.PackageId), row => [row.PackageId], packages),
            .. Check<StarterPackageTemplate, string>(
                nameof(StarterPackageTemplate.StarterPackageFollowupId), row => Given(row.StarterPackageFollowupId), starters),
            .. Check<StoryChallengeTemplate, string>(nameof(StoryChallengeTemplate.RewardIdentifier), row => [row.RewardIdentifier], packages),
            .. Check<StoryChallengeTemplate, int>(nameof(StoryChallengeTemplate.CutsceneIdsString), row => row.CutsceneIds, cutscenes),
            .. Check<AnimalTreatmentTemplate, string>(
                nameof(AnimalTreatmentTemplate.RewardIdentifiersAsString), row => row.RewardIdentifiers, packages),
            .. Check<AnimalTreatmentTemplate, int>(nameof(AnimalTreatmentTemplate.StepsAsString), row => row.Steps.SelectMany(step => step), levels),
            .. Check<StorylinesTemplate, string>(nameof(StorylinesTemplate.RewardPackageIdentifier), row => row.RewardPackageIdentifier, packages),
            .. Check<ShopCategoriesTemplate, string>(
                nameof(ShopCategoriesTemplate.Items), row => row.Items.Select(item => item.PackageIdentifier), packages),
            .. Check<CutsceneTemplate, int>(nameof(CutsceneTemplate.CmdConfigJsonStringUnlockIds), row => row.UnlockIds, cutscenes),
            .. Check<ObjectivesTemplate, int>(nameof(ObjectivesTemplate.LevelId), row => [row.LevelId], levels),
            .. Check<LevelTemplate, string>(nameof(LevelTemplate.TutorialPopupConfig), LessonOf, lessons),
            .. Check<TutorialStepsTemplate, int>(nameof(TutorialStepsTemplate.LevelId), row => Given(row.LevelId), levels),
            .. Check<TutorialStepsTemplate, int>(nameof(TutorialStepsTemplate.CutsceneId), row => Given(row.CutsceneId), cutscenes),
            .. Check<RestrictedCharacterTemplate, string>(nameof(RestrictedCharacterTemplate.Name), row => [row.Name], [.. Enum.GetNames<CharacterId>()]),
            .. Check<StorePackage, string>(
                "packageName", row => [row.PackageName ?? ""], [.. packages, PiggyBankPopup.PackageIdentifier, .. SeasonpassService.TracksForSale.Keys]),
            .. FindMissingPackages(sheets, packages),
        ];

        // The column only says where the fault is shown; named picks the values. A row with three
        // unknown names gives three faults.
        IEnumerable<Fault> Check<T, TKey>(string column, Func<T, IEnumerable<TKey>> named, HashSet<TKey> known) =>
            from row in sheets.Of<T>()
            from name in named(row.Item)
            where !known.Contains(name)
            select row.Row.Fault(column, $"There is no \"{name}\".");
    }

    /// <summary>
    /// An empty name means none, so nothing is looked up.
    /// </summary>
    private static IEnumerable<string> Given(string name) => name.Length > 0 ? [name] : [];

    /// <summary>
    /// Negative numbers mean none; 0 is looked up like any other number.
    /// </summary>
    private static IEnumerable<int> Given(int number) => number >= 0 ? [number] : [];

    /// <summary>
    /// Only Pages below 0 make the Identifier a reference to the tutorial steps. For Pages above 0,
    /// Texts looks for the texts of the lesson instead.
    /// </summary>
    private static IEnumerable<string> LessonOf(LevelTemplate level) =>
        level.TutorialPopupConfigDeserialized is { Pages: < 0, Identifier: { } lesson } ? [lesson] : [];

    private static IEnumerable<Fault> FindMissingPackages(Sheets sheets, HashSet<string> packages)
    {
        // A missing package has no row of its own, so the first row of the sheet carries the
        // fault.
        var first = sheets.Of(typeof(RewardTemplate))[0];
        // After the prefix, "goldbox_1" satisfies "goldbox", while "goldbox_free" doesn't. Needed
        // packages must match as a whole.
        var missing = NeededPackages.Where(name => !packages.Contains(Prefix + name))
            .Concat(Boxes.Where(box => !packages.Any(name => name.StartsWith(Prefix + box) && !name.Contains("free"))));
        return missing.Select(name => first.Fault("", $"The game needs a package \"{Prefix}{name}\"."));
    }
}
