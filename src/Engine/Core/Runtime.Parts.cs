namespace Vostrel.Engine;

/// <summary>The parts of the engine that take their turn in every frame, in the order of <see cref="Step"/>.</summary>
public sealed partial class Runtime
{
    private readonly PointerRouter pointerRouter;

    public Screen Screen { get; } = new();

    public Renderer Renderer { get; }

    public Audience Audience { get; } = new();

    public InputState Input { get; } = new();

    public Picker Picker { get; }

    public Focus Focus { get; } = new();

    /// <summary>Read when the first text is shown.</summary>
    public FontLibrary Fonts => field ??= FontLibrary.BesideProgram();

    internal Arranger Arranger { get; } = new();

    public TweenRunner Tweens { get; } = new();

    /// <summary>The host takes its samples, or lets it go on by the clock where nobody listens.</summary>
    public Mixer Mixer { get; } = new();

    /// <summary>Keys, pointer and touches of this frame, then the events for what lies under them.</summary>
    private void ReadInput()
    {
        Renderer.FitCanvases();
        Input.Read();
        pointerRouter.Run();
    }

    /// <summary>Assets that have arrived. Web requests are asked by those who wait for them.</summary>
    private void CompleteLoads() => platform?.Assets.Pump();

    /// <summary>Animation machines, then tweens, then particles.</summary>
    private void RunMotion()
    {
        foreach (var machine in Active<AnimationMachine>())
        {
            machine.RunFrame(Clock);
        }

        Tweens.RunFrame(Clock);
        foreach (var system in Active<ParticleSystem>())
        {
            system.RunFrame(Clock);
        }
    }

    internal void ArrangeInterface()
    {
        Renderer.FitCanvases();
        Arranger.RunFrame();
    }
}
