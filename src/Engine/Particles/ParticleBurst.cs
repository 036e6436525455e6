namespace Vostrel.Engine.Particles;

/// <summary>So many particles at once. Of 29.5 there are 29 or 30, each half of the time.</summary>
public readonly record struct ParticleBurst(float Seconds, float Count);
