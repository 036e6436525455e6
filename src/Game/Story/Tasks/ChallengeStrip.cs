/*
 * Shows the running challenge as rows of stars with a countdown above them. Show builds the rows
 * anew from the service and fills them up to the current progress. The position and the filling of
 * the current star are both worked out from CurrentProgress at the time of the call, so it must
 * not change between the two. They need at least one row, which IsRunning tells.
 */
using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>How much of the running story challenge is done, and how much time is left for the rest.</summary>
internal sealed class ChallengeStrip
{
    private const int MostInARow = 6;
    private const float LargestStar = 110;

    private readonly List<StepRow> rows = [];
    private readonly PopupSection strip;
    private readonly PopupSection stars;

    public ChallengeStrip(PopupFrame frame)
    {
        strip = frame.AddInset(spacing: 12);
        var time = strip.AddText(40);
        time.Node.Add(new CountdownText(static () => TimeSpan.FromSeconds(Challenge.GetRemainingTime())));
        stars = strip.AddColumn(spacing: 12);
    }

    /// <summary>A challenge that began or ended after the popup was opened has no star here.</summary>
    public bool IsRunning => rows.Count > 0 && Challenge.IsChallengeActive;

    private static StoryChallengeService Challenge => ServiceManager.GetService<StoryChallengeService>();

    public void Show()
    {
        strip.Card.Active = Challenge.IsChallengeActive;
        stars.Card.DestroyChildren();
        rows.Clear();
        // A MaxProgress of 14 gives rows of 6, 6 and 2; without a challenge there are none.
        for (var left = Challenge.IsChallengeActive ? Challenge.MaxProgress : 0; left > 0; left -= MostInARow)
        {
            rows.Add(StepRow.Build(
                stars.Card,
                Art.Find("currency/star"),
                Color.FromHex("#F3B73E"),
                Math.Min(left, MostInARow),
                PopupFrame.Width - 200,
                LargestStar));
        }

        for (var row = 0; row < rows.Count; row++)
        {
            // Each row gets the progress less the stars above it. At 8, three rows get 8, 2 and
            // -4, so a row is given values beyond its own range.
            rows[row].UpdateDisplay(Challenge.CurrentProgress - row * MostInARow);
        }
    }

    public Vector2 GetCurrentChallengeStarPosition() => CurrentRow.PositionOf(Challenge.CurrentProgress % MostInARow);

    public IEnumerator AdvanceChallengeProgressAnimated() => CurrentRow.Fill(Challenge.CurrentProgress % MostInARow);

    /// <summary>
    /// At 12 of 12 the division gives 2, one past the last row, so the last one is taken.
    /// </summary>
    private StepRow CurrentRow => rows[Math.Min(Challenge.CurrentProgress / MostInARow, rows.Count - 1)];
}
