/*
 * Turns the steps and sounds that a puppet reports into audio. Created subscribes to both events
 * of the body, and either one is played only while the character's sprite is in view.
 */
namespace Pelorin.Overworld;

/// <summary>Lets steps and voices be heard of whoever is in view.</summary>
public sealed class CharacterSound(Puppet body) : Component
{
    /// <summary>Of those who only stroll about.</summary>
    private const float QuietSteps = 0.25f;

    private SpriteView? view;

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    /// <summary>
    /// The sprite is looked up on first use and kept. As long as none is found, the search is
    /// repeated at the next call and the character counts as unheard.
    /// </summary>
    private bool IsHeard => (view ??= Node.GetInChildren<SpriteView>())?.IsInView == true;

    public void OnWalkTrigger()
    {
        if (IsHeard)
        {
            var volume = Node.Get<CharacterMovement>()!.IsMovingByCmd ? 1 : QuietSteps;
            Audio.Play(SoundEnum.Walking, SoundBus.Cutscenes, volume, PitchState.Cents);
        }
    }

    public void PlaySound(string audioEnumString)
    {
        // The name is parsed before the view is checked, so a wrong name is logged even for
        // somebody out of view.
        if (!Enum.TryParse<SoundEnum>(audioEnumString, out var sound))
        {
            Log.Error($"There is no sound \"{audioEnumString}\" for {Node.Name}.");
        }
        else if (IsHeard)
        {
            ServiceManager.GetService<CharacterAudioService>().PlayClip(sound);
        }
    }

    protected override void Created()
    {
        body.Stepped += OnWalkTrigger;
        body.Sounded += PlaySound;
    }
}
