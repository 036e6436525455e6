using System.Security.Cryptography;
using System.Text;

namespace Vostrel.Services.News;

/// <summary>Pictures of news that were fetched before, as files of the player's data.</summary>
internal static class NewsPictures
{
    private const string Folder = "NewsPackageFolder/NewsSaveData";

    private static DataFolder Files => Runtime.Current.Platform.Data;

    /// <summary>
    /// The server names its pictures by a digest, which is the name here too. Any other name might lead to other files, and is
    /// replaced.
    /// </summary>
    public static string NameOf(string address)
    {
        var name = Path.GetFileNameWithoutExtension(address[(address.LastIndexOf('/') + 1)..]);
        return IsName(name) ? name : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(address)));
    }

    public static byte[]? Read(string name) => IsName(name) ? Files.Read(FileOf(name)) : null;

    public static void Write(string name, byte[] file) => Files.Write(FileOf(name), file, toDisk: false);

    public static void Delete(string name)
    {
        if (IsName(name))
        {
            Files.Delete(FileOf(name));
        }
    }

    // The end of the name says nothing: JPEG files are kept as they came.
    private static string FileOf(string name) => $"{Folder}/{name}.png";

    private static bool IsName(string name) =>
        name.Length is > 0 and < 100 && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
}
