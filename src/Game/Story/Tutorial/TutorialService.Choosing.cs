namespace Pelorin.Manager;

/// <summary>Which lesson is due where the player is.</summary>
public sealed partial class TutorialService
{
    private const int Any = -1;
    private const int NothingYet = -2;

    /// <summary>Begins the lesson that the level asks for, or the one that follows what the player did last in the clinic.</summary>
    public void CheckForTutorial()
    {
        if (TutorialRunning)
        {
            return;
        }

        var isOnBoard = Runtime.Scenes.Active.Name == SceneNames.Minigame;
        var lesson = isOnBoard ? FindLessonOfLevel()
            : PelorinSceneService.IsInClinic ? FindLessonOfClinic()
            : null;
        if (lesson == null || Account.GetFinishedTutorialParts().Contains(lesson.Id))
        {
            return;
        }

        if (isOnBoard)
        {
            StartLevelTutorial(lesson);
        }
        else
        {
            StartEnvironmentTutorial(lesson);
        }
    }

    public void CheckForTutorialAfterCutscene(int cutsceneId) => CheckForTutorial();

    private static TutorialStepsTemplate? FindLessonOfLevel() =>
        ServiceManager.FindService<LevelService>()?.TutorialPopupData is { Pages: < 0 } wanted
            ? AllLessons().FirstOrDefault(lesson => lesson.Identifier == wanted.Identifier)
            : null;

    /// <summary>Only the first one that fits counts: once it has been learned, it hides those after it.</summary>
    private static TutorialStepsTemplate? FindLessonOfClinic()
    {
        var level = Account.GetFinishedLevels().DefaultIfEmpty(NothingYet).Max();
        var cutscene = Account.GetFinishedCutscenes().DefaultIfEmpty(NothingYet).Max();
        return AllLessons().FirstOrDefault(lesson => lesson.CutsceneId == Any
            ? lesson.LevelId == level
            : lesson.CutsceneId == cutscene && (lesson.LevelId == Any || lesson.LevelId == level));
    }

    private static IReadOnlyList<TutorialStepsTemplate> AllLessons() =>
        ServiceManager.GetService<ConfigWrapper>().GetAllTutorialStepsTemplates();
}
