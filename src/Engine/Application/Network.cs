using System.Diagnostics;
using System.Net.NetworkInformation;

namespace Vostrel.Engine.Application;

/// <summary>Tells whether the machine is connected; cheap enough to be asked in every frame.</summary>
public sealed class Network
{
    private static readonly TimeSpan LooksAgainAfter = TimeSpan.FromSeconds(2);

    private Reachability lastSeen;
    private long lookedAt;

    /// <summary>Takes the place of the system's answer while it is set.</summary>
    public Reachability? Override { get; set; }

    public Reachability Reachability => Override ?? Ask();

    private Reachability Ask()
    {
        if (lookedAt == 0 || Stopwatch.GetElapsedTime(lookedAt) > LooksAgainAfter)
        {
            lastSeen = Look();
            lookedAt = Stopwatch.GetTimestamp();
        }

        return lastSeen;
    }

    // Where the system doesn't say, a request will show.
    private static Reachability Look()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable() ? Reachability.LocalNetwork : Reachability.None;
        }
        catch (NetworkInformationException)
        {
            return Reachability.LocalNetwork;
        }
    }
}
