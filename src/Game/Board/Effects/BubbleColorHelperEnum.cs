/*
 * Lists the uses a tint can have, each with a fixed number, so that adding or moving an entry
 * leaves the values of the others as they are.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What a tint of a piece's colour is for.</summary>
public enum BubbleColorHelperEnum
{
    SpecialIconColor = 0,
    ConnectionColor = 1,
    HammerGlitterColor = 2,
    ParticleRippleColor = 3,
    ParticleGlitterColor = 4,
    GlowSpriteColor = 5,
    ColorBangBrightColor = 6,
    ColorBangDarkColor = 7,
    ColorBombSpriteColor = 8,
    ColorBombBrightColor = 9,
    ColorBombDarkColor = 10,
    CrossColorChangerBrushColor = 11,
    CrossColorChangerParticleColor = 12,
    FullScreenText = 13,
    ConfettiCanonColor = 14,
}
