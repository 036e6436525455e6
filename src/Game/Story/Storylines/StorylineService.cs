using System.Collections;

namespace Pelorin.Overworld.Storylines;

/// <summary>
/// Long threads of the story, which go on a step here and there and bring a reward every few steps. Steps of a cutscene
/// count once it is over.
/// </summary>
public sealed partial class StorylineService : Component, IService
{
    /// <summary>Above the dialogue.</summary>
    private const int PopupLayer = 10;

    private readonly Dictionary<int, StorylineData> storylineTempData = [];

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>Ends when the player has closed the popup with the step.</summary>
    public IEnumerator AdvanceStorylineWaitable(int storylineId)
    {
        if (Find(storylineId) is not { } storyline)
        {
            Log.Error($"There is no storyline {storylineId}.");
            yield break;
        }

        var before = storylineTempData.TryGetValue(storylineId, out var held) ? held : ReadSaved(storylineId);
        var after = before.Advance(storyline.RewardInterval);
        storylineTempData[storylineId] = after;
        var isClosed = false;
        ServiceManager.GetService<PLPopupService>().EnqueuePopup<StorylinePopup, StorylinePopupData>(
            new(storyline, before.Section, before.Progress, after.Section, after.Progress, () => isClosed = true),
            overrides: PopupOverrides.WithLayer(PopupLayer));
        while (!isClosed && ServiceManager.GetService<PLPopupService>().IsOpenOrPending<StorylinePopup>())
        {
            yield return null;
        }
    }

    /// <summary>Writes a step down that nobody watches. It brings no reward.</summary>
    public void SkipStep(int storylineId)
    {
        if (Find(storylineId) is { } storyline)
        {
            var (section, progress) = ReadSaved(storylineId).Advance(storyline.RewardInterval);
            Account.SetStorylineProgress(storylineId, section, progress);
        }
    }

    /// <summary>Writes the steps down and pays for every section that they have completed.</summary>
    public void SaveTempData() => Account.SaveTogether(() =>
    {
        foreach (var (id, reached) in storylineTempData)
        {
            var (section, _) = ReadSaved(id);
            Account.SetStorylineProgress(id, reached.Section, reached.Progress);
            for (; section < reached.Section; section++)
            {
                if (GetRandomRewardIdentifier(Find(id)!, section) is { } package)
                {
                    ServiceManager.GetService<RewardService>().PayOutNoPopup(package, RewardPopupSource.Lootbox);
                }
            }
        }

        storylineTempData.Clear();
    });

    /// <summary>Forgets what an interrupted cutscene has done.</summary>
    public void ClearTempData() => storylineTempData.Clear();

    /// <summary>Always the same for a section, so that the player gets what was shown.</summary>
    public static string? GetRandomRewardIdentifier(StorylinesTemplate template, int section)
    {
        var packages = template.RewardPackageIdentifier;
        return packages.Length == 0 ? null : packages[new Random(template.Id * 1000 + section).Next(packages.Length)];
    }

    private static StorylinesTemplate? Find(int id) => Config.Get<StorylinesTemplate>(ConfigIds.StorylinesTemplate, id);

    private static StorylineData ReadSaved(int id)
    {
        Account.GetStorylineProgress(id, out var section, out var progress);
        return new(section, progress);
    }

    /// <param name="Section">Completed so far.</param>
    /// <param name="Progress">Steps in the one that follows.</param>
    private readonly record struct StorylineData(int Section, int Progress)
    {
        public StorylineData Advance(int interval) => Progress + 1 < interval ? new(Section, Progress + 1) : new(Section + 1, 0);
    }
}
