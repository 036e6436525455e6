/*
 * Runs one of five commands on the levels of a folder, picked by the first argument and the number
 * of those that follow. Choice turns folder and numbers into levels, and the class behind the
 * command does the work. The exit code is 0 after a command, 1 if reading or writing failed and 2
 * if the arguments fit no command.
 */
using Pelorin.LevelLab;
using Pelorin.LevelLab.Games;
using Pelorin.LevelLab.Months;
using Pelorin.LevelLab.Pictures;
using Pelorin.LevelLab.Replays;
using Pelorin.LevelLab.Tuning;

const string Usage = """
    usage: LevelLab measure LEVELS [NUMBER...]             plays each level 500 times in every style
           LevelLab tune LEVELS [NUMBER...]                changes goals and late colours until the difficulty is right
           LevelLab month LEVELS                           plays a month without ever paying: what it earns, and how long it waits
           LevelLab replay LEVELS [NUMBER...]              prints numbers that are the same wherever the rules are
           LevelLab draw LEVELS PICTURE.png [NUMBER...]    shows how levels begin
    LEVELS is a folder such as content/levels; numbers choose some of its levels, "10-15" several at once.
    """;

try
{
    switch (args)
    {
        case ["measure", var folder, .. var numbers]:
            Measurement.Print(Choice.Of(folder, numbers));
            return 0;

        case ["tune", var folder, .. var numbers]:
            foreach (var level in Choice.Of(folder, numbers))
            {
                // Levels are tuned and measured one by one, so each result is printed before the
                // next level begins.
                new Tuner(level).Tune();
                Measurement.Print([level]);
            }

            return 0;

        case ["month", var folder]:
            MonthForFree.Print(Choice.Of(folder, []));
            return 0;

        case ["replay", var folder, .. var numbers]:
            Console.Write(LevelFingerprints.Of(Choice.Of(folder, numbers)));
            return 0;

        // A picture name without this ending fits no case and leads to the usage text, so swapped
        // arguments don't reach the drawing.
        case ["draw", var folder, var picture, .. var numbers] when picture.EndsWith(".png"):
            PictureSheet.Save(Choice.Of(folder, numbers), picture, pixelsPerLevel: 400);
            return 0;

        default:
            Console.Error.WriteLine(Usage);
            return 2;
    }
}
catch (IOException exception)
{
    // A missing folder or file ends in a short message; exceptions of other kinds still surface
    // with their stack trace.
    Console.Error.WriteLine(exception.Message);
    return 1;
}
