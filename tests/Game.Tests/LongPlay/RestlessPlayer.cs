using System.Numerics;
using Pelorin.Gallery.Cutscenes;

namespace Pelorin.Tests.LongPlay;

/// <summary>
/// Taps, swipes and strikes keys faster than anybody can think, half of the time at something that can be used, and bothers
/// the window, too.
/// </summary>
internal sealed class RestlessPlayer(StartedGame game, Random random)
{
    private static readonly Key[] Keys = [Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab, Key.Left, Key.Up, Key.Down, Key.Right];

    private Vector2 Anywhere => new Vector2(random.NextSingle(), random.NextSingle()) * game.Runtime.Screen.Size;

    public int Inputs { get; private set; }

    public void Act()
    {
        if (random.Next(60) == 0)
        {
            BotherWindow();
        }

        Inputs++;
        if (Spectator.TopPopup is AllowCancelPopup && random.Next(4) > 0)
        {
            // Or the game would be closed every few seconds.
            game.Host.Strike(Key.Escape);
            return;
        }

        var place = Vector2.Clamp(random.Next(2) == 0 ? Anywhere : FindTarget(), Vector2.Zero, game.Runtime.Screen.Size);
        switch (random.Next(20))
        {
            case < 10:
                game.Host.Tap(place);
                break;
            case < 12:
                game.Host.Tap(place);
                game.Host.Tap(place);
                break;
            case < 15:
                Swipe(place, place + 150 * Vector2.Normalize(Anywhere - place), frames: random.Next(4));
                break;
            case 15:
                Swipe(place, Anywhere, frames: random.Next(40));
                break;
            case 16:
                PinchAt(place);
                break;
            default:
                game.Host.Strike(random.GetItems(Keys, 1)[0]);
                break;
        }

        game.Host.Step(random.Next(20));
    }

    private void BotherWindow()
    {
        switch (random.Next(3))
        {
            case 0:
                game.Runtime.Screen.Resize(random.Next(300, 2200), random.Next(300, 2200));
                break;
            case 1:
                game.Runtime.Input.Queue.LoseFocus();
                break;
            default:
                game.Runtime.SetPaused(true);
                game.Host.Step();
                game.Runtime.SetPaused(false);
                break;
        }
    }

    private Vector2 FindTarget()
    {
        if (random.Next(2) == 0 && game.Runtime.FindAll<Button>() is { Count: > 0 } buttons)
        {
            return HeadlessHost.PlaceOf(buttons[random.Next(buttons.Count)]);
        }

        if (ServiceManager.HasService<GameService>() && StartedGame.Get<GameService>() is { HasStarted: true, Play.Groups.All: { Length: > 0 } groups })
        {
            return Camera.Main!.ToScreen(groups[random.Next(groups.Length)].First.ToWorld());
        }

        return Anywhere;
    }

    private void Swipe(Vector2 from, Vector2 to, int frames)
    {
        game.Host.Drag(from, to, frames);
        game.Host.Release(to);
    }

    private void PinchAt(Vector2 place)
    {
        var fingers = game.Runtime.Input.Queue;
        fingers.PutFingerDown(1, place);
        fingers.PutFingerDown(2, Anywhere);
        game.Host.Step(2);
        fingers.MoveFinger(2, Anywhere);
        game.Host.Step(2);
        fingers.LiftFinger(1, place);
        game.Host.Step(random.Next(3));
        fingers.LiftFinger(2, place);
    }
}
