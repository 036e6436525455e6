/*
 * Holds two bounds to pick a number from; equal ones, as from a plain float, draw nothing from the
 * random source.
 */
namespace Vostrel.Engine.Particles;

/// <summary>One number, or any between two.</summary>
public readonly record struct FloatRange(float From, float To)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    internal float Pick(RandomSource random) => From == To ? From : random.Range(From, To);
}
