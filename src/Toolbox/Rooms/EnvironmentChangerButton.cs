namespace Pelorin.Overworld;

/// <summary>Leads to another room, unless the player only drags the view.</summary>
public sealed class EnvironmentChangerButton : Component, IPressHandler
{
    /// <summary>Cutscenes that the player must have seen before there is more than one room to go to.</summary>
    private const int CutscenesBefore = 1;

    private Vector2 pointerDownPosition;

    public required EnvironmentType NewEnvironmentType { get; init; }

    /// <summary>How far a finger may slip.</summary>
    public float Tolerance { get; init; } = 100;

    public void OnPress(PointerEvent pointer) => pointerDownPosition = pointer.Position;

    public void OnRelease(PointerEvent pointer)
    {
        if (Vector2.Distance(pointerDownPosition, pointer.Position) <= Tolerance)
        {
            ServiceManager.GetService<EnvironmentService>().SwitchEnvironment(NewEnvironmentType, LoadingType.Environment);
            Node.Get<PLButton>()?.PlaySound();
        }
    }

    protected override void Created() => Refresh();

    protected override void Activated() => Refresh();

    private void Refresh() =>
        Node.Parent!.Active = ServiceManager.GetService<PlayerAccountService>().GetFinishedCutscenes().Count > CutscenesBefore;
}
