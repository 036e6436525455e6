/*
 * Fills an AssetLibrary with pairs of a key and the place of its picture, text or sound. Explain
 * is the way in: it maps the fixed keys itself and calls helpers for families of keys, where names
 * are built by rule from the RewardType members or from days. RoomArt adds its own at the end.
 * Keys must match what data and code ask for letter by letter, odd spellings included.
 */
using System.Text.Json;

namespace Vostrel.Services.ResourceManagement;

/// <summary>The keys by which the game's data and code name assets, where they differ from the places of the files.</summary>
internal static class AssetKeys
{
    public static void Explain(AssetLibrary assets)
    {
        assets.Map("Configs", "sheets");
        assets.Map("Loca", "texts");
        // SoundClips loads its clips by this key.
        assets.Map("Audio", "sounds");
        assets.Map("Icons/Heart", "currency/heart");
        assets.Map("Icons/push_rivoda", "title/app-icon");
        assets.Map("Sprites/Star", "currency/star");
        assets.Map("Sprites/SoftCurrency", "currency/coin");
        assets.Map("Sprites/PremiumCurrency", "currency/diamond");
        // Several keys may lead to one picture; this one shares the star with Sprites/Star.
        assets.Map("Sprites/Aufgaben_icon", "currency/star");
        assets.Map("Sprites/Aufgaben_icon_dark", "currency/star-empty");
        assets.Map("Sprites/BTN_AddCurrency", "interface/add");
        assets.Map("Sprites/BTN_AddCurrency_pressed", "interface/add-pressed");
        assets.Map("Sprites/Lootbox", "boxes/gold");
        assets.Map("TaskIcons", "clinic");
        assets.Map("Assets/Art/Artworks", "story");
        ExplainRewards(assets);
        ExplainDailyRewards(assets);
        ExplainShop(assets);
        assets.Map("Sprites/BubbleShadow", "level/shadows/piece");
        assets.Map("Assets/Art/Tutorial/TutorialPopupSpriteAtlas.spriteatlas", "lessons");
        assets.Map("Assets/Art/Intro/IntroImage1.png", "story/intro-1");
        assets.Map("Assets/Art/Intro/IntroImage2.png", "story/intro-2");
        assets.Map("Assets/Art/Intro/IntroImage3.png", "story/intro-3");
        RoomArt.Explain(assets);
    }

    /// <summary>Things as they are, without the signs that rewards carry.</summary>
    private static void ExplainShop(AssetLibrary assets)
    {
        assets.Map("Sprites/Shop", "shop");
        assets.Map("Sprites/Coin", "currency/coin");
        assets.Map("Sprites/Diamond", "currency/diamond");
        assets.Map("Sprites/NoColorDynamite", "level/powerups/dynamite");
        assets.Map("Sprites/RandomColorBomb", "level/powerups/color-bomb-any");
        assets.Map("Sprites/RandomCrossColorChanger", "level/powerups/paint-any");
    }

    private static void ExplainRewards(AssetLibrary assets)
    {
        // Marks for how a package is shown have no picture.
        foreach (var kind in Enum.GetNames<RewardType>().Where(kind => !kind.EndsWith("Badge") && !kind.StartsWith("Is")))
        {
            var isBox = kind.EndsWith("Box");
            // A kind called GoldBox would lose its last three letters and give boxes/gold, while
            // SoftCurrency would give rewards/soft-currency. Renaming a RewardType member
            // therefore changes both its keys and the picture it expects.
            var picture = isBox ? "boxes/" + kind[..^3].ToLowerInvariant() : "rewards/" + JsonNamingPolicy.KebabCaseLower.ConvertName(kind);
            assets.Map($"Sprites/RewardIcons/{kind}", picture);
            // Currencies are left out because Explain maps Sprites/SoftCurrency and
            // Sprites/PremiumCurrency to the plain pictures.
            if (!kind.EndsWith("Currency"))
            {
                assets.Map($"Sprites/{kind}", picture);
            }

            if (isBox)
            {
                // Only boxes have an opened picture, named after the closed one; they get no daily
                // reward keys.
                assets.Map($"Sprites/OpenedBoxes/{kind}", picture + "-open");
            }
            else
            {
                ExplainDailyReward(assets, kind, picture);
            }
        }
    }

    /// <summary>The heap of coins grows from day to day.</summary>
    private static void ExplainDailyRewards(AssetLibrary assets)
    {
        ExplainDailyReward(assets, "icn_daily_login_gift", "rewards/gift");
        foreach (var state in (string[])["active", "inactive"])
        {
            // Days count from 0 to 4. Both states of a day share a picture, so
            // SoftCurrency_active_3 and SoftCurrency_inactive_3 lead to presents/coins-3.
            for (var day = 0; day < 5; day++)
            {
                assets.Map($"Sprites/Popups/DailyReward/SoftCurrency_{state}_{day}", $"presents/coins-{day}");
            }
        }
    }

    /// <summary>
    /// Registers both states of a daily reward with the same picture, so the difference between
    /// them can't come from the art.
    /// </summary>
    private static void ExplainDailyReward(AssetLibrary assets, string name, string picture)
    {
        assets.Map($"Sprites/Popups/DailyReward/{name}_active", picture);
        assets.Map($"Sprites/Popups/DailyReward/{name}_inactive", picture);
    }
}
