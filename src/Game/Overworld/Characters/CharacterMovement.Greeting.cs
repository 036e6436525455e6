namespace Pelorin.Overworld;

/// <summary>What it does when the player taps it.</summary>
public sealed partial class CharacterMovement
{
    private const float TowardsViewer = 225;

    private static readonly string[] Greetings = [CharacterStates.Wave, CharacterStates.Wag];

    /// <summary>Interrupts a rest, but no walk and no cutscene.</summary>
    public void Greet()
    {
        if (PlayerIsMoving || IsMovingByCmd)
        {
            return;
        }

        StopRoutines();
        Run(Live());
        Look(TowardsViewer);
        if (Greetings.FirstOrDefault(PlayerAnimator.StateNames.Contains) is { } greeting)
        {
            PlayerAnimator.SetTrigger(greeting);
        }
    }
}
