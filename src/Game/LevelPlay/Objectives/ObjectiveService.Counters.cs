/*
 * Makes a counter in the header's tray for each thing to collect and sends pictures of collected
 * pieces flying to it. Playback of a Collected event leads to MoveBubbleToCounter, which counts
 * the piece at take-off and shows the new count at landing. The list of objectives and the
 * dictionary of counters are both reached by the objective's number, so the list must keep the
 * order of those numbers.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>The counters of the header, and what flies to them.</summary>
public sealed partial class ObjectiveService
{
    private const float WidestCounter = 400;
    private const float SizeAtCounter = 0.84f;
    private const float CounterSpacing = 12;

    private readonly Dictionary<int, ObjectiveUIMinigame> counters = [];
    private readonly Pool<FlyingObjective> flyingObjectives;

    private Node flights = null!;

    public ObjectiveService()
    {
        // The pools are made here because a field initializer can't use the instance. Their
        // factories read flights when they are called, as it is still unset at this point.
        flyingObjectives = new(() => new Node("flying objective", flights).Add<FlyingObjective>());
        starTrails = new(() => new Node("star trail", flights).Add<StarTrail>());
        flyingCoins = new(() => new Node("coin", flights).Add<FlyingCoin>());
    }

    protected override void Created() => flights = new Node("flights", Node);

    private void SetUpCounters(UiNode tray)
    {
        var all = Game.Play.Objectives.All;
        var count = all.Count(objective => objective.Type != ObjectiveType.Highscore);
        // Three counters in a tray of 1000 get (1000 - 24) / 3, about 325 each; a single one is
        // held to 400. With none, Max avoids a division by zero.
        var width = Math.Min(WidestCounter, (tray.Width - (count - 1) * CounterSpacing) / Math.Max(1, count));
        foreach (var progress in all)
        {
            if (progress.Type == ObjectiveType.Highscore)
            {
                // Joins the list although it gets no entry in counters, so that the objectives
                // after it keep their places.
                objectives.Add(new HighscoreObjective(progress));
                if (all.Count == 1)
                {
                    var goal = ObjectiveUIMinigame.Build(tray, width);
                    goal.Setup(progress.Data);
                    goal.Counter.Style = new() { Size = 54, Color = Looks.OnCream };
                    OnObjectiveFinished += goal.ShowCompleted;
                }

                continue;
            }

            var objective = new CollectingObjective(progress);
            var counter = ObjectiveUIMinigame.Build(tray, width);
            counter.Node.MoveToBack();
            counter.Setup(objective);
            counters[progress.Number] = counter;
            objectives.Add(objective);
        }
    }

    private void MoveBubbleToCounter(int number, Vector2 place)
    {
        var objective = (CollectingObjective)objectives[number];
        var counter = counters[number];
        // Counted before the flight: if two of 10 are under way, the first to land already reports
        // 8.
        objective.Collect();

        var flying = flyingObjectives.Allocate();
        // The flight must last longer than the 0.3 seconds in which the picture grows, since
        // shrinking gets the rest.
        flying.Fly(counter.Picture.Sprite, place, counter.Picture.Node, SizeAtCounter * WideWindow.SizeAtBar, Runtime.Random.Range(0.65f, 0.9f)).AddComplete(Arrive);

        void Arrive()
        {
            flying.Node.Active = false;
            flyingObjectives.Release(flying);
            counter.Knock();
            objective.ShowCount();
            Game.ReportIconArrived(number);
        }
    }
}
