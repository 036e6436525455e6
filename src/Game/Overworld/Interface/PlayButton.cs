namespace Pelorin.UI.MainUI;

/// <summary>Leads into the next level, and beckons while there is nothing else to do.</summary>
public sealed partial class PlayButton : Component
{
    public required Button Button { get; init; }

    public required Label LevelText { get; init; }

    public required AnimationMachine Animator { get; init; }

    public required ParticleSystem Particles { get; init; }

    public void UpdatePlayButton(bool beckons)
    {
        Animator.SetTrigger(beckons ? "Idle" : "Nothing");
        if (beckons)
        {
            Particles.Play();
        }
        else
        {
            Particles.Stop();
        }
    }
}
