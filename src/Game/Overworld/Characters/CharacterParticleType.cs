/*
 * Keys the effects of CharacterParticles, whose Build throws for a value without a case.
 */
namespace Pelorin.Overworld;

public enum CharacterParticleType
{
    WateringCanWater = 0,
    CharacterSparkle = 1,
}
