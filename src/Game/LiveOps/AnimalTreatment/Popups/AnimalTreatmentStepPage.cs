/*
 * Shows the progress bar, reward text and presents of one step in the start popup. The popup keeps
 * its pages, fills them again through Setup on each opening, and shows one at a time through
 * IsShown.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>How far a step is, and what it brings.</summary>
public sealed class AnimalTreatmentStepPage
{
    private readonly PopupSection page;
    private readonly TreatmentBar bar;
    private readonly Label rewardText;
    private readonly PopupSection rewards;

    public AnimalTreatmentStepPage(PopupSection section)
    {
        page = section.AddColumn(spacing: 18);
        bar = new(page);
        rewardText = page.AddText(38);
        rewards = page.AddRow(spacing: 24);
    }

    public bool IsShown
    {
        set => page.Card.Active = value;
    }

    public void Setup(AnimalTreatmentStep step, float progress)
    {
        rewardText.Text = TreatmentText.Get($"start_steppage_reward_{step.AnimalTreatmentId}_{step.StepId}");
        bar.Show(progress, step.LevelIds.Count);
        // The page is reused, so without this the presents of the last opening would stay beside
        // the new ones.
        rewards.Card.DestroyChildren();
        foreach (var reward in step.Rewards)
        {
            new RewardPopupItem(rewards.Card, width: 150).Setup(reward);
        }
    }
}
