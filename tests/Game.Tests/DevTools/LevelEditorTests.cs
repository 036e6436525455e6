/*
 * Tests the level editor on a temporary copy of the drawn levels, so that files can be changed,
 * renamed and deleted freely. Some tests work through the running game with taps, keys and the
 * editor's services; others use EditedLevels directly, with ReadFolder standing for another editor
 * or the next start. The direct ones call Check before Save, and Save then writes levels to their
 * files or leaves them waiting as drafts. Many tests write to the same files from outside and
 * check that neither version gets lost.
 */
using System.Numerics;

namespace Pelorin.Tests.DevTools;

public sealed class LevelEditorTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each one gets its own folder and its own game.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly StartedGame game = new();

    public LevelEditorTests()
    {
        // The copy has to be there before Open, which hands the folder to the editor.
        DrawnLevels.CopyTo(folder);
        game.Runtime.Screen.Resize(1920, 1080);
        Open();
    }

    private static LevelConfigDataService Editor => StartedGame.Get<LevelConfigDataService>();

    private string SavegameFile => game.Runtime.Platform.Data.PathOf("offlineData.wtf");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ALevelIsDrawnPlayedAndSavedWithoutATraceInTheSavegame()
    {
        var savegame = File.ReadAllBytes(SavegameFile);
        Editor.CreateNewLevel();
        // The new level has no cells yet, so F5 must not start it.
        game.Host.Strike(Key.F5);
        Assert.False(CustomLevel.Current.IsInUse, "Nobody can play a board without cells.");
        var (top, bottom) = (Cell(4, 2), Cell(4, 8));
        for (var column = 2; column <= 6; column++)
        {
            Use(GridToolTypes.GridEnabler);
            Stroke(Cell(column, 2), Cell(column, 8));
        }

        // Five columns, 2 to 6, with seven cells each, 2 to 8, make 35.
        Assert.Equal(35, Editor.Level.Map.Cells.Count);
        Use(GridToolTypes.RandomBubble);
        // One tap with Ctrl held fills the whole board, as its cells are still alike.
        ChangeAllLike(top);
        Use(GridToolTypes.Generator);
        game.Host.Tap(PlaceOf(top));
        Use(GridToolTypes.GridPadlock);
        game.Host.Tap(PlaceOf(Cell(2, 2)));
        // The padlock has no key yet. The key that is placed next takes this fault away, as the
        // empty list further down shows.
        Assert.Contains(EditedLevels.Current.FaultsOf(Editor.Level), fault => fault.Problem.Contains("padlock"));
        Use(GridToolTypes.GridKey);
        game.Host.Tap(PlaceOf(bottom));
        Use(GridToolTypes.GridConveyerBelt);
        // The places around Cell(4, 5), in the order of the Direction values. The belt is drawn in
        // one stroke through them, and the first is appended again to close the ring.
        var ring = Enum.GetValues<Direction>().Select(way => PlaceOf(way.From(Cell(4, 5)))).ToArray();
        game.Host.Press(ring[0]);
        foreach (var place in ring.Skip(1).Append(ring[0]))
        {
            game.Host.Move(place);
        }

        game.Host.Release(ring[0]);
        Assert.Equal("?>4", Editor.Level.Map.Cells[Direction.Top.From(Cell(4, 5))].ToString());
        Assert.Empty(EditedLevels.Current.FaultsOf(Editor.Level));

        game.Host.Strike(Key.F5);
        game.StepUntil(() => game.SceneName == SceneNames.Minigame && StartedGame.Get<GameService>().HasStarted);
        // The new level has got number 41; it is played under it and is still the one shown after
        // the return.
        Assert.Equal(41, StartedGame.Get<LevelService>().Id);
        game.StepSeconds(130);
        // The popup is open when the scene changes, so that the check for TopPopup can show that
        // it doesn't follow into the editor.
        StartedGame.Get<PLPopupService>().OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new() { RefillAmount = 0 });
        game.StepSeconds(2);
        Runtime.Current.Find<OpenLevelEditorButton>()!.LoadLevelEditorScene();
        game.StepUntil(() => game.SceneName == SceneNames.LevelEditor);
        game.StepSeconds(3);
        Assert.Null(Spectator.TopPopup);
        Assert.Equal(41, Editor.Level.Id);

        game.Runtime.Quit();
        // The end of the game is handled in a step, so the savegame is compared only after it.
        game.Host.Step();
        Assert.Equal(savegame, File.ReadAllBytes(SavegameFile));
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void WhatTheBuildWouldRefuseWaitsAsADraftAndIsThereAtTheNextStart()
    {
        var before = File.ReadAllText(Editor.Level.Text.Path);
        // A key without a padlock is a fault, so Save leaves the level's file alone and the
        // drawing has to survive as a draft.
        Use(GridToolTypes.GridKey);
        game.Host.Tap(PlaceOf(Cell(4, 5)));
        Editor.Save();
        Assert.Equal(before, File.ReadAllText(Editor.Level.Text.Path));

        var drawn = Editor.Level.Text.Content;
        game.Runtime.Quit();
        game.Host.Step();
        game.Restart();
        game.Runtime.Screen.Resize(1920, 1080);
        Open();
        Assert.Equal(drawn, Editor.Level.Text.Content);
        // The content comes from the draft and still differs from the file, so the level counts as
        // changed after the restart too.
        Assert.True(Editor.Level.IsChanged);
    }

    /// <summary>Some of them can't be built yet and wait as drafts.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void LevelsMayTakeThePlacesOfOthers(int waiting)
    {
        var levels = ReadFolder();
        var (one, other) = (levels.All[30], levels.All[31]);
        foreach (var level in new[] { one, other }.Take(waiting))
        {
            // No such goal can be read, so Check finds a fault in the first levels, as many as
            // waiting says.
            level.Text.Change("goals", "happiness");
        }

        // Drafts now lie under the old names and numbers. The renaming below has to take them
        // along, or the count of drafts at the end would be too high.
        levels.SaveDrafts();
        var (id, name, otherId, otherName) = (one.Id, one.Name, other.Id, other.Name);
        // The two levels swap numbers and names by way of the free number 500, so that no two ever
        // share one. A new level then takes 500, which is free again.
        levels.Rename(one, 500, otherName);
        levels.Rename(other, id, name);
        levels.Rename(one, otherId, otherName);
        levels.Rename(levels.Add(), 500, "New Level");
        levels.Add();
        var drawn = Contents(levels);

        levels.Check(new HashSet<int>());
        // The two added levels are empty and wait in each case. With waiting at 1, one of the
        // swapped levels is saved and three wait: the other one and the two new ones.
        Assert.Equal((2 - waiting, 2 + waiting), levels.Save());
        Assert.Equal(drawn, Contents(ReadFolder()));
        Assert.Equal(2 + waiting, Directory.GetFiles(folder, "*.draft").Length);
    }

    /// <summary>Windows and macOS take both names for the same file.</summary>
    [Fact]
    public void AFileKeepsTheCapitalsThatSomebodyHasGivenIt()
    {
        var path = Path.Combine(folder, "001-First-Pops.txt");
        File.Move(Path.Combine(folder, "001-first-pops.txt"), path);
        var levels = ReadFolder();
        // The new name changes the text, so there is something to save, but the file name made
        // from it differs from the one on disk only in its capitals.
        levels.Rename(levels.All[0], 1, "First pops!");
        levels.Check(new HashSet<int>());
        levels.Save();
        Assert.Contains("First pops!", File.ReadAllText(path));
    }

    [Fact]
    public void ADraftOfAnEarlierEditorTakesThePlaceOfNoOtherLevel()
    {
        var levels = ReadFolder();
        var (one, other) = (levels.All[30], levels.All[31]);
        one.Text.Change("name", "Another name");
        // The first line names the file of the other level, while the draft lies at the place of
        // this one and holds its text. Reading has to go by the place, or the other level would be
        // replaced.
        File.WriteAllText(one.DraftPath, $"# {Path.GetFileName(other.Text.Path)}\n{one.Text.Content}");
        var drawn = Contents(levels);

        levels = ReadFolder();
        Assert.Equal(drawn, Contents(levels));
        levels.Check(new HashSet<int>());
        levels.Save();
        Assert.Equal(drawn, Contents(ReadFolder()));
    }

    [Fact]
    public void ADraftForAPlaceThatSomebodyElseHasTakenHidesNobody()
    {
        var levels = ReadFolder();
        var added = levels.Add();
        levels.SaveDrafts();
        // The file of the first level now lies where the added one would be saved, while the added
        // one exists only as a draft.
        File.Copy(levels.All[0].Text.Path, added.Text.Path);

        levels = ReadFolder();
        // The copy counts under the number in its file name, so the file and the draft are two
        // levels with one number.
        Assert.Equal(2, levels.All.Count(level => level.Id == added.Id));
        levels.Check(new HashSet<int>());
        levels.Save();
        // The draft must not be written over the file that came first.
        Assert.Equal(levels.All[0].Text.Content, File.ReadAllText(added.Text.Path));
    }

    [Fact]
    public void FilesThatAreNoLevelsAreNamedAndKeepNobodyFromDrawing()
    {
        // An empty draft and a file name without a number are two things that can't be read as
        // levels. The restart makes the editor meet them while it opens the folder.
        File.WriteAllText(Editor.Level.DraftPath, "");
        File.Copy(Editor.Level.Text.Path, Path.Combine(folder, "my-level.txt"));
        game.Restart();
        game.Runtime.Screen.Resize(1920, 1080);
        Open();
        Assert.Equal(DrawnLevels.All.Count, EditedLevels.Current.All.Count);
        Assert.Empty(EditedLevels.Current.FaultsOf(Editor.Level));

        Editor.CreateConfigFile();
        // No spreadsheet is made while such files lie in the folder; the news names both of them
        // instead.
        Assert.False(File.Exists(LevelConfigDataService.SpreadsheetPath));
        Assert.Contains("my-level.txt", Editor.News);
        Assert.Contains(Path.GetFileName(Editor.Level.DraftPath), Editor.News);
    }

    /// <summary>A game without its repository has the rows of its sheets, which may come from a server.</summary>
    [Fact]
    public void RowsThatMakeNoSenseAreNamedAndKeepNobodyFromDrawing()
    {
        var rows = DrawnLevels.All.Take(5).Select(level => level.ToRows()).ToArray();
        // These columns can't be parsed at all. The objective in the next row is valid JSON, but
        // names a bubble type that doesn't exist.
        rows[0].Level.ColumnData = "[{";
        rows[1].Objectives!.ObjectiveDataJsonString = """[{"ObjectiveType":1,"ObjectiveData":"{\"Count\":9,\"BubbleType\":99}"}]""";
        var levels = new EditedLevels();
        // There is no folder, so the levels come from the rows alone. The fifth is given twice,
        // yet number 5 must appear once.
        levels.Open(folder: null, rows.Append(rows[4]));
        Assert.Equal([3, 4, 5], levels.All.Select(level => level.Id));
        levels.Check(new HashSet<int>());
        Assert.Equal(["001-first-pops.txt", "002-a-big-heart.txt"], levels.LeftOut);
    }

    [Fact]
    public void HalfANameOutlivesALookAtAnotherWindow()
    {
        var name = game.Runtime.FindAll<InputField>().Single(field => field.Text == Editor.Level.Name);
        game.Click(name);
        game.Runtime.Input.Queue.Type("Half");
        game.Host.Step();
        // Gaining the focus makes the editor look at the folder again, which must not reset the
        // field that is being written in.
        game.Runtime.ReportFocusGained();
        game.Host.Step();
        Assert.Contains("Half", name.Text);
    }

    [Fact]
    public void PadlocksGetTheNumbersOfTheirKeys()
    {
        foreach (var (tool, cell) in new[] { (GridToolTypes.GridPadlock, Cell(4, 4)), (GridToolTypes.GridKey, Cell(4, 8)) })
        {
            Use(tool);
            for (var click = 0; click < 3; click++)
            {
                game.Host.Tap(PlaceOf(cell));
            }
        }

        // Three taps with each tool bring the padlock and the key to the same number, 2, so they
        // belong together and there is no fault.
        Assert.Equal(("k2", 2), ($"{Editor.Level.Map.Cells[Cell(4, 4)]}", Editor.Level.Map.Cells[Cell(4, 8)].Cell.Id));
        Assert.Empty(EditedLevels.Current.FaultsOf(Editor.Level));
    }

    [Fact]
    public void GeneratorsMakeSomethingAlsoWhereManyAreDrawnAtOnce()
    {
        Use(GridToolTypes.Generator);
        ChangeAllLike(Cell(4, 4));
        // The generators filled in by one tap share a single entry, and it already makes
        // something: a random bubble.
        Assert.Equal("100 ?", Editor.Level.Text.Value("generator", ""));
    }

    [Fact]
    public void WhatIsBeingWrittenCountsAlsoWhenSomebodyGoesElsewhere()
    {
        Use(GridToolTypes.Generator);
        game.Host.Tap(PlaceOf(Cell(4, 4)));
        game.Host.Tap(PlaceOf(Cell(4, 6)));
        game.Host.Tap(PlaceOf(Cell(4, 6))); // Makes something else.
        // Picking up a cell shows its settings, whose first field then gets the 7. Nobody confirms
        // it; picking up the next cell has to be enough.
        PickUp(Cell(4, 6));
        game.Click(StartedGame.Get<BubbleSpecificConfigService>().Node.GetAllInChildren<InputField>()[0]);
        game.Host.Write("7");
        PickUp(Cell(4, 4));
        Assert.Equal("100 ?, 100 ? 7 P", Editor.Level.Text.Value("generator", ""));

        WriteName("Half");
        // A file of another level changes, so that the look at the folder finds something to read
        // anew while the name is still unconfirmed.
        File.AppendAllText(EditedLevels.Current.All[1].Text.Path, "\n");
        game.Runtime.ReportFocusGained();
        game.Host.Step();
        Assert.Contains("Half", Editor.Level.Name);

        WriteName("More");
        game.Runtime.Quit();
        game.Host.Step();
        // The name was never confirmed or saved by hand, so quitting has to take it over and write
        // it as a draft.
        Assert.Contains("More", ReadFolder().All[0].Name);

        void WriteName(string name)
        {
            game.Click(game.Runtime.FindAll<InputField>().Single(field => field.Text == Editor.Level.Name));
            game.Host.Write(name);
        }
    }

    [Fact]
    public void WhatOtherProgramsWriteMeanwhileIsNotWrittenOver()
    {
        var (shown, other) = (Editor.Level, EditedLevels.Current.All[1]);
        Editor.LevelGetsLoaded(other);
        // This level is changed and then left, so its change is in memory alone. The shown level
        // stays unchanged, with just one of its fields selected.
        Editor.Change(text => text.Change("difficulty", "VeryDifficult"));
        Editor.LevelGetsLoaded(shown);
        game.Click(game.Runtime.FindAll<InputField>().First(field => field.Text == "9000"));
        foreach (var path in new[] { shown.Text.Path, other.Text.Path })
        {
            // The replacement adds a zero to the goal, so 9000 points become 90000.
            File.WriteAllText(path, File.ReadAllText(path).Replace(" points", "0 points"));
        }

        game.Runtime.ReportFocusGained();
        game.Host.Step();
        // The shown level had no change of its own, so it simply takes what is in the file.
        Assert.Contains("90000 points", Editor.Level.Text.Value("goals", ""));
        Editor.Save();
        Assert.Contains("90000 points", File.ReadAllText(other.Text.Path));
        // The file keeps what the other program wrote, and the change made here lives on as a
        // second level with the same number.
        Assert.Equal("VeryDifficult", Assert.Single(EditedLevels.Current.All, level => level.Id == other.Id && level.IsChanged).Text.Value("difficulty", ""));
    }

    [Fact]
    public void WhatOtherProgramsAddRenameOrRemoveIsSeenToo()
    {
        var levels = ReadFolder();
        var added = levels.Add();
        added.Text.Change("goals", "7000 points");
        // The place of the added level is taken before it was ever saved, so its goal of 7000
        // points has to make way on disk.
        File.Copy(levels.All[0].Text.Path, added.Text.Path);
        File.Move(levels.All[2].Text.Path, Path.Combine(folder, "003-renamed.txt"));
        File.Delete(levels.All[4].Text.Path);
        levels.Shown = levels.All[4];
        Assert.True(levels.Reread());
        // The first look took in the changes, so a second one finds nothing new.
        Assert.False(levels.Reread());
        // Level 5 was shown and its file is gone, so the level before it is shown instead.
        Assert.Equal(4, levels.Shown.Id);

        levels.Check(new HashSet<int>());
        levels.Save();
        Assert.Equal(levels.All[0].Text.Content, File.ReadAllText(added.Text.Path));
        // Saving must bring back neither the old name of level 3 nor the deleted level 5.
        Assert.Equal(["003-renamed.txt"], Directory.GetFiles(folder, "003*").Select(Path.GetFileName));
        Assert.Empty(Directory.GetFiles(folder, "005*"));
    }

    /// <summary>Beside the file that was written meanwhile, the build would find two levels with the same number.</summary>
    [Fact]
    public void ALevelWithANewNameWaitsIfOthersHaveWrittenIt()
    {
        var levels = ReadFolder();
        // The loop runs over a copy, so that it doesn't depend on what Rename does to the list.
        foreach (var level in levels.All.ToArray())
        {
            File.WriteAllText(level.Text.Path, "# written\n" + level.Text.Content);
            levels.Rename(level, level.Id, "Renamed");
        }

        levels.Reread();
        levels.Check(new HashSet<int>());
        // Each file was written after it had been read, so none of the renamed levels may be
        // saved.
        Assert.Equal(0, levels.Save().Saved);
    }

    [Fact]
    public void AFileThatSomebodyIsStillWritingIsNotWrittenOver()
    {
        var levels = ReadFolder();
        var level = levels.All[0];
        var content = File.ReadAllText(level.Text.Path);
        // The file without its last 200 characters, as another program would leave it halfway
        // through writing.
        var half = content[..^200];
        level.Text.Change("difficulty", "VeryDifficult");
        File.WriteAllText(level.Text.Path, half);
        SaveAll();
        Assert.Equal(half, File.ReadAllText(level.Text.Path));

        File.WriteAllText(level.Text.Path, content);
        SaveAll();
        Assert.Equal(content, File.ReadAllText(level.Text.Path));
        // Once the file is whole again, it is listed as it stands, followed by the version that
        // was changed here.
        Assert.Equal([content, level.Text.Content], levels.All.Take(2).Select(version => version.Text.Content));

        // Looks at the folder before checking and saving, so that Save knows what others have
        // written.
        void SaveAll()
        {
            levels.Reread();
            levels.Check(new HashSet<int>());
            levels.Save();
        }
    }

    [Fact]
    public void WhatIsWrittenWhileTheEditorIsClosedStaysBesideTheDrafts()
    {
        var levels = ReadFolder();
        var level = levels.All[0];
        level.Text.Change("difficulty", "VeryDifficult");
        levels.SaveDrafts();
        var written = File.ReadAllText(level.Text.Path).Replace(" points", "0 points");
        // The draft was made from the file as it was before, so after this neither of them
        // contains the other's change.
        File.WriteAllText(level.Text.Path, written);

        levels = ReadFolder();
        levels.Check(new HashSet<int>());
        levels.Save();
        Assert.Equal(written, File.ReadAllText(level.Text.Path));

        // Whoever goes on with both finds both again.
        levels.All[0].Text.Change("difficulty", "Difficult");
        levels.SaveDrafts();
        // Sorted, because it doesn't matter which of the two versions is listed first.
        Assert.Equal(["Difficult", "VeryDifficult"], ReadFolder().All.Take(2).Select(version => version.Text.Value("difficulty", "")).Order());
    }

    [Fact]
    public void WhatIsDrawnInAnotherEditorIsNotWrittenOver()
    {
        // Two editors on one folder, neither of which knows what the other holds in memory. Both
        // give their first new level the same number.
        var (one, other) = (ReadFolder(), ReadFolder());
        var level = one.Add();
        Draw(one, level, 1);
        Draw(other, other.Add(), 2);
        Draw(one, level, 3);
        // The first editor replaced its own draft, 1 by 3, while the 2 of the other one stayed.
        Assert.Equal(["2 points", "3 points"], Drafts());

        // A third one goes on with both, while the first still shows its own.
        var third = ReadFolder();
        foreach (var draft in third.All.Where(draft => draft.Id == level.Id))
        {
            Draw(third, draft, 4);
        }

        // The draft that the first editor wrote now says 4 and no longer 3, so removing the level
        // must not delete it.
        one.Remove(level);
        one.SaveDrafts();
        Assert.Equal(["4 points", "4 points"], Drafts());

        static void Draw(EditedLevels levels, EditedLevel level, int points)
        {
            level.Text.Change("goals", $"{points} points");
            levels.SaveDrafts();
        }

        // Reads the folder anew at each call, so it shows what lies on disk and not what an editor
        // holds.
        IEnumerable<string> Drafts() => ReadFolder().All.Where(draft => draft.Id == level.Id).Select(draft => draft.Text.Value("goals", "")).Order();
    }

    [Fact]
    public void ALevelThatIsChosenFromTheListStaysUnderTheMouse()
    {
        var list = game.Runtime.Find<ScrollView>()!;
        var place = list.Content.AnchoredPosition;
        Editor.LevelGetsLoaded(EditedLevels.Current.All[15]);
        game.Host.Step();
        // Choosing a level must not scroll the list, and neither must the rereading of its file
        // below. A new level does scroll it.
        Assert.Equal(place, list.Content.AnchoredPosition);
        File.WriteAllText(Editor.Level.Text.Path, File.ReadAllText(Editor.Level.Text.Path).Replace(" points", "0 points"));
        game.Runtime.ReportFocusGained();
        game.Host.Step();
        Assert.Equal(place, list.Content.AnchoredPosition);
        Editor.CreateNewLevel();
        game.Host.Step();
        Assert.NotEqual(place, list.Content.AnchoredPosition);
    }

    [Fact]
    public void TheListBehindATabBeginsWithTheLevelThatIsShown()
    {
        Editor.LevelGetsLoaded(EditedLevels.Current.All[60]);
        game.Runtime.Screen.Resize(1080, 1920);
        game.StepSeconds(3);
        game.Click(game.Runtime.FindAll<Tile>().Single(tile => tile.Node.Name == "All levels"));
        game.StepSeconds(0.1);
        // Level 61 of the list lies somewhere in the middle, so a list that began at its top or
        // its end would be outside this range.
        Assert.InRange(game.Runtime.Find<ScrollView>()!.NormalizedPosition.Y, 0.3f, 0.7f);
    }

    [Fact]
    public void TheBoardIsClearedWithTheSecondClick()
    {
        var none = game.Runtime.FindAll<Tile>().Single(tile => tile.Node.Name == "none");
        game.Click(none);
        game.Click(none); // A double click only asks.
        Assert.NotEmpty(Editor.Level.Map.Cells);
        // The pause ends the double click, so the next click confirms what the first one asked.
        game.StepSeconds(0.3);
        game.Click(none);
        Assert.Empty(Editor.Level.Map.Cells);
    }

    [Fact]
    public void WhatIsDrawnOutlivesAnEditorThatIsKilled()
    {
        Editor.Rename(Editor.Level.Id, "Unsaved");
        // Nobody saves or quits here, so within these 15 seconds the editor has to write the draft
        // by itself.
        game.StepSeconds(15);
        Assert.Equal("Unsaved", ReadFolder().All[0].Name);
        File.Delete(Editor.Level.DraftPath); // As those do who tidy up.
        game.StepSeconds(15);
        // Nothing was changed since the last draft, but the missing file has to be noticed and
        // written again.
        Assert.Equal("Unsaved", ReadFolder().All[0].Name);
    }

    [Fact]
    public void ASaveThatFailsSaysSoAndCanBeRepeated()
    {
        // The old path is kept, because a successful save gives the renamed level another one.
        var (before, levels) = (Editor.Level.Text.Path, EditedLevels.Current.All);
        Editor.Rename(Editor.Level.Id, "Renamed");
        Editor.LevelGetsLoaded(levels[1]);
        Editor.Change(text => text.Change("difficulty", "VeryDifficult"));
        // A folder with this name is in the way of the file that the save wants to write there, so
        // the second level can't be saved.
        var obstacle = Directory.CreateDirectory(levels[1].Text.Path + ".new");
        Editor.Save();
        Assert.Contains(obstacle.Name, Editor.News);

        obstacle.Delete();
        Editor.Save();
        Assert.Contains("saved", Editor.News);
        // The repeated save has to finish the renaming as well, so the file with the old name is
        // gone.
        Assert.False(File.Exists(before));
    }

    [Fact]
    public void AllLevelsAreHandedOverAsASpreadsheet()
    {
        Editor.CreateNewLevel();
        Editor.CreateConfigFile();
        using var spreadsheet = System.IO.Compression.ZipFile.OpenRead(LevelConfigDataService.SpreadsheetPath);
        using var sheet = new StreamReader(spreadsheet.GetEntry("xl/worksheets/sheet1.xml")!.Open());
        var rows = sheet.ReadToEnd();
        Assert.Contains("First pops", rows);
        // Quotation marks are escaped in the XML of a sheet, so the search text has to be written
        // that way too.
        Assert.DoesNotContain("ColumnData&quot;:[]", rows);
        // Split returns one piece more than there are rows, hence the subtraction.
        Assert.Equal(DrawnLevels.All.Count + 2, rows.Split("<row").Length - 1);
        Assert.NotNull(spreadsheet.GetEntry("xl/worksheets/sheet2.xml"));
    }

    /// <summary>
    /// Counts the cells from the top of a column, as the columns of the drawn maps do.
    /// </summary>
    private static BubblePosition Cell(int column, int index) => new ColumnData { Column = column }.PositionOf(index);

    private static Dictionary<int, string> Contents(EditedLevels levels) => levels.All.ToDictionary(level => level.Id, level => level.Text.Content);

    /// <summary>
    /// Needs the camera of the loaded scene, so it can be used only after Open.
    /// </summary>
    private static Vector2 PlaceOf(BubblePosition cell) => Camera.Main!.ToScreen(cell.ToWorld());

    /// <summary>
    /// Gets its levels from the files and drafts alone, without any rows to fall back on.
    /// </summary>
    private EditedLevels ReadFolder()
    {
        var levels = new EditedLevels();
        levels.Open(folder, []);
        return levels;
    }

    private void Stroke(BubblePosition from, BubblePosition to)
    {
        game.Host.Drag(PlaceOf(from), PlaceOf(to), frames: 3);
        game.Host.Release(PlaceOf(to));
    }

    /// <summary>
    /// Ctrl is released again, so that later taps change one cell each.
    /// </summary>
    private void ChangeAllLike(BubblePosition cell)
    {
        game.Runtime.Input.Queue.PressKey(Key.LeftControl);
        game.Host.Tap(PlaceOf(cell));
        game.Runtime.Input.Queue.ReleaseKey(Key.LeftControl);
    }

    /// <summary>
    /// The secondary button chooses a cell for its settings without changing it.
    /// </summary>
    private void PickUp(BubblePosition cell)
    {
        game.Host.Press(PlaceOf(cell), PointerButton.Secondary);
        game.Host.Release(PlaceOf(cell), PointerButton.Secondary);
    }

    /// <summary>
    /// The step lets the editor take up the tool before the next tap arrives.
    /// </summary>
    private void Use(GridToolTypes type)
    {
        StartedGame.Get<EditorHandService>().EquipTool(type);
        game.Host.Step();
    }

    /// <summary>
    /// Has to be called again after each Restart, since a restarted game doesn't go to the editor
    /// by itself.
    /// </summary>
    private void Open()
    {
        ToolRequest.Current.EditLevels(folder);
        game.StepUntil(() => game.SceneName == SceneNames.LevelEditor);
        game.StepSeconds(3);
    }
}
