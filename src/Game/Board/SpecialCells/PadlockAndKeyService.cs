using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>Lets keys fly to their padlocks.</summary>
public sealed class PadlockAndKeyService : Component, IService
{
    /// <summary>A key flies or a padlock opens.</summary>
    public bool KeyOrPadlockActive => ServiceManager.GetService<GameService>().Playback.IsWaitingFor(BoardStage.Unlock);
}
