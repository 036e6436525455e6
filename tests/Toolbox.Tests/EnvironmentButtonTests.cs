/*
 * Checks that a button to another room leaves its parent sign inactive after one finished cutscene
 * and active after two.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class EnvironmentButtonTests
{
    [Fact]
    public void ItIsThereOnceThereIsMoreThanOneRoomToGoTo()
    {
        var account = new ClinicStage().Account;
        Assert.Equal((false, true), (IsSeenAfter(0), IsSeenAfter(0, 1)));

        bool IsSeenAfter(params List<int> cutscenes)
        {
            // Set before the button is added, so it finds these cutscenes when it starts.
            account.SetFinishedCutscenes(cutscenes);
            var sign = new UiNode("sign").Spawn();
            new UiNode("button", sign).Add(new EnvironmentChangerButton { NewEnvironmentType = EnvironmentType.Kitchen });
            return sign.Active;
        }
    }
}
