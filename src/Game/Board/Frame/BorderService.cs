using Pelorin.BubbleMinigame.Rules;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Tweens;

namespace Pelorin.BubbleMinigame;

/// <summary>Puts the frame around the cells of a level.</summary>
public sealed class BorderService : Component, IService
{
    private const float FadeSeconds = 0.5f;

    private readonly SpriteView frame = new() { Order = BoardOrder.Frame };

    private static LevelService Level => ServiceManager.GetService<LevelService>();

    public void OnRegister() => Level.OnFinishedLevelCreation += CreateSideBorder;

    public void OnAllRegistered() =>
        ServiceManager.GetService<InterfaceService>().OnUISlideOutFinished += () => frame.FadeTo(0, FadeSeconds);

    private void CreateSideBorder()
    {
        var runs = Level.Record.Segments.Where(segment => segment.MaxSpawns > 0).Select(CellsOf).ToArray();
        if (runs.Length == 0)
        {
            return;
        }

        var (picture, center) = new FramePicture(runs).Draw();
        frame.Sprite = picture;
        new Node("Frame", Node) { LocalPosition = center }.Add(frame);
    }

    private static BubblePosition[] CellsOf(ColumnData segment) =>
        [.. Enumerable.Range(0, segment.MaxSpawns).Select(segment.PositionOf)];
}
