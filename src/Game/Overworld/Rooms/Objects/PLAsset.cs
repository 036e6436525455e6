namespace Pelorin.Overworld;

/// <summary>A thing of the clinic that the player renovates. Its looks are in its row of the sheet, the present one is saved.</summary>
public partial class PLAsset : Component
{
    private PLAssetTemplate row = new();
    private IReadOnlyList<PLAsset> group = [];

    public required int ConfigId { get; init; }

    /// <summary>How it stands until the player changes it.</summary>
    public required PLAssetData FirstLook { get; init; }

    /// <summary>A copy of its own: only a finished change reaches the savegame.</summary>
    public PLAssetData Data { get; private set; } = new();

    /// <summary>Animations run also outside of cutscenes, for whoever makes them.</summary>
    public bool EditMode { get; init; }

    public EnvironmentType Environment => row.Environment;

    public int SpriteSortingOrder => row.SpriteSortingOrder;

    public IReadOnlyList<string> Animations => row.Animations;

    /// <summary>The shabby look first, then those that the player can choose from.</summary>
    public IReadOnlyList<string> Variations => row.Variations;

    /// <summary>Numbers of the looks that the player can choose from. One without a name is none.</summary>
    public IEnumerable<int> Choices => Enumerable.Range(0, Variations.Count).Skip(1).Where(id => Variations[id].Length > 0);

    public string CustomPreview => row.CustomPreview;

    public IReadOnlyList<string> AlternativeVariations => row.AlternativeVariations;

    /// <summary>What single looks cost.</summary>
    public IReadOnlyList<PLAssetCurrencyStruct> Currencies => row.Currencies;

    public int GroupId => row.GroupId;

    /// <summary>This one and those that change with it.</summary>
    public IEnumerable<PLAsset> WholeGroup => group.Prepend(this);

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    /// <summary>Shows it as the player left it.</summary>
    public PLAssetData Setup(bool isSceneChange)
    {
        row = Config.Get<PLAssetTemplate>(ConfigIds.PLAssetTemplate, ConfigId) ?? row;
        Data = FirstLook.Copy();
        if (row.Name is { Length: > 0 } name)
        {
            Data.Name = name;
        }

        Data = FindKept(Data.Name!) ?? Data;
        SetState(Data.State, isSceneChange);
        return Data;
    }

    /// <summary>For one whose record makes no sense. The record stays: another version of the game may know what it means.</summary>
    public void ShowFirstLook()
    {
        Data = FirstLook.Copy();
        Data.Name = row.Name;
        SetState(Data.State, isSceneChange: true);
    }

    /// <summary>The one way to change what is seen.</summary>
    /// <param name="state">What kind of look.</param>
    /// <param name="isSceneChange">Only shows it, and keeps nothing.</param>
    /// <param name="variationId">Which one of that kind; -1 for the same as before.</param>
    public void SetState(PLAssetState state, bool isSceneChange, int variationId = -1)
    {
        Data.State = state;
        if (variationId != -1)
        {
            Data.Variant = variationId;
        }

        try
        {
            if (Show() && !isSceneChange)
            {
                Keep(Data.Copy());
            }
        }
        catch (Exception exception)
        {
            Log.Error($"[PLAsset] with id: {Data.Name} has thrown an exception:\n{exception}");
            throw;
        }
    }

    public void SetVariant(int variantIndex)
    {
        foreach (var thing in WholeGroup)
        {
            thing.SetState(PLAssetState.Variant, isSceneChange: false, variantIndex);
        }
    }

    public void SetAnimation(int animationIndex)
    {
        foreach (var thing in WholeGroup)
        {
            thing.Data.Animation = animationIndex;
            thing.SetState(PLAssetState.Animation, isSceneChange: false);
        }
    }

    public void OpenChangeVariantPopup(bool canCancel) =>
        ServiceManager.GetService<PLPopupService>().EnqueuePopup<DecisionPopup, DecisionPopupData>(
            new(this, canCancel), overrides: PopupOverrides.WithShowBlocker(false));

    /// <summary>None for what was never changed.</summary>
    internal static PLAssetData? FindKept(string name) => Cutscenes.GetChangedPLAsset(name) ?? Account.GetPLAssetData(name);

    /// <summary>What a cutscene changes is saved once it is over.</summary>
    internal static void Keep(PLAssetData look)
    {
        if (Cutscenes.ListRunning)
        {
            Cutscenes.AddChangedPLAsset(look);
        }
        else
        {
            Account.SetPLAssetData(look, saveAssets: true);
        }
    }

    protected override void Started()
    {
        if (GroupId != 0)
        {
            var all = ServiceManager.GetService<EnvironmentService>().GetCurrentPLAssets();
            group = [.. all.Where(other => other != this && other.GroupId == GroupId)];
        }
    }
}
