using Pelorin.Players;
using Vostrel.Engine.Application;
using Vostrel.Engine.Hosts;

namespace Pelorin.Benchmarks;

/// <summary>What everything is drawn on that is measured: the screen of a phone.</summary>
internal static class Stage
{
    public const int Width = 720;
    public const int Height = 1280;

    /// <summary>A game for it that begins without a question, and reads its files beside the play as it does for players.</summary>
    public static HeadlessHost Open()
    {
        var platform = Platform.ForTests();
        platform.Assets.WaitsForLoads = false;
        GivenConsent.On(platform);
        var host = new HeadlessHost(platform);
        host.Runtime.Screen.Resize(Width, Height);
        return host;
    }
}
