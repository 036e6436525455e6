namespace Vostrel.Services.Configuration;

public readonly record struct ConfigWritingHandlerArgs(int SheetId, WritingConfigFailReasons Reasons);

public enum WritingConfigFailReasons
{
    /// <summary>The game has no sheet of that number.</summary>
    ConfigIdInvalid = 0,

    CannotCreateDirectory = 1,
    CannotCreateAndWriteToFile = 2,
}
