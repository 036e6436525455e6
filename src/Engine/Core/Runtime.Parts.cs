namespace Vostrel.Engine;

/// <summary>The parts of the engine that take their turn in every frame, in the order of <see cref="Step"/>.</summary>
public sealed partial class Runtime
{
    private void SetUpParts()
    {
    }

    /// <summary>Keys, pointer and touches of this frame, then the events for what lies under them.</summary>
    private void ReadInput()
    {
    }

    /// <summary>Assets and web requests that have arrived.</summary>
    private void CompleteLoads()
    {
    }

    /// <summary>Animation machines, then tweens, then particles.</summary>
    private void RunMotion()
    {
    }

    private void ArrangeInterface()
    {
    }

    private void Draw()
    {
    }
}
