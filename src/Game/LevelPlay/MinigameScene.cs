namespace Pelorin;

/// <summary>A level of the bubble game.</summary>
internal static class MinigameScene
{
    public static void Build(Scene scene)
    {
    }
}
