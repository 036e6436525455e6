namespace Pelorin.BubbleMinigame;

/// <summary>Lights up now and then, as crystal and gold do.</summary>
internal sealed class Glint : Component, IUpdating
{
    private const float ShortestPause = 0.7f;
    private const float LongestPause = 2.4f;

    private double next;

    /// <summary>Beside what must stay readable.</summary>
    public Vector2 Place { get; init; }

    protected override void Activated() => Rest();

    void IUpdating.Update()
    {
        if (Clock.Now >= next)
        {
            ServiceManager.GetService<GameService>().Particles.Glint(Node.Position + Place);
            Rest();
        }
    }

    private void Rest() => next = Clock.Now + Runtime.Random.Range(ShortestPause, LongestPause);
}
