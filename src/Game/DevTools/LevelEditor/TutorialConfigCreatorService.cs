namespace Pelorin.LevelEditor;

/// <summary>What the level introduces.</summary>
public sealed class TutorialConfigCreatorService : EditorPanel
{
    private readonly Dictionary<string, Tile> lessons = [];

    protected override void Build()
    {
        EditorLook.Text(Sheet, "Lesson", 32, 10, 110, 84);
        AddLesson("", "none", null);
        foreach (var lesson in FindLessons().Where(lesson => lesson.TutorialElementConfig is []))
        {
            AddLesson(lesson.Identifier, "", Art.Find($"lessons/{lesson.Identifier}_0"));
        }

        foreach (var lesson in FindLessons().Where(lesson => lesson.TutorialElementConfig is not []))
        {
            AddLesson(Lessons.Write(lesson.Identifier, -1), lesson.Identifier, null);
        }
    }

    protected override void Show(EditedLevel level)
    {
        foreach (var (lesson, tile) in lessons)
        {
            tile.IsChosen = lesson == level.Text.Value("lesson", "");
        }
    }

    /// <summary>Those of levels. One that leads the player's hand points at pieces of its own level.</summary>
    private static IEnumerable<TutorialStepsTemplate> FindLessons() =>
        ServiceManager.GetService<ConfigWrapper>().GetAllTutorialStepsTemplates().Where(lesson => lesson is { LevelId: < 0, CutsceneId: < 0 });

    private void AddLesson(string lesson, string words, Sprite? picture)
    {
        const int InARow = 11;
        var (row, place) = Math.DivRem(lessons.Count, InARow);
        var tile = Tile.Build(Sheet, lesson, new(140 + place * 88, 10 + row * 92), new(82, 84), picture, () => Editor.Change(text => text.Change("lesson", lesson)));
        tile.Text = words;
        lessons[lesson] = tile;
    }
}
