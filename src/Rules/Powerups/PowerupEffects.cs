/*
 * Builds the powerup effects and sends each firing to the one that matches the powerup's type. All
 * effects share one Strikes, so powerups hit by any of them gather in a single queue. After Fire,
 * the caller drains that queue with TakeTriggered to learn what goes off next.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What each kind of powerup does when it goes off.</summary>
internal sealed class PowerupEffects
{
    private readonly Strikes strikes;
    private readonly DynamiteBlast dynamite;
    private readonly ColorBombSplash colorBomb;
    private readonly ColorLines colorChanger;
    private readonly ColorBangWave colorBang;

    /// <summary>
    /// The order matters, as each effect is handed those built before it: the changer needs the
    /// dynamite, and the bomb needs the changer. Moving a line up would pass on a field that is
    /// still null.
    /// </summary>
    public PowerupEffects(
        Board board, BoardEvents events, Hits hits, Removals removals, Swaps swaps, Carpets carpets, FlowerShelves shelves)
    {
        strikes = new(board, events, hits, carpets);
        dynamite = new(board, events, strikes, removals, carpets);
        colorChanger = new(board, events, strikes, hits, swaps, carpets, dynamite);
        colorBomb = new(board, events, strikes, swaps, carpets, colorChanger);
        colorBang = new(board, events, strikes, removals, swaps, carpets, shelves);
    }

    /// <summary>Hands over the powerups that the effects have hit since the last time, in order.</summary>
    public void TakeTriggered(List<Piece> wave) => strikes.TakeTriggered(wave);

    public void Fire(Firing firing)
    {
        // The leading powerup alone picks the effect; its partner is looked at inside. Other types
        // do nothing.
        switch (firing.Powerup.Type)
        {
            case BubbleType.Dynamite:
                dynamite.Fire(firing);
                break;
            case BubbleType.ColorBomb:
                colorBomb.Fire(firing);
                break;
            case BubbleType.CrossColorChanger:
                colorChanger.Fire(firing);
                break;
            case BubbleType.ColorBang:
                colorBang.Fire(firing);
                break;
        }
    }
}
