namespace Pelorin.Overworld;

/// <summary>What somebody does who has nothing to do.</summary>
internal enum Habit
{
    Stretch,
    Knit,
    LookAtWatch,
    Dance,
    Skip,
    StrokeBeard,
    SmoothHair,
}
