/// <summary>Where the player is in need of lives.</summary>
public enum BuyLifePopupSource
{
    /// <summary>Wants all of them back.</summary>
    HeartButton = 0,

    /// <summary>Wants to play and has none.</summary>
    PlayButton = 1,

    /// <summary>Has just lost the last one.</summary>
    BubbleGame = 2,
}
