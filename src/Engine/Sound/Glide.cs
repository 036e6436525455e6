namespace Vostrel.Engine.Sound;

/// <summary>A gain that follows its target over a few blocks, so that a jump is never heard as a click.</summary>
internal struct Glide(float value)
{
    private const float SharePerBlock = 0.5f;
    private const float Inaudible = 0.0001f;

    public float Value { get; private set; } = value;

    /// <summary>The change per frame of the coming block.</summary>
    public float StepToward(float target)
    {
        var distance = target - Value;
        var change = Math.Abs(distance) < Inaudible ? distance : distance * SharePerBlock;
        Value += change;
        return change / Block.Frames;
    }
}
