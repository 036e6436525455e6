/*
 * Moves the account forward in two steps: HandleLevelUp marks the levels as finished, then
 * PlayCutscenes spends one star for each level gained. Cutscenes are chosen first and skipped
 * afterwards, and only then are the finished and available lists written back. Progress is told
 * line by line through the delegate given to the constructor.
 */
namespace Pelorin.PelorinEditor;

/// <summary>Takes the player to a level, as if all before it had been won, and the stars had been spent on the story.</summary>
internal sealed class FastForward(Action<string> tell)
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void HandleLevelUp(int level)
    {
        var before = Account.GetUserMaxLevel();
        if (before >= level)
        {
            tell($"CurrentLevel is already greater than level to level up to. Currentlevel: {before}");
            return;
        }

        var last = Account.GetAllLevels().Count;
        if (level > last)
        {
            tell($"Current max available level is: {last}. This amount will be used instead");
            level = last;
        }

        // From level 10 to 13 this finishes 0 to 13, adds 3 to the count, makes 14 available and
        // leaves 3 stars to spend. At the last level there is no next one, so a random level is
        // made available instead.
        Account.SetFinishedLevels([.. Enumerable.Range(0, level + 1)]);
        Account.IncreaseFinishedLevelsCount(level - before);
        Account.SetLastLevelPlayed(level == last);
        Account.SetAvailableLevels(level < last ? [level + 1] : [ServiceManager.GetService<ContentProgressService>().GetNextRandomLevelId()]);
        Account.SetAllTutorialStuffAsFinished(dontSaveTutorial: false, setFinishedLevelsAndCutscenes: false);
        tell("---Set Tutorial as finished---");
        PlayCutscenes(level - before);
    }

    /// <summary>In the order of the story, for as long as the stars last.</summary>
    private void PlayCutscenes(int stars)
    {
        var finished = Account.GetFinishedCutscenes();
        var available = Account.GetAvailableCutscenes();
        var taken = new List<CutsceneTemplate>();
        foreach (var cutscene in ServiceManager.GetService<ConfigWrapper>().GetAllCutsceneConfigs()
            .WhereReadable(row => !finished.Contains(row.Id) && row.UnlockIds is not null))
        {
            // Stopping here, instead of looking for a cheaper one further on, keeps the story in
            // order. With 3 stars and costs of 1, 1 and 2, the first two are taken and 1 star is
            // left over for the player.
            if (cutscene.Cost > stars)
            {
                break;
            }

            tell($"Adding Cutscene: {cutscene.Id}");
            stars -= cutscene.Cost;
            taken.Add(cutscene);
        }

        Account.IncreasePlayerStars(stars);
        tell($"Stars left: {stars}");
        tell("---Finished determining Cutscenes to handle---");
        foreach (var cutscene in taken)
        {
            Skip(cutscene);
            available.Remove(cutscene.Id);
            available.AddRange(cutscene.UnlockIds.Except(available));
        }

        var all = finished.Union(taken.Select(cutscene => cutscene.Id)).ToList();
        // An unlocked cutscene may itself be finished or taken already, so the finished ones are
        // removed once more at the end.
        Account.SetAvailableCutscenes([.. available.Except(all)]);
        Account.SetFinishedCutscenes(all);
        if (all.Contains(Account.GetStartedCutscene()))
        {
            Account.SetStartedCutscene(CutsceneAccount.NoCutscene);
        }

        tell("---Finished handling cutscene---");
    }

    /// <summary>Things look as the cutscene would have left them, and storylines are as far.</summary>
    private void Skip(CutsceneTemplate cutscene)
    {
        // A cutscene without a task gives an empty list and is skipped without effect. The chosen
        // commands keep their order, so a later one builds on what an earlier one left.
        var commands = (ServiceManager.GetService<TaskService>().GetOrCreateTask(cutscene.Id)?.GetCMDs() ?? [])
            .Where(command => command is SetAssetStateCMD or ShowDecisionCMD or AssetAnimationCMD or HideCMD or AdvanceStorylineCmd)
            .ToArray();
        if (commands.Length > 0)
        {
            tell($"Found Manipulating CMD in {cutscene.ImageName} {cutscene.Id}");
        }

        foreach (var command in commands)
        {
            tell($"Run CMD: {command.GetType().Name}");
            command.SkipCmd();
        }
    }
}
