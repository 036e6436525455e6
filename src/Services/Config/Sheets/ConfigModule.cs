using System.Collections;

namespace Vostrel.Modules.Configuration;

/// <summary>
/// Brings the newest sheets that this release of the game can use to the player's disk. Where that fails, for whatever reason,
/// the game goes on with those it came with.
/// </summary>
public sealed partial class ConfigModule : Component, IModule
{
    // The player looks at the loading screen meanwhile.
    private static readonly TimeSpan PatienceForList = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan PatienceForSheets = TimeSpan.FromSeconds(10);

    private readonly ConfigSettings settings = Runtime.Platform.Settings.Read<ConfigSettings>("Config");
    private SheetFolder folder = null!;
    private VersionMetaCache versions = null!;

    /// <summary>The sheets are those that came with the game.</summary>
    public bool UseResources { get; private set; } = true;

    /// <summary>The server has sheets that only a newer release can use.</summary>
    public bool NewBuildNeeded { get; private set; }

    /// <summary>Somebody else has changed the folder of the sheets, so that they had to be fetched anew.</summary>
    public bool WasTouched { get; private set; }

    private string Project => $"{settings.Url}/api/project/{settings.ApiKey}";

    public void OnRegister()
    {
        folder = new SheetFolder(Runtime.Platform.Data, new ConfigMask(settings.Mask));
        versions = Node.GetOrAdd<VersionMetaCache>();
        versions.LoadCache("ConfigVersions");
    }

    /// <summary>Afterwards the sheets are on the player's disk, or <see cref="UseResources"/> is still set.</summary>
    public IEnumerator DownloadAll()
    {
        VersionMeta? version = null;
        yield return DownloadLatestMeta(newest => version = newest);
        if (version is null)
        {
            yield break;
        }

        if (IsOnDisk(version))
        {
            UseResources = false;
            ConfigDownloadHandler?.Invoke(new(DownloadType.VersionMeta, Success: true));
            yield break;
        }

        using var sheets = ContentRequest.Get(
            $"{Project}/config/{version.Version}/structured{version.LastConfigModification?.Stamp}", PatienceForSheets);
        yield return sheets;
        UseResources = !Store(version, ContentRequest.Read<ConfigServerResponse>(sheets));
        Report(DownloadType.ConfigFile, sheets, success: !UseResources);
    }

    /// <summary>Finds the newest version that this release can use. Where there is none, nobody is called.</summary>
    public IEnumerator DownloadLatestMeta(Action<VersionMeta> onFinished)
    {
        if (settings.Url.Length == 0)
        {
            yield break;
        }

        using var list = ContentRequest.Get($"{Project}/versions{HourStamp(DateTime.UtcNow)}", PatienceForList);
        yield return list;
        if (Choose(ContentRequest.Read<VersionMeta?[]>(list)) is { } version)
        {
            onFinished(version);
        }
        else
        {
            Report(DownloadType.VersionMeta, list, success: false);
        }
    }

    public void ClearCache() => versions.ClearCache();

    /// <summary>Changes every hour, so that nothing on the way answers with an old list for long.</summary>
    internal static string HourStamp(DateTime now) => $"${now.Year}{now.Month}{now.Day}-{now.Hour}";

    private VersionMeta? Choose(VersionMeta?[]? metas)
    {
        var release = VersionWeight.ReleaseOf(Runtime.Platform.Program.Version);
        var lowest = settings.ForceVersionMatch ? VersionWeight.FirstOf(release) : 1;
        var highest = VersionWeight.LastOf(release);

        var eligible = (metas ?? []).OfType<VersionMeta>().Where(meta => (meta.Active || settings.DevelopMode) && meta.Weight >= lowest).ToList();
        NewBuildNeeded = eligible.Exists(meta => meta.Weight > highest);
        var best = eligible.Where(meta => meta.Weight <= highest).MaxBy(meta => meta.Weight);
        if (best is null)
        {
            Log.Warning("No valid version found! Using resources!");
        }

        return best;
    }

    private bool IsOnDisk(VersionMeta version)
    {
        if (!versions.TryGetCachedEntity(version.Id, out var known)
            || known.LastConfigModification?.Date != version.LastConfigModification?.Date)
        {
            return false;
        }

        if (known.LocalFiles is { } files && folder.IsUntouched(files))
        {
            return true;
        }

        WasTouched = true;
        Log.Warning("File was touched! Cheater detected?");
        return false;
    }

    // The folder holds one version only: until the new one is complete, none counts as being there.
    private bool Store(VersionMeta version, ConfigServerResponse? response)
    {
        if (response?.Configs is not { } sheets)
        {
            return false;
        }

        versions.ClearCache();
        version.LocalFiles = folder.Write(sheets);
        if (version.LocalFiles is null)
        {
            return false;
        }

        versions.AddToCache(version.Id, version);
        return true;
    }
}
