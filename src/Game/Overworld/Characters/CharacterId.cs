namespace Pelorin.Overworld;

/// <summary>Everybody in and around the clinic. Data name them by number or by name.</summary>
public enum CharacterId
{
    None,
    RivodaCasual,
    Dog,
    Doerte,
    Notary,
    Dormouse,
    RivodaCoat,
    Luise,
    Marille,
    Max,
    CatMarille,
    KittenWhiteFuyu,
    KittenBlackAki,
    KittenMixHaru,
    ParrotFirstPayment,
    Bunny,
    Arnold,
    Richard,
}
