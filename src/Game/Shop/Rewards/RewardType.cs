namespace Pelorin.Payment;

/// <summary>Everything that the game can give away, and marks for how a package is shown.</summary>
public enum RewardType
{
    StartDynamite = 0,
    StartColorBang = 1,
    StartCrossColorChangerAndColorBomb = 2,
    ColorBangBooster = 3,
    Hammer = 4,
    CrystalBall = 5,
    SoftCurrency = 6,
    PremiumCurrency = 7,
    Lifes = 8,
    Stamps = 9,
    DoubleCoins = 10,
    DoubleStars = 11,
    InfiniteLifes = 12,
    AutomaticStartPowerups = 13,
    BestOfferBadge = 14,
    VeryPopularBadge = 15,
    IsBigPremiumItem = 16,
    NormalBox = 17,
    IsMediumPremiumItem = 18,
    BoosterBox = 19,
    BuffBox = 20,
    GoldBox = 21,
    HeartBox = 22,
    PowerupBox = 23,
    SilverBox = 24,
}
