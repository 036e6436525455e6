/*
 * Keeps the live particles of one system in the first Count slots of an array, and ages, moves and
 * draws them. Newborns come in through Add; Move then runs once for each frame that the system
 * plays and also drops the dead. Gravity, drag, growth and colour over life are read from the
 * system at each call, so a change reaches particles already flying.
 */
namespace Vostrel.Engine.Particles;

/// <summary>The particles of a system that are in the air.</summary>
internal sealed class ParticleSwarm(ParticleSystem system)
{
    private const int MostParticles = 2000;
    private const float EarthGravity = 9.81f;

    private Particle[] particles = [];

    public int Count { get; private set; }

    /// <summary>In the space in which they fly.</summary>
    public Rectangle Bounds
    {
        get
        {
            if (Count == 0)
            {
                return default;
            }

            var (min, max, size) = (particles[0].Position, particles[0].Position, 0f);
            foreach (ref readonly var particle in particles.AsSpan(0, Count))
            {
                min = Vector2.Min(min, particle.Position);
                max = Vector2.Max(max, particle.Position);
                size = Math.Max(size, particle.Size);
            }

            // One margin serves all: the largest size times the larger end of the growth,
            // whichever particles these belong to.
            return Rectangle.Between(min, max).Expand(size * Math.Max(system.Growth.AtBirth, system.Growth.AtDeath));
        }
    }

    /// <summary>Adds one that was born so many seconds ago.</summary>
    public void Add(Particle particle, float age)
    {
        // The age is flown in a single step, so one born 0.01 s before the frame's end starts 0.01
        // s along its path. If its life is already over, it is never stored.
        if (Count == MostParticles || !Move(ref particle, age, DragFactor(age)))
        {
            return;
        }

        if (Count == particles.Length)
        {
            Array.Resize(ref particles, Math.Max(32, 2 * Count));
        }

        particles[Count++] = particle;
    }

    /// <summary>
    /// The array stays for reuse; slots from Count on are stale.
    /// </summary>
    public void Clear() => Count = 0;

    public void Move(float seconds)
    {
        var drag = DragFactor(seconds);
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            if (Move(ref particles[i], seconds, drag))
            {
                // Survivors close up in their order. As kept never passes i, no unread particle is
                // overwritten: if slot 1 of three dies, slot 2 moves into it.
                particles[kept++] = particles[i];
            }
        }

        Count = kept;
    }

    public void Draw(Painter painter, in Matrix3x2 toWorld)
    {
        var sprites = system.Sprites;
        var (atBirth, atDeath) = system.Growth;
        foreach (ref readonly var particle in particles.AsSpan(0, Count))
        {
            // The picture was picked at birth, and the list may have been replaced since.
            if (particle.Picture >= sprites.Count || sprites[particle.Picture] is not { } sprite)
            {
                continue;
            }

            var progress = particle.Age / particle.Lifetime;
            var size = particle.Size * float.Lerp(atBirth, atDeath, system.GrowthEase.At(progress));
            // Fits the longer side to the size: a 4 by 2 sprite at size 1 gets scale 0.25 and
            // covers 1 by 0.5.
            var scale = size / Math.Max(sprite.Size.X, sprite.Size.Y);
            var (sine, cosine) = MathF.SinCos(particle.Rotation * (MathF.PI / 180));
            var placement = new Matrix3x2(
                scale * cosine, scale * sine,
                -scale * sine, scale * cosine,
                particle.Position.X, particle.Position.Y);
            var tint = particle.Color * system.ColorOverLife.At(progress, particle.Blend) * system.Color;
            painter.Draw(sprite, placement * toWorld, tint);
        }
    }

    /// <summary>False when its life is over.</summary>
    private bool Move(ref Particle particle, float seconds, float drag)
    {
        particle.Age += seconds;
        particle.Velocity.Y -= system.Gravity * EarthGravity * seconds;
        particle.Velocity *= drag;
        particle.Position += particle.Velocity * seconds;
        particle.Rotation += particle.Spin * seconds;
        return particle.Age < particle.Lifetime;
    }

    /// <summary>
    /// An exponential makes the slowing independent of frame length: two steps of 0.5 s multiply to
    /// the same factor as one of 1 s.
    /// </summary>
    private float DragFactor(float seconds) => system.Drag == 0 ? 1 : MathF.Exp(-system.Drag * seconds);
}
