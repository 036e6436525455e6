/*
 * Plays the part of a person watching a cutscene, with taps on the screen as its only input.
 * WatchToEnd calls Step for each frame while the command list runs; Step advances the host and
 * then, if the last tap is long enough ago, deals with the top popup or the dialogue. Both ways
 * end in Tap, which sets the time before which no other tap follows.
 */
using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Pelorin.Manager.Popup;
using Pelorin.Overworld.Dialogues;
using Pelorin.UI.Popups;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;
using Vostrel.Services;

namespace Pelorin.Players;

/// <summary>Watches cutscenes through the screen: reads on, chooses looks, and closes what pops up.</summary>
public sealed class Spectator(HeadlessHost host)
{
    private const double SecondsBetweenTaps = 1.4;

    /// <summary>After so long without anything to do, anybody taps.</summary>
    private const double Patience = 8;

    private double nextTap;

    /// <summary>The one that lies above all others.</summary>
    public static PopupBase? TopPopup => ServiceManager.GetService<PLPopupService>().GetActivePopups().MaxBy(popup => popup.Layer);

    /// <summary>One frame of the game.</summary>
    public void Step()
    {
        host.Step();
        if (host.Runtime.Clock.Now < nextTap)
        {
            return;
        }

        // A popup that isn't open yet is left alone, and the dialogue is considered instead. There
        // a tap comes when the dialogue waits, or through patience: after a tap at 10 s, nextTap
        // is 11.4 and the tap comes after 19.4.
        if (TopPopup is { IsOpen: true } popup)
        {
            Use(popup);
        }
        else if (ServiceManager.FindService<DialogueService>() is { } dialogues
            && ServiceManager.GetService<CmdListService>().ListRunning
            && (dialogues.CurrentDialogue?.IsWaitingForPlayer == true || host.Runtime.Clock.Now > nextTap + Patience))
        {
            Tap(host.Runtime.Screen.Size / 2);
        }
    }

    public void WatchToEnd(Action? afterFrame = null)
    {
        // There is no time limit: this ends only when the list stops running.
        while (ServiceManager.GetService<CmdListService>().ListRunning)
        {
            Step();
            afterFrame?.Invoke();
        }
    }

    private void Use(PopupBase popup)
    {
        var buttons = popup.Node.GetAllInChildren<Button>();
        var look = buttons.Find(button => button.Interactable && button.Node.Name.StartsWith("look"));
        var main = buttons.Find(button => button.Interactable && button.Node.Get<PLButton>() is { IsMainChoice: true });
        if (main != null || popup is PremiumShopPopup)
        {
            // Offers lead elsewhere; whoever watches declines them.
            main = buttons.Find(button => button.Interactable && button.Node.Name == "close") ?? main;
        }

        // A main choice, or the close button put in its place, goes before a look. With neither,
        // the tap lands a little above or below the middle, at 0.45 of the height.
        if ((main ?? look) is { } button)
        {
            Tap(HeadlessHost.PlaceOf(button));
        }
        else
        {
            Tap(new(host.Runtime.Screen.Size.X / 2, host.Runtime.Screen.Size.Y * 0.45f));
        }
    }

    private void Tap(System.Numerics.Vector2 place)
    {
        host.Tap(place);
        nextTap = host.Runtime.Clock.Now + SecondsBetweenTaps;
    }
}
