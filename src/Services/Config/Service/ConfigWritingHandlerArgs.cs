namespace Vostrel.Services.Configuration;

public readonly record struct ConfigWritingHandlerArgs(int SheetId, WritingConfigFailReasons Reasons);

public enum WritingConfigFailReasons
{
    /// <summary>The game has no sheet of that number.</summary>
    ConfigIdInvalid = 1,

    CannotCreateDirectory = 2,
    CannotCreateAndWriteToFile = 3,
}
