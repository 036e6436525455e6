/*
 * Checks that marked methods run by their key combination, that a toggled one goes off with a
 * change of scene, and that the game's own assembly has marked methods exactly when its
 * configuration isn't Release. The first test registers a small service, lets a CheatManager
 * search this test assembly, and reads from the service what the struck keys have called.
 */
#define BUILD_DEBUG

using System.Reflection;

namespace Pelorin.Tests.DevTools;

/// <summary>Release builds of the game have no cheats, so this file marks its own.</summary>
public sealed class CheatTests
{
    private readonly StartedGame game = new();

    [Fact]
    public void CheatsRunByKeyAndSwitchesGoOffWithTheScene()
    {
        game.StepUntil(() => game.SceneName == SceneNames.Minigame);
        var service = ServiceManager.Register<CheatedService>();
        var cheats = new Node("cheats").Spawn();
        // The manager has to outlive the change of scene below, which it is to answer by switching
        // off.
        cheats.KeepAcrossScenes();
        cheats.Add(new CheatManager()).Register(typeof(CheatTests).Assembly);
        game.StepSeconds(5);

        var keys = game.Runtime.Input.Queue;
        keys.PressKey(Key.LeftShift);
        game.Host.Strike(Key.C);
        Assert.Equal(0, service.Calls);
        // Shift is still held from before, so C now has both its modifiers, and so has T.
        keys.PressKey(Key.LeftControl);
        game.Host.Strike(Key.C);
        game.Host.Strike(Key.T);
        Assert.Equal((1, true), (service.Calls, service.IsOn));

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        game.StepSeconds(5);
        // IsOn changes only through Switch, so somebody must have called it with false.
        Assert.False(service.IsOn);
    }

    [Fact]
    public void DevelopersHaveThemAndPlayersHaveNone()
    {
        var assembly = typeof(PelorinGame).Assembly;
        Assert.Equal(
            assembly.GetCustomAttribute<AssemblyConfigurationAttribute>()!.Configuration != "Release",
            assembly.GetTypes().SelectMany(type => type.GetMethods()).Any(method => Attribute.IsDefined(method, typeof(CheatAttribute))));
    }

    public sealed class CheatedService : IService
    {
        public int Calls { get; private set; }

        public bool IsOn { get; private set; }

        [Cheat(Key.C, CSHotkey.Ctrl | CSHotkey.Shift)]
        public void Call() => Calls++;

        [Cheat(Key.T, CSHotkey.Ctrl | CSHotkey.Shift, IsToggle = true)]
        public void Switch(bool on) => IsOn = on;
    }
}
