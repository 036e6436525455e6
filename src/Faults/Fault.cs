namespace Pelorin.Faults;

/// <summary>What is wrong with a file of the content and where, worded so that the build and editors can jump to the line.</summary>
public class Fault(string file, int line, string problem) : Exception($"{file}({line}): error CONTENT1: {problem}")
{
    public string File => file;

    public int Line => line;

    public string Problem => problem;

    /// <summary>Names them to the build, which has to stop if there are any.</summary>
    public static bool Report(IReadOnlyCollection<Fault> faults)
    {
        foreach (var fault in faults)
        {
            Console.Error.WriteLine(fault);
        }

        return faults.Count > 0;
    }

    public override string ToString() => Message;
}
