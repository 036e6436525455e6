/*
 * Fills an editor sheet with one tile for each lesson that a level can teach, plus a first tile
 * for none. Build makes the tiles once and keeps them by the text that a level file stores for
 * them. A tap writes that text into the level through Editor.Change, and Show reads it back to
 * name the lesson and mark its tile.
 */
namespace Pelorin.LevelEditor;

/// <summary>What the level introduces.</summary>
public sealed class TutorialConfigCreatorService : EditorPanel
{
    /// <summary>What they are about. New ones show their own first page.</summary>
    private static readonly Dictionary<string, string> Pictures = new()
    {
        ["belts"] = "cells/belt-straight",
        ["bones"] = "obstacles/bone",
        ["carpet"] = "goals/carpet",
        ["colorbang"] = "boosters/color-bang",
        ["colorbomb"] = "powerups/color-bang-any",
        ["combine"] = "powerups/color-bomb-any",
        ["crystalball"] = "boosters/crystal-ball",
        ["crystals"] = "obstacles/crystal-pink",
        ["dynamite"] = "powerups/dynamite",
        ["flowers"] = "obstacles/flower-closed",
        ["hammer"] = "boosters/hammer",
        ["ice"] = "obstacles/ice-1",
        ["level_1"] = "boosters/magic-hand",
        ["multipliers"] = "cells/multiplier",
        ["padlocks"] = "obstacles/padlock",
        ["paintbucket"] = "powerups/paint-any",
        ["pots"] = "obstacles/flower-pot",
        ["rocks"] = "obstacles/gem-rock",
        ["soap"] = "goals/any-soap",
        ["stones"] = "obstacles/stone-1",
    };

    /// <summary>
    /// Keyed by the stored text, not by the identifier, so that Show can compare it with the
    /// level's own value as it is.
    /// </summary>
    private readonly Dictionary<string, Tile> lessons = [];
    private Label chosen = null!;

    protected override void Build()
    {
        EditorLook.Text(Sheet, "Lesson", 32, 10, 98, 84);
        chosen = EditorLook.Text(Sheet, "", 32, 102, 98, 84);
        AddLesson("", "");
        // False sorts before true, so lessons with an empty TutorialElementConfig come first; they
        // are written with 1, the others with -1.
        foreach (var lesson in FindLessons().OrderBy(lesson => lesson.TutorialElementConfig is not []))
        {
            AddLesson(Lessons.Write(lesson.Identifier, lesson.TutorialElementConfig is [] ? 1 : -1), lesson.Identifier);
        }
    }

    protected override void Show(EditedLevel level)
    {
        // A level without the entry gives "", which is the key of the "none" tile.
        var taught = level.Text.Value("lesson", "");
        chosen.Text = Lessons.Read(taught).Identifier;
        foreach (var (lesson, tile) in lessons)
        {
            tile.IsChosen = lesson == taught;
        }
    }

    /// <summary>Those of levels. One that leads the player's hand points at pieces of its own level.</summary>
    private static IEnumerable<TutorialStepsTemplate> FindLessons() =>
        ServiceManager.GetService<ConfigWrapper>().GetAllTutorialStepsTemplates().Where(lesson => lesson is { LevelId: < 0, CutsceneId: < 0, Identifier.Length: > 0 });

    private void AddLesson(string lesson, string about)
    {
        const int InARow = 12;
        // The count before adding is the place of the new tile: the 14th finds 13, so row 1, place
        // 1, at 224, 100. Keys must differ, or the count would not grow.
        var (row, place) = Math.DivRem(lessons.Count, InARow);
        var picture = about == "" ? null : Art.Find(Pictures.TryGetValue(about, out var name) ? $"level/{name}" : $"lessons/{about}_0");
        lessons[lesson] = Tile.Build(
            Sheet, lesson, new(148 + place * 76, 12 + row * 88), new(72), picture, () => Editor.Change(text => text.Change("lesson", lesson)));
        // Without a picture the tile would be blank, so it carries its identifier instead.
        if (picture == null)
        {
            lessons[lesson].Text = about == "" ? "none" : about;
        }
    }
}
