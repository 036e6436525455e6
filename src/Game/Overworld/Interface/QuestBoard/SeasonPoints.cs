namespace Pelorin.UI.MainUI;

/// <summary>The points that a won level gives in a season: tulips or lanterns that leave the flying star for the badge of the season.</summary>
internal static class SeasonPoints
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
            var point = new UiNode("point", star.Parent) { Position = start, LocalScale = star.LocalScale * 0.3f };
            point.Add(new Image(Season.CurrencySprite) { KeepsAspect = true });
            point.SiblingIndex -= i;
            Fly(point, target, (Season.LastPointsAwarded - 1 - i) * SecondsBetween);
        }
    }

    private static void Fly(UiNode point, UiNode target, float delay)
    {
        var start = point.Position;
        var goal = target.Position;
        new Sequence(point)
            .AppendInterval(delay)
            .Append(point.MoveAlongCurve(goal, start, (start + goal) / 2 + new Vector2(0, 5), 0.5f))
            .Join(point.ScaleTo(1.5f, 0.5f))
            .Append(point.ScaleTo(0.4f, 0.2f).SetEase(Ease.InQuad))
            .AddComplete(() =>
            {
                point.Destroy();
                target.PunchScale(0.2f, 0.25f, vibrato: 4);
            });
    }
}
