namespace Pelorin;

/// <summary>The scene that the game starts in. Only its kept root outlives it.</summary>
internal static class LoadingScene
{
    public static void Build(Scene scene)
    {
        var root = new Node("SERVICES");
        new Node("MODULES", root);
        root.Add<Bootstrap>();
        scene.Add(root);
    }
}
