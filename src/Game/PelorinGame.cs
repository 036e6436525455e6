using Vostrel.Engine.Application;

namespace Pelorin;

/// <summary>Where the game begins: a host makes a runtime and hands it over.</summary>
public static class PelorinGame
{
    public static readonly ProgramInfo Program = new("Pelorin", "com.vostrel.pelorin", "1.4.0");

    public static void Start(Runtime runtime)
    {
    }
}
