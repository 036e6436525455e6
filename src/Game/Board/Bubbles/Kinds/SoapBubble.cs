/*
 * Wraps a piece in a film sprite and throws soap particles when the soap appears during play and
 * again when it goes.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A piece inside soap, which spreads to its neighbours.</summary>
public sealed class SoapBubble : Obstacle
{
    private const float SpawnSeconds = 0.4f;

    private SpriteView film = null!;

    protected override void Created()
    {
        base.Created();
        film = PiecePart.SoapFilm.AddTo(Node);
    }

    protected override void ShowLook(Picture picture, Picture shadow)
    {
        base.ShowLook(picture, shadow);
        // Burst takes the film to 0, so a look shown later has to bring it back.
        film.Alpha = 1;
        if (CreatedAfterGameStart)
        {
            Wobble(new(0.2f), SpawnSeconds);
            Particles.BurstSoap(WorldPosition);
        }
    }

    /// <summary>Washed off, it leaves the piece inside behind.</summary>
    protected override void Burst(BubbleDisposeReasons reason)
    {
        Particles.BurstSoap(WorldPosition);
        film.Alpha = 0;
        // A swap gets only the soap; other reasons add the coloured pop, sized by GroupSize.
        if (reason != BubbleDisposeReasons.SoapBubbleSwap)
        {
            Particles.Pop(WorldPosition, Color, GroupSize);
        }
    }
}
