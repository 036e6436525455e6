namespace Pelorin.Utility.Animators;

public enum AnimationType
{
    Loop = 0,

    /// <summary>There and back again.</summary>
    Ping = 1,

    Once = 2,
}
