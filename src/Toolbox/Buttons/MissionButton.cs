namespace Pelorin.UI;

/// <summary>Shows the number of the mission that the player has come to.</summary>
public sealed class MissionButton : Component
{
    private const int FirstMission = 15;

    public required Label MissionNumber { get; init; }

    public void IncreaseMissionNumber(int newNumber) => MissionNumber.Text = $"{newNumber}";

    protected override void Started() => IncreaseMissionNumber(FirstMission);
}
