/*
 * Sends random input to a StartedGame, one action for each call of Act. Act removes the cheat
 * nodes, now and then disturbs the machine, then picks a place and a kind of input and lets up to
 * 19 steps pass. Every choice draws from the Random handed in, so adding or reordering a draw
 * changes all that follows for the same seed.
 */
using System.Numerics;

namespace Pelorin.Tests.LongPlay;

/// <summary>
/// Taps, swipes and strikes keys faster than anybody can think, half of the time at something that can be used, and bothers
/// the window, too.
/// </summary>
internal sealed class RestlessPlayer(StartedGame game, Random random)
{
    /// <summary>
    /// Escape fills 3 of the 16 entries, so it is drawn three times as often as any other key.
    /// </summary>
    private static readonly Key[] Keys =
    [
        Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab, Key.Left, Key.Up, Key.Down, Key.Right,
        Key.Backspace, Key.Delete, Key.Home, Key.End, Key.F5, Key.S,
    ];

    /// <summary>
    /// Includes a number too large for an int, a control character, a format placeholder and a
    /// character that takes two UTF-16 units.
    /// </summary>
    private static readonly string[] Texts = ["7", "12", "-1", "99999999999", "a", "../x", "\u0000", "\n", "{0}", "\U0001F436"];

    /// <summary>
    /// Drawn anew at each read, from the current screen size, so two reads give two places.
    /// </summary>
    private Vector2 Anywhere => new Vector2(random.NextSingle(), random.NextSingle()) * game.Runtime.Screen.Size;

    public int Inputs { get; private set; }

    public void Act()
    {
        // Debug builds have cheats, which players don't.
        game.Runtime.Find<OpenCheatsButton>()?.Node.Destroy();
        game.Runtime.Find<StarterTestHelper>()?.Node.Destroy();
        if (random.Next(60) == 0)
        {
            BotherMachine();
        }

        Inputs++;
        // Three times out of four the popup is cancelled and Act ends without stepping; otherwise
        // it gets ordinary input like anything else.
        if (Spectator.TopPopup is AllowCancelPopup && random.Next(4) > 0)
        {
            // Or the game would be closed every few seconds.
            game.Host.Strike(Key.Escape);
            return;
        }

        // A target may lie outside the screen, so it is pulled to the edge: an x of -40 becomes 0.
        var place = Vector2.Clamp(random.Next(2) == 0 ? Anywhere : FindTarget(), Vector2.Zero, game.Runtime.Screen.Size);
        // Of 20 equally likely numbers, 10 give a tap, 2 a double tap, 3 a short swipe, one each a
        // long swipe, a pinch and the other ways, and 18 and 19 a key.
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
                // Normalizing keeps only the direction, so the swipe is 150 long wherever the
                // random point lies.
                Swipe(place, place + 150 * Vector2.Normalize(Anywhere - place), frames: random.Next(4));
                break;
            case 15:
                Swipe(place, Anywhere, frames: random.Next(40));
                break;
            case 16:
                PinchAt(place);
                break;
            case 17:
                UseOtherWays(place);
                break;
            default:
                game.Host.Strike(random.GetItems(Keys, 1)[0]);
                break;
        }

        game.Host.Step(random.Next(20));
    }

    private void UseOtherWays(Vector2 place)
    {
        var queue = game.Runtime.Input.Queue;
        switch (random.Next(4))
        {
            case 0:
                game.Host.Press(place, PointerButton.Secondary);
                game.Host.Release(place, PointerButton.Secondary);
                break;
            case 1:
                queue.MovePointer(place);
                queue.TurnWheel(new(0, random.Next(-5, 6)));
                break;
            case 2:
                game.Host.Write(random.GetItems(Texts, 1)[0]);
                break;
            default:
                // Control is held during both the key and the tap, and has to be released here or
                // it would affect later input.
                queue.PressKey(Key.LeftControl);
                game.Host.Strike(Key.S);
                game.Host.Tap(place);
                queue.ReleaseKey(Key.LeftControl);
                break;
        }
    }

    private void BotherMachine()
    {
        switch (random.Next(4))
        {
            case 0:
                game.Runtime.Screen.Resize(random.Next(300, 2200), random.Next(300, 2200));
                break;
            case 1:
                game.Runtime.Input.Queue.LoseFocus();
                break;
            case 2:
                var network = game.Runtime.Platform.Network;
                // Toggles the connection, which then stays that way beyond this call.
                network.Override = network.Reachability == Reachability.None ? Reachability.LocalNetwork : Reachability.None;
                break;
            default:
                // The pause lasts one step and is lifted again before Act goes on.
                game.Runtime.SetPaused(true);
                game.Host.Step();
                game.Runtime.SetPaused(false);
                break;
        }
    }

    private Vector2 FindTarget()
    {
        // Without a button, or in the other half of cases, this falls through to a bubble group of
        // a started level, and then to any place.
        if (random.Next(2) == 0 && game.Runtime.FindAll<Button>() is { Count: > 0 } buttons)
        {
            return HeadlessHost.PlaceOf(buttons[random.Next(buttons.Count)]);
        }

        if (ServiceManager.FindService<GameService>() is { HasStarted: true, Play.Groups.All: { Length: > 0 } groups })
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
        // The second finger stays down for up to two more steps, so the game also meets a pinch
        // that ends one finger at a time.
        fingers.LiftFinger(1, place);
        game.Host.Step(random.Next(3));
        fingers.LiftFinger(2, place);
    }
}
