namespace Pelorin.Audio;

/// <summary>How much a sound differs from one time to the next.</summary>
public enum PitchState
{
    None = 0,

    /// <summary>By less than half a tone.</summary>
    Cents = 1,

    /// <summary>By one half tone or a few.</summary>
    HalfStep = 2,
}
