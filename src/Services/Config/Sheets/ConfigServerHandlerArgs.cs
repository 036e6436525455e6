namespace Vostrel.Modules.Configuration;

/// <summary>How the search for newer sheets has ended.</summary>
/// <param name="File">How far it came.</param>
/// <param name="Reasons">Means something only without success.</param>
public readonly record struct ConfigServerHandlerArgs(DownloadType File, bool Success, ServerFailReasons Reasons = default, string Response = "");

public enum DownloadType
{
    ConfigFile = 0,
    VersionMeta = 1,
}

public enum ServerFailReasons
{
    ConnectionTimeOut = 0,
    ApiTokenInvalid = 1,
    Various = 2,

    /// <summary>The server has nothing that this release can use.</summary>
    NoConfigsAvailable = 3,
}
