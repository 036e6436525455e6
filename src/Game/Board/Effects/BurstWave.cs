namespace Pelorin.BubbleMinigame;

/// <summary>
/// The larger the group that bursts, the harder it pushes its neighbours aside. The largest shake the board. Blasts push
/// what they leave standing.
/// </summary>
internal static class BurstWave
{
    private const int SmallestGroup = 4;
    private const int SmallestToShake = 9;
    private const float FullGroup = 20;
    private const float SecondsPerCell = 0.02f;
    private const int PushedRings = 2;
    private const float HardestPush = 0.3f;

    public static void Send(BubbleConnection group)
    {
        var strength = Math.Min(1, group.AmountOfBubblesInConnection / FullGroup);
        if (group.AmountOfBubblesInConnection < SmallestGroup || group.ClickedBubble is not { } tapped)
        {
            return;
        }

        foreach (var member in group.ConnectionBubbles)
        {
            var delay = SecondsPerCell * tapped.Position.DistanceTo(member.Position);
            foreach (var neighbor in member.GetNeighborRings())
            {
                if (neighbor.GroupSize == 1)
                {
                    neighbor.Flinch((neighbor.WorldPosition - member.WorldPosition) * float.Lerp(0.05f, 0.16f, strength), delay);
                }
            }
        }

        if (group.AmountOfBubblesInConnection >= SmallestToShake)
        {
            ServiceManager.GetService<GameService>().Shake(float.Lerp(0.03f, 0.14f, strength));
        }
    }

    /// <param name="center">Where something blows up.</param>
    /// <param name="reach">The rings around it that it takes along.</param>
    public static void Push(BubblePosition center, int reach)
    {
        foreach (var (position, bubble) in ServiceManager.GetService<BubbleService>().Bubbles)
        {
            var ring = position.DistanceTo(center) - reach;
            if (ring is > 0 and <= PushedRings)
            {
                var way = Vector2.Normalize(position.ToWorld() - center.ToWorld());
                bubble.Flinch(way * (HardestPush / ring), SecondsPerCell * ring);
            }
        }
    }
}
