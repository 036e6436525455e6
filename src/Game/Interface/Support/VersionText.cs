namespace Pelorin.UI;

/// <summary>What support staff ask for, as players read it to them.</summary>
internal static class VersionText
{
    public static string Current => $"{LocaUtilities.GetTranslation("popup_settings_version")}: {Number}";

    public static string Number => $"{Runtime.Current.Platform.Program.Version}{(Bootstrap.DevMode ? " dev" : "")}";
}
