namespace Vostrel.Modules.Configuration;

public readonly record struct ConfigLoadingHandlerArgs(string Sheet, LoadingConfigFailReasons Reasons);

public enum LoadingConfigFailReasons
{
    /// <summary>The game came without it.</summary>
    FileNotFound = 0,

    ConfigIdInvalid = 1,

    /// <summary>The player's disk doesn't have it, or doesn't give it.</summary>
    CannotReadFile = 2,
}
