namespace Assets.Scripts.UI;

/// <summary>Only the support's own edition of the game has this button.</summary>
public sealed class EndSupportSessionButton : Component
{
    protected override void Created() => Node.Destroy();
}
