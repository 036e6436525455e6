namespace Pelorin;

/// <summary>The clinic and its rooms.</summary>
internal static class EnvironmentScene
{
    public static void Build(Scene scene)
    {
    }
}
