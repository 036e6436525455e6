using System.Runtime.InteropServices;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Lets Linux take back the memory of each picture that is dropped. By itself it keeps the holes for others that seldom
/// fit, and after some hours of play the game takes twice as much as it needs.
/// </summary>
internal static partial class DroppedPictures
{
    private const int MapThreshold = -3;
    private const int SmallestPictureBytes = 128 * 1024;

    public static void GiveTheirMemoryBack()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        try
        {
            SetOption(MapThreshold, SmallestPictureBytes);
        }
        catch (TypeLoadException)
        {
            // Small systems have another C library, by another name or without this option, which does so anyway.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
