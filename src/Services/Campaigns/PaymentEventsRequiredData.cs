namespace Vostrel.FullscreenPopups;

/// <summary>What the game says about the player, so that campaigns reach those they are meant for.</summary>
public sealed record PaymentEventsRequiredData
{
    public string ButtonTextActionNone { get; init; } = "";

    public string ButtonTextActionPremiumShop { get; init; } = "";

    public string ButtonTextActionInGameShop { get; init; } = "";

    public int UserLevel { get; init; }

    public DateTime RegistrationDate { get; init; }

    public bool PremiumUser { get; init; }

    public string Referrer { get; init; } = "";

    public string ButtonTextFor(ButtonTarget target) => target switch
    {
        ButtonTarget.open_payment => ButtonTextActionPremiumShop,
        ButtonTarget.open_ingame_shop => ButtonTextActionInGameShop,
        _ => ButtonTextActionNone,
    };
}
