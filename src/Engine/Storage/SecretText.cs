using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;

namespace Vostrel.Engine.Storage;

/// <summary>
/// Secrets for the player's files. Where the system can tie them to the user's login, they are of no use to anybody who
/// copies the file; elsewhere they stand as they are, in files that only the user may read.
/// </summary>
public static partial class SecretText
{
    private const string Mark = "protected:";

    public static string Protect(string secret) =>
        OperatingSystem.IsWindows() && secret.Length > 0 && Convert(Encoding.UTF8.GetBytes(secret), protect: true) is { } bytes
            ? Mark + System.Convert.ToBase64String(bytes)
            : secret;

    /// <summary>Takes plain texts too. Empty where the secret was made by another user.</summary>
    public static string Reveal(string text)
    {
        if (!text.StartsWith(Mark, StringComparison.Ordinal))
        {
            return text;
        }

        var bytes = new byte[text.Length];
        return OperatingSystem.IsWindows()
            && System.Convert.TryFromBase64String(text[Mark.Length..], bytes, out var length)
            && Convert(bytes[..length], protect: false) is { } secret
                ? Encoding.UTF8.GetString(secret)
                : "";
    }

    [SupportedOSPlatform("windows")]
    private static unsafe byte[]? Convert(byte[] bytes, bool protect)
    {
        const int NoQuestions = 1;
        fixed (byte* start = bytes)
        {
            var given = new Blob { Length = bytes.Length, Data = (nint)start };
            var isDone = protect
                ? CryptProtectData(given, 0, 0, 0, 0, NoQuestions, out var made)
                : CryptUnprotectData(given, 0, 0, 0, 0, NoQuestions, out made);
            if (!isDone)
            {
                return null;
            }

            var result = new ReadOnlySpan<byte>((void*)made.Data, made.Length).ToArray();
            Marshal.FreeHGlobal(made.Data);
            return result;
        }
    }

    [LibraryImport("crypt32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CryptProtectData(
        in Blob given, nint description, nint entropy, nint reserved, nint prompt, int flags, out Blob made);

    [LibraryImport("crypt32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CryptUnprotectData(
        in Blob given, nint description, nint entropy, nint reserved, nint prompt, int flags, out Blob made);

    private struct Blob
    {
        public int Length;
        public nint Data;
    }
}
