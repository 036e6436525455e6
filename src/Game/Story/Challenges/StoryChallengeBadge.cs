namespace Assets.Scripts.UI;

/// <summary>The part of the story that is to be played in time.</summary>
public sealed class StoryChallengeBadge : SideMenuBadge
{
    protected override void Clicked()
    {
    }
}
