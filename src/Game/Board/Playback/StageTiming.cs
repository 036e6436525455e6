namespace Pelorin.BubbleMinigame;

/// <summary>How a step of each kind is shown. All times are in seconds of the game.</summary>
/// <param name="Delay">After the step before it.</param>
/// <param name="RingSeconds">From one ring to the next.</param>
/// <param name="LeastSeconds">The next step does not begin sooner, so that the player has seen this one.</param>
/// <param name="NeedsRest">It begins when nothing moves any more.</param>
/// <param name="HoldsTaps">The player waits until it is over and everything has landed.</param>
internal readonly record struct StageTiming(
    float Delay = 0, float RingSeconds = 0, float LeastSeconds = 0, bool NeedsRest = false, bool HoldsTaps = false)
{
    private static readonly StageTiming[] Timings = [.. Enum.GetValues<BoardStage>().Select(Find)];

    public static StageTiming Of(BoardStage stage) => Timings[(int)stage];

    private static StageTiming Find(BoardStage stage) => stage switch
    {
        BoardStage.Pop => new(RingSeconds: 0.02f),
        BoardStage.Fall => new(Delay: 0.03f),
        BoardStage.Produce => new(Delay: 0.15f, RingSeconds: 0.1f, HoldsTaps: true),
        BoardStage.CollectBones => new(NeedsRest: true),
        BoardStage.MoveBelts => new(LeastSeconds: ConveyorBelt.StepSeconds, NeedsRest: true, HoldsTaps: true),
        BoardStage.Trigger => new(NeedsRest: true, HoldsTaps: true),
        BoardStage.SpreadSoap or BoardStage.Outcome => default,
        BoardStage.Blast => new(RingSeconds: 0.03f, LeastSeconds: 0.18f, HoldsTaps: true),
        BoardStage.ColorWave => new(RingSeconds: 0.1f, LeastSeconds: 0.15f, HoldsTaps: true),
        BoardStage.PaintLines or BoardStage.ClearBoard => new(RingSeconds: 0.03f, HoldsTaps: true),
        BoardStage.PlaceBonusPowerups => new(RingSeconds: 0.3f, HoldsTaps: true),
        _ => new(HoldsTaps: true),
    };
}
