namespace Vostrel.Engine.Sound;

/// <summary>The stretch of sound that is mixed in one go; gains glide across it.</summary>
internal static class Block
{
    public const int Frames = Mixer.SampleRate / 200;
    public const int Samples = Frames * 2;
}
