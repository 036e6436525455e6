/*
 * Fills a scene with the camera, the room, the characters and the interface of the clinic. Build
 * attaches the components to each node before it hands that node to the scene, and the three
 * larger interfaces build their own nodes.
 */
namespace Pelorin;

/// <summary>The clinic: a camera that looks at it, the interface around it, and room for whoever is in it.</summary>
internal static class EnvironmentScene
{
    public static void Build(Scene scene)
    {
        // Without a plan the background is black and the camera starts at the default position, so
        // the scene can be built either way.
        var plan = RoomPlan.Current;
        Runtime.Current.Renderer.Background = Color.FromHex(plan?.Background ?? "#000000");
        var camera = new Node("camera") { Position = plan?.CameraStart ?? default };
        camera.Add(new Camera { HalfHeight = OverworldCameraService.StartOrthoSize });
        camera.Add<QualityHandler>();
        scene.Add(camera);

        var room = new Node("room");
        room.Add<SpriteRaycaster>();
        room.Add<EnvironmentService>();
        scene.Add(room);

        var characters = new Node("characters");
        characters.Add<CharacterService>();
        characters.Add<CharacterBonesService>();
        scene.Add(characters);

        var pins = new UiNode("pins");
        pins.Add(new ScreenCanvas { Layer = Layer.OverworldInterface });
        pins.Add(new OverworldTrackedUIService { Canvas = pins });
        scene.Add(pins);
        scene.Add(MainUIService.Build());
        scene.Add(DialogueInterfaceService.Build());
        scene.Add(MessageTextUI.Build());
    }
}
