namespace Pelorin.LevelEditor;

/// <summary>What the level introduces.</summary>
public sealed class TutorialConfigCreatorService : EditorPanel
{
    private readonly Dictionary<string, Tile> lessons = [];

    protected override void Build()
    {
        EditorLook.Text(Sheet, "Lesson", 32, 10, 110, 84);
        AddLesson("", "none", null);
        foreach (var lesson in Lessons.Powerups.Keys.Concat(Lessons.Boosters.Keys))
        {
            AddLesson(lesson, "", Art.Find($"lessons/{lesson}_0"));
        }

        foreach (var lesson in FindLessonsOnTheBoard())
        {
            AddLesson(Lessons.Write(lesson, -1), lesson, null);
        }
    }

    protected override void Show(EditedLevel level)
    {
        foreach (var (lesson, tile) in lessons)
        {
            tile.IsChosen = lesson == level.Text.Value("lesson", "");
        }
    }

    /// <summary>Those that the game's levels have already. Each points at pieces of its own level.</summary>
    private static IEnumerable<string> FindLessonsOnTheBoard() => ServiceManager.GetService<ConfigWrapper>().GetAllLevelConfigs()
        .Select(level => level.TutorialPopupConfigDeserialized)
        .Where(lesson => lesson.Pages < 0)
        .Select(lesson => lesson.Identifier!)
        .Distinct();

    private void AddLesson(string lesson, string words, Sprite? picture)
    {
        const float Width = 104;
        var tile = Tile.Build(Sheet, lesson, new(140 + lessons.Count * (Width + 10), 10), new(Width, 84), picture, () => Editor.Change(text => text.Change("lesson", lesson)));
        tile.Text = words;
        lessons[lesson] = tile;
    }
}
