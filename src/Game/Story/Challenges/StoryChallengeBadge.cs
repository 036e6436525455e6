/*
 * Shows the running challenge in the side menu, driven by the events of StoryChallengeService,
 * which has to be registered before the badge is built. The service raises the start before the
 * first advance, so Show empties the gauge and FillUpTo then fills it, also for a challenge that
 * is resumed.
 */
namespace Assets.Scripts.UI;

/// <summary>What the player is asked to do in time, and how far that is.</summary>
public sealed class StoryChallengeBadge : SideMenuBadge
{
    private const float SecondsToFill = 1;

    private Tween filling;

    public StoryChallengeBadge()
        : base("teal")
    {
        Challenges.OnStoryChallengestarted += Show;
        Challenges.OnStoryChallengeAdvanced += FillUpTo;
        Challenges.OnTimerTick += ShowTime;
        Challenges.OnStoryChallengeEnded += Hide;
    }

    private static StoryChallengeService Challenges => ServiceManager.GetService<StoryChallengeService>();

    protected override void Clicked() => Challenges.OpenRunningChallengePopup();

    private void Show(StoryChallengeTemplate challenge)
    {
        // A tween still under way would go on filling the gauge after the reset to 0.
        filling.Kill();
        Progress = 0;
        Picture.Sprite = ServiceManager.GetService<PelorinResourceService>().GetResource<Sprite>("TaskIcons", challenge.ImageName);
        IsShown = true;
    }

    /// <summary>It never falls back.</summary>
    private void FillUpTo(float progress)
    {
        filling.Kill();
        if (progress > Progress)
        {
            filling = FillGaugeTo(progress, SecondsToFill);
        }
    }

    private void Hide() => IsShown = false;
}
