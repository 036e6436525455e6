using System.Text;

namespace Vostrel.Modules.Configuration;

/// <summary>Makes the sheets on the player's disk hard to read and to change by hand. Done twice, the text is back.</summary>
/// <param name="key">Plain letters; none leave the text as it is.</param>
internal sealed class ConfigMask(string key)
{
    public string Apply(string text) => key.Length == 0 ? text : string.Create(text.Length, text, (masked, plain) =>
    {
        for (var i = 0; i < plain.Length; i++)
        {
            masked[i] = (char)(plain[i] ^ key[i % key.Length]);
        }
    });

    /// <summary>Sheets that were stored without a mask stay as they are.</summary>
    public string Remove(string text) => IsPlain(text.FirstOrDefault()) ? text : Apply(text);

    /// <summary>The same while the file is read. What comes out is UTF-8 again.</summary>
    public Stream Remove(Stream file)
    {
        var first = (char)file.ReadByte();
        file.Position = 0;
        return key.Length == 0 || IsPlain(first)
            ? file
            : Encoding.CreateTranscodingStream(
                new UnmaskingStream(Encoding.CreateTranscodingStream(file, Encoding.UTF8, Encoding.Unicode), key), Encoding.Unicode, Encoding.UTF8);
    }

    private static bool IsPlain(char first) => first is '[' or '{';
}
