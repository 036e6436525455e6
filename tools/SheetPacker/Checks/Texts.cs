/*
 * Builds text keys from the rows of the sheets and reports those that the packed texts lack.
 * FindFaults reads the packed file once and then runs Check for one kind of row after another,
 * with a function that makes the keys of a row; the two TextsOf do so for levels and treatments.
 * The presence of a key is tested, not what the text says.
 */
using Pelorin.Payment;
using Vostrel.Engine.Json;
using Vostrel.Services.Translation;

namespace Pelorin.SheetPacker.Checks;

/// <summary>Rows that players read about have their texts.</summary>
internal static class Texts
{
    public static IEnumerable<Fault> FindFaults(Sheets sheets, string packedTexts)
    {
        var known = JsonText.Read<TranslationSheet>(File.ReadAllText(packedTexts))!.KeyTranslationDictionary;
        // For a store package the part after the last dot counts: "a.b.coins_1" needs
        // store_coins_1. A lesson needs texts only with Pages above 0, and of its content just
        // page 0 is asked for.
        return
        [
            .. Check<CutsceneTemplate>(row => [$"task_{row.Id}"]),
            .. Check<PushNotificationTemplate>(row => [$"push_not_login_reminder_title_{row.Id}", $"push_not_login_reminder_text_{row.Id}"]),
            .. Check<ShopCategoriesTemplate>(row => [$"popup_premium_shop_{row.Name}_tabheader"]),
            .. Check<StorePackage>(row => [$"store_{row.PackageName?.Split('.')[^1]}"]),
            .. Check<StorylinesTemplate>(row => [$"popup_storylines_name_{row.ArtKey}"]),
            .. Check<StoryChallengeTemplate>(row => [$"popup_storychallenge_start_description_{row.Id}"]),
            .. Check<SeasonpassTemplate>(row => [$"popup_seasonpass_{row.Name}_title"]),
            .. Check<AnimalTreatmentTemplate>(TextsOf),
            .. Check<LevelTemplate>(TextsOf),
        ];

        IEnumerable<Fault> Check<T>(Func<T, IEnumerable<string>> keys) =>
            from row in sheets.Of<T>()
            from key in keys(row.Item)
            where !known.ContainsKey(key)
            select row.Row.Fault("", $"content/texts/en has no text \"{key}\".");
    }

    /// <summary>What a lesson tells in its popup.</summary>
    private static IEnumerable<string> TextsOf(LevelTemplate level) =>
        level.TutorialPopupConfigDeserialized is { Pages: > 0, Identifier: { Length: > 0 } lesson }
            ? [$"popup_tutorial_header_{lesson}", $"popup_tutorial_content_{lesson}_0"]
            : [];

    /// <summary>
    /// Steps count from 0 and need three texts each, besides the two of the treatment. Treatment 3
    /// with 2 steps needs 2 + 2 * 3 = 8, the last being
    /// popup_animaltreatment_start_steppage_reward_3_1.
    /// </summary>
    private static IEnumerable<string> TextsOf(AnimalTreatmentTemplate treatment) =>
    [
        $"popup_animaltreatment_start_description_{treatment.Id}",
        $"popup_animaltreatment_won_success_{treatment.Id}",
        .. Enumerable.Range(0, treatment.Steps.Count).SelectMany(step => new[] { "header_step", "stepbutton", "steppage_reward" }
            .Select(what => $"popup_animaltreatment_start_{what}_{treatment.Id}_{step}")),
    ];
}
