namespace Vostrel.Engine;

/// <summary>May show something for a while that players watch without a touch, such as a story.</summary>
[Tracked]
public interface IPerforming
{
    bool IsPerforming { get; }
}
