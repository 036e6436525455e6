/*
 * Tracks how far the player is in the story: cutscenes, storylines, rewarded tasks and tutorials.
 * Each list is one saved value that its setter replaces whole, so callers who want to add an entry
 * read the list first. A storyline has a value of its own, in which section and progress are
 * packed into a single number.
 */
namespace Pelorin;

/// <summary>Cutscenes, storylines, intro and tutorial.</summary>
public sealed partial class PlayerAccountService
{
    /// <summary>
    /// Can't be 0, since cutscene ids begin there.
    /// </summary>
    public const int NoCutscene = -1;

    public List<int> GetFinishedCutscenes() => GenericGet<List<int>>("FinishedCutscenes", []);

    public void SetFinishedCutscenes(List<int> cutscenes) => GenericSet("FinishedCutscenes", cutscenes, save: true);

    /// <summary>
    /// A new player may start with cutscene 0.
    /// </summary>
    public List<int> GetAvailableCutscenes() => GenericGet<List<int>>("AvailableCutscenes", [0]);

    public void SetAvailableCutscenes(List<int> cutscenes) => GenericSet("AvailableCutscenes", cutscenes, save: false);

    /// <summary>The cutscene that runs, or <see cref="NoCutscene"/>.</summary>
    public int GetStartedCutscene() => GenericGet("StartedCutscene", NoCutscene);

    public void SetStartedCutscene(int cutsceneId) => GenericSet("StartedCutscene", cutsceneId, save: true);

    public bool GetLastCutscenePlayed() => GenericGet("LastCutscenePlayed", false);

    public void SetLastCutscenePlayed(bool played) => GenericSet("LastCutscenePlayed", played, save: true);

    /// <summary>
    /// Gives the ids from 0 up to, but not including, MaxCutsceneId: 3 gives 0, 1, 2. A negative
    /// count would make Range throw, hence the lower bound.
    /// </summary>
    public List<int> GetAllCutscenes() => Enumerable.Range(0, Math.Max(0, Constants.MaxCutsceneId)).ToList();

    public void GetStorylineProgress(int storylineId, out int section, out int progress)
    {
        // Nothing saved reads as 0, which unpacks to section 0 and progress 0.
        var value = GenericGet(StorylineKey(storylineId), 0);
        // The low 8 bits are the progress, the rest the section: 517 gives section 2 and progress
        // 5.
        section = value >> 8;
        progress = value & 0xFF;
    }

    /// <summary>
    /// Must match the unpacking in GetStorylineProgress: section 2 and progress 5 give 2 * 256 + 5
    /// = 517. Progress has room for 0 to 255; higher bits are cut off, so 256 would be stored as 0.
    /// </summary>
    public void SetStorylineProgress(int storylineId, int section, int progress) =>
        GenericSet(StorylineKey(storylineId), (section * 256) + (progress & 0xFF), save: true);

    /// <summary>How many tasks the player had done at each bonus so far.</summary>
    public List<int> GetRewardedTasks() => GenericGet<List<int>>("RewardedTasks", [0]);

    public void SetRewardedTasks(List<int> tasks) => GenericSet("RewardedTasks", tasks, save: true);

    public List<int> GetFinishedTutorialParts() => GenericGet<List<int>>("FinishedTutorialParts", []);

    public void SetFinishedTutorialParts(List<int> parts) => GenericSet("FinishedTutorialParts", parts, save: true);

    /// <summary>Explanations that the player has seen.</summary>
    public List<string> GetTutorialIdentifiers() => GenericGet<List<string>>("TutorialIdentifiers", []);

    public void SetTutorialIdentifier(string identifier)
    {
        var identifiers = GetTutorialIdentifiers();
        // An explanation seen again neither grows the list nor causes a save.
        if (!identifiers.Contains(identifier))
        {
            GenericSet<List<string>>("TutorialIdentifiers", [.. identifiers, identifier], save: true);
        }
    }

    public bool GetFirstVideoPlayed() => GenericGet("FirstVideoPlayed", false);

    public void SetFirstVideoPlayed(bool played) => GenericSet("FirstVideoPlayed", played, save: false);

    public bool GetSecondVideoPlayed() => GenericGet("SecondVideoPlayed", false);

    public void SetSecondVideoPlayed(bool played) => GenericSet("SecondVideoPlayed", played, save: false);

    /// <summary>
    /// Part of the savegame's format: with another text, progress saved under the old key would no
    /// longer be found.
    /// </summary>
    private static string StorylineKey(int storylineId) => $"StorylineSection_{storylineId}";
}
