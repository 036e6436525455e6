using System.Globalization;
using System.Runtime.InteropServices;

namespace Vostrel.Engine.Application;

/// <summary>The machine that the game runs on, as servers and support staff want to know it.</summary>
/// <param name="language">What the player's system speaks.</param>
/// <param name="region">Whose forms of numbers and dates it uses.</param>
public sealed class Device(DataFolder data, CultureInfo language, CultureInfo region)
{
    private const string IdFile = "device-id";

    private string? uniqueId;

    public string Name => Environment.MachineName;

    /// <summary>As the player has set it: it may be years off, and jump at any time.</summary>
    public TimeProvider Clock { get; set; } = TimeProvider.System;

    public string Model { get; } = DeviceModel.Read();

    public DeviceKind Kind => DeviceKind.Desktop;

    /// <summary>System and processor, such as "linux-x64".</summary>
    public string Platform => RuntimeInformation.RuntimeIdentifier;

    public string OperatingSystem => RuntimeInformation.OSDescription;

    public SystemFamily SystemFamily =>
        System.OperatingSystem.IsWindows() ? SystemFamily.Windows
        : System.OperatingSystem.IsMacOS() ? SystemFamily.MacOS
        : System.OperatingSystem.IsLinux() ? SystemFamily.Linux
        : SystemFamily.Other;

    /// <summary>With script and country where the system says so.</summary>
    public CultureInfo Culture => language;

    /// <summary>Two small letters, or "" on a system without a language.</summary>
    public string Language => IsNone(language) ? "" : language.TwoLetterISOLanguageName;

    /// <summary>Three capital letters, or "" where no country is known.</summary>
    public string Region
    {
        get
        {
            if (IsNone(region) || region.IsNeutralCulture)
            {
                return "";
            }

            var letters = new RegionInfo(region.Name).ThreeLetterISORegionName;
            return letters.Length == 3 && letters.All(char.IsAsciiLetterUpper) ? letters : "";
        }
    }

    /// <summary>Made at the first start and the same from then on, also after the preferences were deleted.</summary>
    public string UniqueId => uniqueId ??= ReadId() ?? MakeId();

    private string? ReadId() => Guid.TryParse(data.ReadText(IdFile), out var id) ? id.ToString() : null;

    private string MakeId()
    {
        var id = Guid.NewGuid().ToString();
        data.WriteText(IdFile, id);
        return id;
    }

    private static bool IsNone(CultureInfo culture) => culture.Equals(CultureInfo.InvariantCulture);
}
