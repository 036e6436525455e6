using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>Numbers and limits of the whole game.</summary>
public sealed class GameConstantTemplate : ConfigItem
{
    public int StartPlayerLifes { get; set; }

    public int MaxPlayerLifes { get; set; }

    public int MinPlayerLifes { get; set; }

    public int WaitTimeForNewLifeInSeconds { get; set; }

    public int StartPlayerCoins { get; set; }

    /// <summary>The most that counters show; players may own more. So for stars and diamonds.</summary>
    public int MaxPlayerCoins { get; set; }

    public int StartPlayerStars { get; set; }

    public int MaxPlayerStars { get; set; }

    public int StartPlayerDiamonds { get; set; }

    public int MaxPlayerDiamonds { get; set; }

    /// <summary>The smallest group that leaves dynamite behind.</summary>
    public int MinDynamitCount { get; set; }

    public int MinCrossColorCount { get; set; }

    public int MinColorBombCount { get; set; }

    /// <summary>How many pieces fill the meter of the colour bang.</summary>
    public int ColorBangCount { get; set; }

    public int PiggyBankMin { get; set; }

    public int PiggyBankMax { get; set; }

    public int PiggyBankPlayerStart { get; set; }

    public int PiggyBankGainPerLevel { get; set; }

    [HoldsJson(typeof(int[]))]
    public string AllLevelIdsAsString { get; set; } = "";

    [HoldsJson(typeof(int[]))]
    public string AllCutsceneIdsAsString { get; set; } = "";

    public int CoinAmountForColourCleared { get; set; }

    public int CoinAmountForFieldCleared { get; set; }

    public int PointsForColourCleared { get; set; }

    public int PointsForFieldCleared { get; set; }

    public int PointsForBoneCleared { get; set; }

    public int PointsBaseValue { get; set; }

    public int BuyTurnsDiamondFirstRefill { get; set; }

    public int BuyTurnsDiamondSecondRefill { get; set; }

    public int BuyTurnsDiamondThirdRefill { get; set; }

    public int BuyTurnsCoinFirstRefill { get; set; }

    public int BuyTurnsCoinSecondRefill { get; set; }

    public int BuyTurnsCoinThirdRefill { get; set; }

    public int CoinsForWonGame { get; set; }

    public int AmountForHighScoreObjectiveBonusCoin { get; set; }

    /// <summary>Points above the goal for each bonus powerup.</summary>
    public int AmountForHighScoreObjectiveBonusPowerups { get; set; }

    public int MaxHighScoreObjectiveBonusPowerups { get; set; }

    /// <summary>Seconds between two offers.</summary>
    public int StarterPackageCooldown { get; set; }

    /// <summary>A full stamp card.</summary>
    public int MaxStampsInPremiumShops { get; set; }

    /// <summary>The last level; there is one for each number from 1 on.</summary>
    public int MaxLevelId { get; set; }

    public int MaxCutsceneId { get; set; }

    [HoldsJson(typeof(Dictionary<StartPopupPowerupType, int>))]
    public string LevelStartPowerupUnlocksAsString { get; set; } = "";

    /// <summary>The level that must be won.</summary>
    public int PiggyBankUnlockId { get; set; }

    public int StampStartAmount { get; set; }

    /// <summary>With so many missing pieces or fewer, the hammer points at them.</summary>
    public int ObjectiveCloseToFinishThreshold { get; set; }

    public int StartDynamiteAmount { get; set; }

    public int StartCrossColorChangerAndColorBombAmount { get; set; }

    public int StartColorBang { get; set; }

    /// <summary>Seconds after which the end of a level counts as stuck.</summary>
    public float EndscreenFreezeFixWaitTime { get; set; }

    /// <summary>Coins for a player whose level got stuck.</summary>
    public int EndscreenFreezeFixCompensation { get; set; }

    public float LastChanceDurationSeconds { get; set; }

    public int BonusRefillItemUnlockId { get; set; }

    /// <summary>How many levels must be won.</summary>
    public int DailyLoginUnlockId { get; set; }

    /// <summary>Hours.</summary>
    public int StoryChallengeExtension { get; set; }

    public int StoryChallengeExtensionCost { get; set; }

    public int AnimalTreatmentUnlockId { get; set; }

    /// <summary>Days.</summary>
    public int AnimalTreatmentExtension { get; set; }

    public int AnimalTreatmentExtensionCost { get; set; }

    public int AnimalTreatmentStickerCost { get; set; }

    public int DiamondsPerSeasonpassPoint { get; set; }

    public int SeasonpassUnlockLevel { get; set; }

    /// <summary>The lowest version of the game that may run, such as "1.4.0". Empty: any.</summary>
    public string RequiredVersion { get; set; } = "";

    public int GoldpassMaxLives { get; set; }

    public int DiamondpassMaxLives { get; set; }

    public int DiamondpassMaxPiggybank { get; set; }

    public int StartHammerAmount { get; set; }

    /// <summary>Of the booster that the player drops on the board; the powerup at level start is <see cref="StartColorBang"/>.</summary>
    public int StartMagicHandAmount { get; set; }

    public int StartCrystalBallAmount { get; set; }

    public int MaxLevelRetryRewards { get; set; }

    public int AnimalTreatmentSkipPrice { get; set; }

    public int ColorBangBoosterHighlightBubbleAmount { get; set; }

    /// <summary>Seconds.</summary>
    public int AnimalTreatmentUnlockWaitTime { get; set; }

    /// <summary>How many levels must be won before the player is asked for a rating.</summary>
    public int EvaluationStartLevel { get; set; } = 7;

    public int EvaluationLevelInterval { get; set; } = 4;

    [JsonIgnore]
    public IReadOnlyList<int> AllLevels => ParsedList<int>.Read(AllLevelIdsAsString);

    [JsonIgnore]
    public IReadOnlyList<int> AllCutsceneIds => ParsedList<int>.Read(AllCutsceneIdsAsString);

    [JsonIgnore]
    public IReadOnlyDictionary<StartPopupPowerupType, int> LevelStartPowerupUnlocks =>
        LevelStartPowerupUnlocksAsString.Length == 0
            ? new Dictionary<StartPopupPowerupType, int>()
            : JsonText.Read<Dictionary<StartPopupPowerupType, int>>(LevelStartPowerupUnlocksAsString) ?? [];
}
