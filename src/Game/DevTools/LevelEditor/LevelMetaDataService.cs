/*
 * Edits the settings that a level has once: its name, number, background and difficulty. Build
 * makes the fields and tiles, whose changes go through the Editor into the level. Show goes the
 * other way and sets the fields, the chosen tiles and the garden from the level's text. A click
 * therefore doesn't mark its tile itself; the mark follows from what the text says afterwards.
 */
namespace Pelorin.LevelEditor;

/// <summary>Name, number, background and difficulty.</summary>
public sealed class LevelMetaDataService : EditorPanel
{
    private readonly Dictionary<string, Tile> backgrounds = [];
    private readonly Dictionary<DifficultyEnum, Tile> difficulties = [];
    private InputField levelName = null!;
    private InputField levelId = null!;

    protected override void Build()
    {
        EditorLook.Text(Sheet, "Name", 32, 28, 110, 66);
        levelName = EditorLook.Field(Sheet, "name", 140, 28, 520, text => Editor.Rename(Editor.Level.Id, text));
        EditorLook.Text(Sheet, "No.", 690, 28, 70, 66);
        levelId = EditorLook.Field(Sheet, "number", 760, 28, 180, text => Rename(text), digitsOnly: true);
        levelName.MaximumLength = 24;
        // The usual choice is written as null, and Show gets it back as the fallback of Value. The
        // key "Standard" must stay equal to that fallback, or no tile would be chosen.
        AddChoice(backgrounds, "Standard", "Day", 32, 130, text => text.Change("background", null));
        AddChoice(backgrounds, "Night", "Night", 172, 130, text => text.Change("background", "Night"));
        AddChoice(difficulties, DifficultyEnum.Normal, "Normal", 350, 190, text => text.Change("difficulty", null));
        AddChoice(difficulties, DifficultyEnum.Difficult, "Difficult", 550, 190, text => text.Change("difficulty", "Difficult"));
        AddChoice(difficulties, DifficultyEnum.VeryDifficult, "Very difficult", 750, 240, text => text.Change("difficulty", "VeryDifficult"));
    }

    protected override void Show(EditedLevel level)
    {
        // Set silently, since a rename from here would mark the level as changed on screen and
        // lead to the next Show.
        levelName.SetSilently(level.Name);
        levelId.SetSilently($"{level.Id}");
        var background = level.Text.Value("background", "Standard");
        var difficulty = level.Text.Value("difficulty", "Normal");
        foreach (var (name, tile) in backgrounds)
        {
            tile.IsChosen = name == background;
        }

        foreach (var (name, tile) in difficulties)
        {
            // Compares the name of the enum value with the text, so what the tiles write, such as
            // "VeryDifficult", has to be spelt like the enum.
            tile.IsChosen = $"{name}" == difficulty;
        }

        ServiceManager.GetService<LevelBackground>().Show(background);
    }

    /// <summary>
    /// An empty field or a number too large for an int keeps the present number. A 0 can be parsed
    /// and is passed on, for Editor.Rename to answer.
    /// </summary>
    private static void Rename(string number) =>
        Editor.Rename(int.TryParse(number, out var id) ? id : Editor.Level.Id, Editor.Level.Name);

    private void AddChoice<T>(Dictionary<T, Tile> choices, T value, string text, float x, float width, Action<LevelText> choose) where T : notnull
    {
        choices[value] = Tile.Build(Sheet, text, new(x, 112), new(width, 64), picture: null, () => Editor.Change(choose));
        choices[value].Text = text;
    }
}
