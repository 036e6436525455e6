namespace Vostrel.Quorvath.Extensions;

/// <summary>What may be assumed of a sequence that is needed more than once.</summary>
public enum RepeatAssume
{
    /// <summary>It can be read only once, and is kept for the other times.</summary>
    Nothing = 0,

    /// <summary>It can be read anew each time.</summary>
    MultipleEnumerations = 1,

    /// <summary>Its enumerator goes back to the start when it is reset.</summary>
    EnumeratorReset = 2,
}
