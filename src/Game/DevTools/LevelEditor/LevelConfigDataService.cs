using System.Collections;

namespace Pelorin.LevelEditor;

/// <summary>The levels of the editor, and the one that is shown.</summary>
public sealed partial class LevelConfigDataService : Component, IService, IUpdating
{
    private const float SecondsBetweenDrafts = 10;

    private HashSet<int> treated = [];
    private bool isOutdated;

    /// <summary>Another level is shown, or this one has changed.</summary>
    public event Action? LevelChanged;

    public EditedLevel Level => Levels.Shown!;

    /// <summary>The level as the game would read it. None while its file has no meaning.</summary>
    public DrawnLevel? Drawn => Levels.Drawn.FirstOrDefault(drawn => drawn.Text == Level.Text);

    /// <summary>What was done last, told below the board.</summary>
    public string News { get; private set; } = "";

    private static EditedLevels Levels => EditedLevels.Current;

    private static ConfigWrapper Config => ServiceManager.GetService<ConfigWrapper>();

    public void OnAllRegistered()
    {
        treated =
        [
            .. Config.GetAllAnimalTreatmentTemplates()
                .WhereReadable(treatment => treatment.CanBeTreated)
                .SelectMany(treatment => treatment.Steps.SelectMany(step => step)),
        ];
        Levels.Open(ToolRequest.Current.LevelFolder, Config.GetAllLevelConfigs()
            .Select(level => new LevelConfigStruct(level, Config.GetObjectiveTemplateBasedOnLevelId(level.Id))));
        Levels.Shown ??= Levels.All.Count > 0 ? Levels.All[0] : Levels.Add();
    }

    public void OnSceneReady()
    {
        Write(() => Levels.Reread()); // A level may have been played meanwhile.
        isOutdated = true;
        Run(SaveDraftsNowAndThen());
    }

    /// <summary>Once for all that has happened in a frame: a fast stroke changes many cells.</summary>
    public void Update()
    {
        if (isOutdated)
        {
            isOutdated = false;
            Levels.Check(treated);
            LevelChanged?.Invoke();
        }
    }

    public void OnUnRegister() => Enabled = false;

    /// <summary>All levels as the game would read them.</summary>
    public Dictionary<int, LevelConfigStruct> GetLevelData()
    {
        Levels.Check(treated);
        return Levels.Playable.ToDictionary(level => level.Record.Id, level => level.ToRows());
    }

    public void LevelGetsLoaded(EditedLevel level)
    {
        Levels.Shown = level;
        Tell("");
    }

    public void CreateNewLevel()
    {
        Levels.Shown = Levels.Add();
        Tell("");
    }

    public void DeleteLevelData(EditedLevel level)
    {
        Levels.Remove(level);
        Tell($"Level {level.Id} goes with the next save.");
    }

    /// <summary>Changes the level that is shown, and shows what has become of it.</summary>
    public void Change(Action<LevelText> change)
    {
        change(Level.Text);
        Tell("");
    }

    public void Rename(int id, string name) =>
        Tell(Levels.Rename(Level, id, name) ? "" : id < 1 ? "Levels are counted from 1." : $"Another level has the number {id}.");

    public void Save()
    {
        if (Levels.Folder == null)
        {
            Tell("There is no folder to save to: start with --edit-levels FOLDER.");
            return;
        }

        Write(() =>
        {
            Levels.Reread();
            Levels.Check(treated);
            var (saved, drafts) = Levels.Save();
            Tell($"{saved} saved." + (drafts > 0 ? $" Drafts that can't be built yet: {drafts}." : ""));
        });
    }

    /// <summary>Plays the level as it is drawn now.</summary>
    public void Play()
    {
        Write(Levels.SaveDrafts);
        var all = GetLevelData();
        if (Drawn is not { } level || LevelCheck.FindProblems(level.Record, level.Objectives).Any(problem => problem.PreventsPlay))
        {
            Tell("");
            return;
        }

        ServiceManager.GetService<PlayerAccountService>().PrepareForTool();
        CustomLevel.Current.TryOut(level.ToRows(), all);
        ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
    }

    /// <summary>Where nothing is new, nothing is shown anew: a name may be half written.</summary>
    protected override void FocusGained() => Write(() =>
    {
        var before = Level;
        if (Levels.Reread())
        {
            // What is being written belongs to the level as it was, which may be gone.
            var now = Level;
            Levels.Shown = before;
            Runtime.Focus.Set(null);
            LevelGetsLoaded(now);
        }
    });

    protected override void Quitting()
    {
        Runtime.Focus.Set(null); // What is being written counts.
        Levels.SaveDrafts();
    }

    private IEnumerator SaveDraftsNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenDrafts);
            Write(Levels.SaveDrafts);
        }
    }

    /// <summary>Says why the disk refuses, if it does.</summary>
    private void Write(Action write)
    {
        try
        {
            write();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Tell(exception.Message);
        }
    }

    private void Tell(string news)
    {
        News = news;
        isOutdated = true;
    }
}
