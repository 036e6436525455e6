using System.Text.Json;

namespace Pelorin.Miscellaneous;

/// <summary>A piece of the story that the player can buy with stars.</summary>
public sealed class Task : Component
{
    private IReadOnlyList<BaseCmd>? commands;
    private CutsceneTemplate row = new();

    public int Id { get; set; }

    /// <summary>The name of its icon.</summary>
    public string TaskImage { get; set; } = "";

    public string TaskText { get; set; } = "";

    /// <summary>Stars.</summary>
    public int TaskCost { get; set; }

    public IReadOnlyList<int> UnlocksIds { get; set; } = [];

    public void Setup(CutsceneTemplate cutsceneData)
    {
        row = cutsceneData;
        Id = row.Id;
        TaskImage = row.ImageName;
        TaskCost = row.Cost;
        UnlocksIds = row.UnlockIds;
        TaskText = LocaUtilities.GetTranslation($"task_{Id}");
    }

    /// <summary>Made when the cutscene is about to play: most tasks are only looked at.</summary>
    public IReadOnlyList<BaseCmd> GetCMDs() => commands ??= [.. ReadRow().Select(CreateTask).OfType<BaseCmd>()];

    private IReadOnlyList<CMDConfigStruct> ReadRow()
    {
        try
        {
            return row.Cmds;
        }
        catch (JsonException exception)
        {
            Log.Error($"Cutscene {Id} can't be read: {exception.Message}");
            return [];
        }
    }

    /// <summary>None, and an error in the log, for one that there is no sense in: the rest of the cutscene plays.</summary>
    private BaseCmd? CreateTask(CMDConfigStruct cmdData)
    {
        // A server may leave out either.
        if (CommandCatalogue.Create(cmdData.CmdName ?? "") is not { } command)
        {
            Log.Error($"Asset not found: {cmdData.CmdName}");
            return null;
        }

        try
        {
            command.Setup(cmdData.CmdDataJson ?? "", Id);
            return command;
        }
        catch (JsonException exception)
        {
            Log.Error($"{cmdData.CmdName} in cutscene {Id} can't be read: {exception.Message}");
            return null;
        }
    }
}
