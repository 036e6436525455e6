using Pelorin.Benchmarks;

Action? benchmark = args.FirstOrDefault() switch
{
    "board" => BoardTaps.Run,
    "drawing" => DrawingBenchmark.Run,
    "motion" => MotionBenchmark.Run,
    "saving" => SavingBenchmark.Run,
    "text" => TextBenchmark.Run,
    _ => null,
};

if (benchmark is null)
    Console.WriteLine("Say which: board, drawing, motion, saving, text");
else
    benchmark();
