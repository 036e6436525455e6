namespace Pelorin.UI.MainUI;

/// <summary>The points that a won level gives in a season: flowers that leave the flying star for the badge of the season.</summary>
internal static class SeasonFlowers
{
    private const float SecondsBetween = 0.3f;

    private static readonly Vector2 PlaceOnStar = new(0.3f, -0.3f);

    public static bool AreDue => Season.IsUnlocked && Season.HasActiveSeason;

    private static SeasonpassService Season => ServiceManager.GetService<SeasonpassService>();

    /// <summary>The last one leaves first, and lies on top.</summary>
    public static void Scatter(UiNode star, UiNode target)
    {
        var start = star.Position + PlaceOnStar;
        for (var i = 0; i < Season.LastPointsAwarded; i++)
        {
            var flower = new UiNode("flower", star.Parent) { Position = start, LocalScale = star.LocalScale * 0.3f };
            flower.Add(new Image(Art.Find("effects/flower")));
            flower.SiblingIndex -= i;
            Fly(flower, target.Position, (Season.LastPointsAwarded - 1 - i) * SecondsBetween);
        }
    }

    private static void Fly(UiNode flower, Vector2 goal, float delay)
    {
        var start = flower.Position;
        new Sequence(flower)
            .AppendInterval(delay)
            .Append(flower.MoveAlongCurve(goal, start, (start + goal) / 2 + new Vector2(0, 5), 0.5f))
            .Join(flower.ScaleTo(1.8f, 0.5f))
            .Append(flower.MoveTo(goal + new Vector2(0, 1), 0.3f))
            .Join(flower.ScaleTo(2, 0.3f))
            .Append(flower.MoveTo(goal, 0.3f).SetEase(Ease.InQuad))
            .Join(flower.ScaleTo(0, 0.3f).SetEase(Ease.InQuad))
            .AddComplete(flower.Destroy);
    }
}
