namespace Pelorin.Config;

/// <summary>Numbers and limits of the whole game.</summary>
public sealed class GameConstantTemplate
{
    /// <summary>The lowest version of the game that may run, such as "1.4.0". Empty: any.</summary>
    public string RequiredVersion { get; set; } = "";
}
