namespace Vostrel.Engine.Particles;

/// <summary>How particles come into the air.</summary>
public sealed partial class ParticleSystem
{
    /// <summary>From the space in which the particles fly.</summary>
    private Matrix3x2 ToWorld => StaysBehind ? Matrix3x2.Identity : FromNode;

    private Matrix3x2 FromNode => Node is UiNode
        ? Matrix3x2.CreateScale(WorldCanvas.UnitsPerWorldUnit) * Node.ToWorld
        : Node.ToWorld;

    /// <summary>
    /// Sends out particles at once, besides those that come by themselves: one system serves any number of places.
    /// </summary>
    /// <param name="place">In the space of the node.</param>
    /// <param name="force">How much faster than usual they fly.</param>
    public void Emit(int count, Vector2 place, Color color, float force = 1)
    {
        if (!IsActive)
        {
            return;
        }

        IsPlaying = true;
        count = ParticleEmitter.Multiply(count);
        for (var i = 0; i < count; i++)
        {
            var particle = MakeParticle();
            particle.Position += place;
            particle.Velocity *= force;
            particle.Color *= color;
            AddParticle(particle, age: 0);
        }
    }

    /// <summary>One more particle, born so many seconds before the end of this frame.</summary>
    internal void Spawn(float age) => AddParticle(MakeParticle(), age);

    private Particle MakeParticle()
    {
        var (place, way) = Shape.Pick(Random);
        return new()
        {
            Position = place,
            Velocity = way * Speed.Pick(Random),
            Lifetime = Lifetime.Pick(Random),
            Size = Size.Pick(Random),
            Rotation = Angle.Pick(Random),
            Spin = Spin.Pick(Random),
            Blend = Random.Fraction(),
            Picture = Random.Range(0, Sprites.Count),
            Color = StartColor.At(emitter.Progress, Random.Fraction()),
        };
    }

    private void AddParticle(Particle particle, float age)
    {
        if (StaysBehind)
        {
            var fromNode = FromNode;
            var passed = frameSeconds > 0 ? movement * (age / frameSeconds) : Vector2.Zero;
            particle.Position = Vector2.Transform(particle.Position, fromNode) - passed;
            particle.Velocity = Vector2.TransformNormal(particle.Velocity, fromNode);
            particle.Size *= MathF.Sqrt(MathF.Abs(fromNode.GetDeterminant()));
            particle.Rotation += Node.Rotation;
        }

        swarm.Add(particle, age);
    }
}
