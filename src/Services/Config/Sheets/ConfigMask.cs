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
    public string Remove(string text) => text is ['[' or '{', ..] ? text : Apply(text);
}
