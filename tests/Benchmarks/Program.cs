/*
 * Runs the benchmark that the first argument names, in exact case; without a known name it lists
 * the choices.
 */
using Pelorin.Benchmarks;

Action? benchmark = args.FirstOrDefault() switch
{
    "board" => BoardTaps.Run,
    "clinic" => ClinicBenchmark.Run,
    "drawing" => DrawingBenchmark.Run,
    "level" => LevelBenchmark.Run,
    "motion" => MotionBenchmark.Run,
    "rest" => RestBenchmark.Run,
    "saving" => SavingBenchmark.Run,
    "shop" => ShopBenchmark.Run,
    "start" => StartBenchmark.Run,
    "text" => TextBenchmark.Run,
    _ => null,
};

// A new benchmark needs its name both here and in the switch.
if (benchmark is null)
{
    Console.WriteLine("Say which: board, clinic, drawing, level, motion, rest, saving, shop, start, text");
}
else
{
    benchmark();
}
