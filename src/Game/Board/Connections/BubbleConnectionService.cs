namespace Pelorin.BubbleMinigame;

/// <summary>The groups that can be tapped. Others hear of it when one goes.</summary>
public sealed partial class BubbleConnectionService : Component, IService
{
    /// <summary>A group has been tapped; its pieces are still there.</summary>
    public event Action<BubbleConnection>? OnConnectionDeletion;

    /// <summary>The groups are known again, after whatever has changed the board.</summary>
    public event Action? OnAllConnectionsAreLegal;

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BubbleService Bubbles => ServiceManager.GetService<BubbleService>();

    public void OnAllRegistered()
    {
        Game.EventShown += Show;
        Game.GroupsChanged += () => OnAllConnectionsAreLegal?.Invoke();
    }

    public void OnUnRegister() => Enabled = false;

    /// <summary>Whether one tap would collect all that an objective still needs.</summary>
    public bool HasConnectionThatCanFinishObjective(BubbleObjectiveWithCount objective) =>
        Game.Play.Groups.HasConnectionThatCanFinishObjective(objective);

    private void Show(BoardEvent happened)
    {
        if (happened.Kind != BoardEventKind.GroupTapped)
        {
            return;
        }

        var group = FindTappedGroup(Bubbles.Find(happened.Piece));
        foreach (var member in group.ConnectionBubbles)
        {
            member.GroupSize = group.AmountOfBubblesInConnection;
        }

        BurstWave.Send(group);
        OnConnectionDeletion?.Invoke(group);
        ServiceManager.GetService<BubbleSoundService>().PlayDestroySoundEffect(group.ClickedBubble, group.AmountOfBubblesInConnection);
    }

    /// <summary>The rules are done with the group already, but the screen still has to show what became of its pieces.</summary>
    private static BubbleConnection FindTappedGroup(Bubble? tapped)
    {
        var members = new List<Bubble>();
        foreach (var (_, happened, _) in Game.Playback.OpenStep)
        {
            var isMember = happened.Kind is BoardEventKind.Hit or BoardEventKind.FlowerOpened
                || happened is { Kind: BoardEventKind.Removed, Reason: BubbleDisposeReasons.ConnectionDestroyed };
            if (isMember && Bubbles.Find(happened.Piece) is { } member)
            {
                members.Add(member);
            }
        }

        return new(members, members.Count(member => member.Type.IsPlain), tapped);
    }
}
