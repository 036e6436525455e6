using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>One of the player's tools, with the picture that does its work on the board.</summary>
internal abstract class Booster : Component
{
    public abstract BoosterType Type { get; }

    /// <summary>It is still doing something on the board.</summary>
    public bool IsAtWork { get; private set; }

    protected static GameService Game => ServiceManager.GetService<GameService>();

    protected static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static BoosterService Boosters => ServiceManager.GetService<BoosterService>();

    /// <summary>The place that the player has taken it from.</summary>
    protected Vector2 ButtonPosition => Boosters.GetSpecificBoosterButton(Type)?.Node.Position ?? default;

    public void Activate(Bubble bubble)
    {
        IsAtWork = true;
        Run(WorkOn(bubble));
    }

    /// <summary>Uses it in the rules, and shows it until its effect is over.</summary>
    protected abstract IEnumerator Work(Bubble bubble);

    /// <summary>The rules know the outcome at once; the player sees it in so many seconds.</summary>
    protected static void Hold(BoardStage stage, float seconds) => Game.Playback.Postpone(stage, Clock.Now + seconds);

    private IEnumerator WorkOn(Bubble bubble)
    {
        try
        {
            yield return Work(bubble);
        }
        finally
        {
            IsAtWork = false;
            if (IsAlive)
            {
                Boosters.DeselectBooster();
            }
        }
    }
}
