namespace Vostrel.Engine.Particles;

internal struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Rotation;
    public float Spin;
    public Color Color;

    /// <summary>Its place between two colours.</summary>
    public float Blend;

    /// <summary>The number of its picture.</summary>
    public int Picture;
}
