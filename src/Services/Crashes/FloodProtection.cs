namespace Vostrel.Modules.ExceptionHandler;

/// <summary>An error that comes in every frame is reported a few times a minute.</summary>
internal sealed class FloodProtection
{
    private const int Counter = 10;
    private const double ResetTime = 60;

    private readonly Dictionary<string, (int Count, double Last)> floods = [];

    /// <param name="now">In seconds, by a clock that nobody can set.</param>
    public bool Allows(string signature, double now)
    {
        var (count, last) = floods.GetValueOrDefault(signature);
        if (last + ResetTime < now)
        {
            count = 0;
        }

        if (count > Counter)
        {
            return false;
        }

        floods[signature] = (count + 1, now);
        return true;
    }
}
