/*
 * Keeps a header counter in step with a collecting objective. Setup shows the starting number and
 * subscribes UpdateCounter, which from then on rewrites the number with a collide sound for a
 * positive count, and at the first count of 0 plays the completion once.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A counter in the header that collected things fly to.</summary>
public sealed partial class ObjectiveUIMinigame : ObjectiveUI
{
    private static readonly SoundEnum[] CollideSounds =
        [SoundEnum.MissionCollide, SoundEnum.MissionCollideTwo, SoundEnum.MissionCollideThree];

    private int nextSound;
    private bool isComplete;

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    public void Setup(CollectingObjective objective)
    {
        // Goes first, because it writes the configured count that a positive CurrentCount then
        // replaces.
        Setup(objective.Data);
        if (objective.CurrentCount > 0)
        {
            // Of soap only the board knows how much there is.
            Counter.Text = objective.CurrentCount.ToString();
        }

        objective.OnCountChange += UpdateCounter;
    }

    /// <summary>Gives way under something that has just arrived.</summary>
    public void Knock() => Picture.Node.Knock(0.35f, 0.25f);

    private void UpdateCounter(int newCount)
    {
        if (newCount > 0)
        {
            PlayMissionCollideSound();
            Counter.Text = newCount.ToString();
        }
        else if (!isComplete)
        {
            // Set before the finish plays, so that further reports of 0 change nothing.
            isComplete = true;
            Audio.Play(SoundEnum.MissionComplete, SoundBus.SFX, 0.75f, playSoundEffectOnce: true);
            ShowCompleted();
        }
    }

    private void PlayMissionCollideSound()
    {
        Audio.Play(CollideSounds[nextSound], SoundBus.SFX, 0.15f, PitchState.HalfStep, playSoundEffectOnce: true);
        // Runs 0, 1, 2 and back to 0, which keeps it inside the array.
        nextSound = (nextSound + 1) % CollideSounds.Length;
    }
}
