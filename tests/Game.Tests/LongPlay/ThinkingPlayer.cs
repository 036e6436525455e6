/*
 * Plays the game as a person at the screen would, one decision at a time. Act looks at the state
 * of the game, takes the first case that applies and then lets a random stretch of time go by, so
 * a caller repeats it for as long as it wants to play. Popups go to Answer, which hands the kinds
 * it has no case for to UseOrClose, while the board is left to Board and a running cutscene to the
 * spectator. One random generator serves this class and Board, so the course of a run depends on
 * the order of all draws.
 */
using System.Numerics;

namespace Pelorin.Tests.LongPlay;

/// <summary>
/// Somebody who knows the game and uses nothing but its screen: follows lessons, watches cutscenes, answers what pops up,
/// and goes from the clinic into level after level.
/// </summary>
internal sealed class ThinkingPlayer
{
    private readonly StartedGame game;
    private readonly Random random;
    private readonly Spectator spectator;

    public ThinkingPlayer(StartedGame game, int seed)
    {
        this.game = game;
        // Board gets this same generator below. One more draw anywhere shifts all choices after
        // it, even with the same seed.
        random = new(seed);
        spectator = new(game.Host);
        Board = new(game, random);
    }

    public BoardPlayer Board { get; }

    /// <summary>Goes on with the story, treats patients, and looks at what else there is, instead of hurrying from level to level.</summary>
    public bool HasTime { get; init; }

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    /// <summary>It points at what the game wants to be done now.</summary>
    public static Node? FindHand(StartedGame game) =>
        game.Runtime.Find<TutorialHand>() is { } hand && hand.Node.Children[0].Active ? hand.Node : null;

    /// <summary>Does the next sensible thing, if there is one, and lets some time go by.</summary>
    public void Act()
    {
        // The order of the cases is the order of what covers what: a tutorial hand comes before a
        // popup, a popup before a cutscene, and the buttons of a scene come last.
        if (StartedGame.Get<IntroService>().IntroIsActive)
        {
            game.Tap();
            game.Host.Step(30);
        }
        else if (LoadingScreenService.CoversGame && Spectator.TopPopup == null)
        {
            // With a popup on top this case is passed over, so that a popup above the loading
            // screen still gets its answer.
            game.Host.Step(10);
        }
        else if (FindHand(game) != null && game.Runtime.Find<OpenLevelEditorButton>() is { } wayBack && random.Next(10) == 0)
        {
            // Authors may ask for what can't be done on their board.
            game.Click(wayBack.Node.GetInChildren<Button>()!);
        }
        else if (FindHand(game) != null && Swipe is var (from, to))
        {
            // A swipe goes from the first node to the second. Where the tutorial has no active
            // swipe step, Swipe is null and the hand is simply tapped in the next case.
            game.Host.Press(Camera.Main!.ToScreen(from.Position));
            game.Host.Release(Camera.Main!.ToScreen(to.Position));
            game.Host.Step(30);
        }
        else if (FindHand(game) is { } hand)
        {
            game.Host.Tap(Camera.Main!.ToScreen(PlaceOf(hand)));
            game.Host.Step(30);
        }
        else if (Spectator.TopPopup is { } popup)
        {
            Answer(popup);
        }
        else if (CmdListService.CutsceneIsRunning)
        {
            spectator.Step();
        }
        else if (game.SceneName == SceneNames.Minigame)
        {
            Board.Act();
        }
        else if (game.Runtime.FindNode(game.SceneName == SceneNames.LevelEditor ? "Panel" : "Start the game") is { } wayOut)
        {
            game.Click(wayOut.GetInChildren<Button>()!);
        }
        else if (game.Runtime.Find<PlayButton>() is { Button: { IsActive: true, Interactable: true } play })
        {
            // A player without time goes straight for the next level.
            game.Click(HasTime ? ChooseInClinic(play) : play);
        }
        else
        {
            game.Tap();
        }

        // Between 0 and 19 further steps, so that the next decision meets animations at varying
        // moments.
        game.Host.Step(random.Next(20));
    }

    /// <summary>What the hand swipes onto what.</summary>
    private static (Node From, Node To)? Swipe => StartedGame.Get<TutorialService>().CurrentTutorial?.TutorialElementConfig
        .FirstOrDefault(step => step is { IsActive: true, Gesture: GestureType.Swipe })?.GetSwipeObjects();

    /// <summary>
    /// A hand with an area is tapped in its centre. A UI node of size zero has no useful centre and
    /// counts by its position, like nodes in the world.
    /// </summary>
    private static Vector2 PlaceOf(Node node) => node is UiNode { Size: var size } control && size != Vector2.Zero ? control.WorldBounds.Center : node.Position;

    private Component ChooseInClinic(Button play)
    {
        // An affordable task goes before the draw below, so stars don't pile up unused.
        if (StartedGame.Get<TaskService>().CanPlayerAffordAnyCurrentTasks())
        {
            return game.Runtime.Find<QuestBoard>()!.Node.FindInChildren("tasks")!.Get<Button>()!;
        }

        var others = game.Runtime.Find<MainUIService>()!.Node.GetAllInChildren<Button>().FindAll(button => button.Interactable);
        // One time in four it is a random button that can be pressed, otherwise play.
        return random.Next(4) == 0 ? others[random.Next(others.Count)] : play;
    }

    private void Answer(PopupBase popup)
    {
        // A popup can be on top without being open. It gets one step and no input until its state
        // changes.
        if (!popup.IsOpen)
        {
            game.Host.Step();
            return;
        }

        switch (popup)
        {
            case BuyTurnsPopup:
                // The answer comes from Board and not from a draw here, so it agrees with how the
                // level is being played.
                var buys = Board.DoesNotGiveUp;
                Board.Note(buys ? "turns bought" : "turns declined");
                Click(popup, buys ? "price" : "close");
                break;
            case TaskPopup { StarIsActive: true }:
                // While the star is active there is only waiting; a task is looked for after that.
                // A TaskPopup without an affordable task ends in the default case.
                game.Host.Step();
                break;
            case TaskPopup tasks when HasTime && tasks.Items.FirstOrDefault(item => item.Task.TaskCost <= Account.GetPlayerStars()) is { } task:
                Board.Note("did a task");
                game.Click(task.Node.GetAllInChildren<Button>().First());
                break;
            case AnimalTreatmentStartPopup when HasTime && FindMainChoice(popup) is { } treat:
                // Without a main choice that can be pressed, the next case closes the popup, also
                // for a player who has time.
                game.Click(treat);
                break;
            case AnimalTreatmentStartPopup:
                // Patients wait: this player has come for a certain level.
                Click(popup, "close");
                break;
            case AllowCancelPopup when popup.Node.FindInChildren("coral", includeInactive: false) != null:
                // Draws of 1 and 2 stay and 0 leaves, so two in three stay.
                var stays = random.Next(3) > 0;
                Board.Note(stays ? "thought better of leaving" : "left");
                Click(popup, stays ? "green" : "coral");
                break;
            case StartPopup:
                foreach (var powerup in popup.Node.GetAllInChildren<StartPopupPowerupButton>().Where(powerup => powerup.IsUnlocked && random.Next(3) == 0))
                {
                    game.Click(powerup);
                    Board.Note($"took {powerup.Type} along");
                }

                // Comes after the powerups, since this leaves the popup. Single also demands that
                // there is exactly one main choice.
                game.Click(popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice));
                break;
            default:
                UseOrClose(popup);
                break;
        }
    }

    /// <summary>Does what most players do, or nothing but get rid of it.</summary>
    private void UseOrClose(PopupBase popup)
    {
        // Either draw may find no button, and then Escape or a step of the spectator has to do.
        var choice = random.Next(2) == 0
            ? FindMainChoice(popup)
            : popup.Node.GetAllInChildren<Button>().Find(button => button.Interactable && button.Node.Name == "close");
        if (choice != null)
        {
            game.Click(choice);
        }
        else if (random.Next(2) == 0)
        {
            game.Host.Strike(Key.Escape);
        }
        else
        {
            spectator.Step();
        }
    }

    private static Button? FindMainChoice(PopupBase popup) =>
        popup.Node.GetAllInChildren<Button>().Find(button => button.Interactable && button.Node.Get<PLButton>() is { IsMainChoice: true });

    /// <summary>
    /// The name may belong to the button or to the node around it. If neither matches, First throws
    /// and the run ends there.
    /// </summary>
    private void Click(PopupBase popup, string name) =>
        game.Click(popup.Node.GetAllInChildren<Button>().First(button => button.Node.Name == name || button.Node.Parent!.Name == name));
}
