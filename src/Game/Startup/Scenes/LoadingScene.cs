using Pelorin.Miscellaneous;

namespace Pelorin;

/// <summary>The scene that the game starts in. Its one root outlives it, with the global services and all that covers the game.</summary>
internal static class LoadingScene
{
    public static void Build(Scene scene)
    {
        var root = new Node("SERVICES");
        root.Add<Bootstrap>();
        root.Add<VostrelModulesService>();
        new Node("MODULES", root);
        PLPopupService.Build(root);
        FadeOverlayService.Build(root);
        ArtworkOverlayService.Build(root);
        IntroService.Build(root);
        var loadingScreen = PLLoadingScreen.Build(root);
        root.Add(new LoadingScreenService { LoadingScreen = loadingScreen });
        root.Add(new LoadingService { DefaultLoadingScreen = loadingScreen });
        scene.Add(root);

        var camera = new Node("camera");
        camera.Add<Camera>();
        scene.Add(camera);
    }
}
