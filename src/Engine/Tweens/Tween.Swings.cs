/*
 * Builds knocks and shakes out of the ordinary To. The strength goes in where the end value would,
 * and a local function serves as the way, adding a share of that strength to the resting value.
 * Swing gives a share of 0 at part 0 and at part 1, so the value comes back to rest.
 */
namespace Vostrel.Engine.Tweens;

public readonly partial record struct Tween
{
    /// <summary>The knock and the shake for any value; <see cref="NodeSwings"/> says what their numbers mean.</summary>
    public static Tween Punch<TTarget>(
        Node owner,
        TTarget target,
        Property<TTarget, float> property,
        float strength,
        float seconds,
        int vibrato = 10,
        float elasticity = 1)
        where TTarget : class
    {
        // Half a second at 10 swings a second gives 5; a tenth gives 1, which is raised to 2.
        var swings = Swing.CountIn(seconds, vibrato);
        // Swing softens each turn by itself; another ease on top would crowd the swings together
        // in time.
        return To(owner, target, property, strength, seconds, Swung).SetEase(Ease.Linear);

        // With 5 swings and elasticity 1 the turns reach 1, -0.75, 0.5, -0.25 and 0 of the
        // strength.
        float Swung(float rest, float by, float part) => rest + by * Swing.Punch(part, swings, elasticity);
    }

    public static Tween Punch<TTarget>(
        Node owner,
        TTarget target,
        Property<TTarget, Vector2> property,
        Vector2 strength,
        float seconds,
        int vibrato = 10,
        float elasticity = 1)
        where TTarget : class
    {
        var swings = Swing.CountIn(seconds, vibrato);
        return To(owner, target, property, strength, seconds, Swung).SetEase(Ease.Linear);

        Vector2 Swung(Vector2 rest, Vector2 by, float part) => rest + by * Swing.Punch(part, swings, elasticity);
    }

    public static Tween Shake<TTarget>(
        Node owner,
        TTarget target,
        Property<TTarget, float> property,
        float strength,
        float seconds,
        int vibrato = 10,
        float randomness = 90,
        bool fadesOut = true)
        where TTarget : class
    {
        // The seed is drawn once for the whole tween, so that the turning points stay put from
        // step to step.
        var (swings, seed) = (Swing.CountIn(seconds, vibrato), Swing.NewSeed());
        return To(owner, target, property, strength, seconds, Swung).SetEase(Ease.Linear);

        // Only the X of the shake counts: up to 90 degrees of randomness shorten a swing without
        // carrying it to the other side.
        float Swung(float rest, float by, float part) => rest + by * Swing.Shake(part, swings, randomness, fadesOut, seed).X;
    }

    public static Tween Shake<TTarget>(
        Node owner,
        TTarget target,
        Property<TTarget, Vector2> property,
        Vector2 strength,
        float seconds,
        int vibrato = 10,
        float randomness = 90,
        bool fadesOut = true)
        where TTarget : class
    {
        var (swings, seed) = (Swing.CountIn(seconds, vibrato), Swing.NewSeed());
        return To(owner, target, property, strength, seconds, Swung).SetEase(Ease.Linear);

        // Strength works on each axis by itself, so a strength of 0 in Y keeps the shake level.
        Vector2 Swung(Vector2 rest, Vector2 by, float part) => rest + by * Swing.Shake(part, swings, randomness, fadesOut, seed);
    }
}
