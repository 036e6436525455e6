namespace Pelorin.Tests.Framework;

internal static class LoggedFaults
{
    /// <summary>Errors and exceptions that the game logs from now on.</summary>
    public static List<string> Collect()
    {
        var faults = new List<string>();
        Log.Written += entry =>
        {
            if (entry.Kind is LogKind.Error or LogKind.Exception)
            {
                faults.Add(entry.Text);
            }
        };
        return faults;
    }
}
