/*
 * Asks the registry on Windows and a file under /sys elsewhere, with a fixed word where neither
 * gives a name.
 */
using Microsoft.Win32;

namespace Vostrel.Engine.Application;

/// <summary>The maker's name for the machine, where the system tells it.</summary>
internal static class DeviceModel
{
    public static string Read()
    {
        try
        {
            var model = OperatingSystem.IsWindows()
                ? Registry.GetValue(@"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS", "SystemProductName", null) as string
                : File.ReadAllText("/sys/class/dmi/id/product_name");
            // A missing registry value arrives as null; the trim also takes off a line break at
            // the file's end.
            return string.IsNullOrWhiteSpace(model) ? "Unknown" : model.Trim();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            // macOS has no /sys, so reading the file throws an IOException there and ends here.
            return OperatingSystem.IsMacOS() ? "Mac" : "Unknown";
        }
    }
}
