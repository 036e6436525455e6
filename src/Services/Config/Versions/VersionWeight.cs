using System.Globalization;

namespace Vostrel.Services.Configuration;

/// <summary>Puts versions such as "1.4.2" in order.</summary>
internal static class VersionWeight
{
    private const int PartSize = 1000;
    private const int PartsOfVersion = 3;

    /// <summary>None for texts that are no version.</summary>
    public static long? Of(string version)
    {
        long weight = 0;
        foreach (var part in version.Split('.'))
        {
            if (!long.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            {
                return null;
            }

            weight = weight * PartSize + number;
        }

        return weight;
    }

    /// <summary>The lightest version of a release such as "1.4".</summary>
    public static long FirstOf(string release) => Of(release + ".0") ?? 0;

    /// <summary>The heaviest version that a release can use.</summary>
    public static long LastOf(string release)
    {
        while (release.Split('.').Length < PartsOfVersion)
        {
            release += ".000";
        }

        return (Of(release) ?? 0) + PartSize - 1;
    }

    /// <summary>"1.4" for the game's version "1.4.7".</summary>
    public static string ReleaseOf(string gameVersion) => string.Join('.', gameVersion.Split('.').Take(2));
}
