/*
 * Plays the fireworks sound, slightly delayed, whenever the game service reports a win;
 * StartFirework can also be called directly.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The feast after a win.</summary>
public sealed class FireworkService : Component, IService
{
    public void OnAllRegistered() => ServiceManager.GetService<GameService>().OnWonDetected += StartFirework;

    public void StartFirework() =>
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.Fireworks, SoundBus.SFX, 1, playDelayed: 0.5f);
}
