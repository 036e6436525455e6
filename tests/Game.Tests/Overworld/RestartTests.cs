/*
 * Runs the game three times on one Machine and checks in the last run what the second has changed.
 * The first run only records finished levels and cutscenes. The later two go through Start, which
 * waits for the room, because the sofa and the people are asked of services that need a loaded
 * one.
 */
namespace Pelorin.Tests.Overworld;

public sealed class RestartTests : IDisposable
{
    private readonly Machine machine = new();

    /// <summary>
    /// Looked up at each use, so that the check after the restart asks the services registered by
    /// then.
    /// </summary>
    private static PLAsset Sofa =>
        ServiceManager.GetService<EnvironmentService>().GetCurrentPLAssets().First(thing => thing.Data.Name == "Foyer/sofa");

    public void Dispose() => machine.Dispose();

    /// <summary>Whoever opens the game again finds the clinic, its people and the next level as they were.</summary>
    [Fact]
    public void EverythingIsThereAfterARestart()
    {
        var account = machine.Start();
        account.SetFinishedLevels([1, 2]);
        account.SetFinishedCutscenes([0, 1, 2]);
        machine.Quit();
        account = Start();
        account.SetAvailableLevels([3]);
        account.SetPlayerStars(4);
        account.SetCameraZoom(11);
        Sofa.SetVariant(3);
        machine.Quit();

        account = Start();
        Assert.Equal((3, 4), (account.GetAvailableLevels()[0], account.GetPlayerStars()));
        Assert.EndsWith("sofa/classic", Sofa.View.Sprite!.Name);
        Assert.Equal(11, Camera.Main!.HalfHeight);
        Assert.NotNull(ServiceManager.GetService<CharacterService>().GetCharacterFromId(CharacterId.RivodaCoat));
    }

    private PlayerAccountService Start()
    {
        var account = machine.Start();
        machine.StepUntil(() => ServiceManager.GetService<EnvironmentService>().GetCurrentEnvironment() is { IsLoading: false });
        // Three seconds more let pictures and people arrive after the room itself.
        machine.StepSeconds(3);
        return account;
    }
}
