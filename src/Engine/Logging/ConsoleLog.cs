/*
 * Prints information to standard output, and only while Log.ShowsInformation is set; all other
 * kinds go to standard error.
 */
namespace Vostrel.Engine.Logging;

internal static class ConsoleLog
{
    public static void Write(LogEntry entry)
    {
        switch (entry.Kind)
        {
            case LogKind.Info:
                if (Log.ShowsInformation)
                {
                    Console.Out.WriteLine(entry.Text);
                }

                break;
            case LogKind.Exception:
                Console.Error.WriteLine($"exception in {entry.Context}: {entry.Text}{Environment.NewLine}{entry.Stack}");
                break;
            // Warnings, errors and asserts, as in "warning: text". Their stack isn't printed; only
            // listeners get it.
            default:
                Console.Error.WriteLine($"{entry.Kind.ToString().ToLowerInvariant()}: {entry.Text}");
                break;
        }
    }
}
