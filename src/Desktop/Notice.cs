using Tmds.DBus.Protocol;
using Vostrel.Engine.Application;

namespace Pelorin.Desktop;

/// <summary>A reminder in the form in which Linux desktops take it.</summary>
internal sealed class Notice(Reminder reminder)
{
    private const int BitsPerColor = 8;
    private const int Colors = 4;

    // A click on the message itself, and what a button for it says.
    private static readonly string[] Actions = ["default", "Play"];

    // Made at once: the game may have dropped the picture by the time it is shown.
    private readonly VariantValue? picture = reminder.Picture is null ? default(VariantValue?) : PictureOf(reminder);

    public Reminder Reminder => reminder;

    public MessageBuffer Write(MessageWriter writer, string programName, bool understandsMarkup)
    {
        const int usualTimeout = -1;
        writer.WriteMethodCallHeader(
            NotificationDaemon.Service, NotificationDaemon.Path, NotificationDaemon.Service, "Notify", "susssasa{sv}i");
        writer.WriteString(programName);
        writer.WriteUInt32(0);
        writer.WriteString("");
        writer.WriteString(reminder.Title);
        writer.WriteString(understandsMarkup ? Escape(reminder.Text) : reminder.Text);
        writer.WriteArray(Actions);
        writer.WriteDictionary(picture is { } pixels ? [new KeyValuePair<string, VariantValue>("image-data", pixels)] : []);
        writer.WriteInt32(usualTimeout);
        return writer.CreateMessage();
    }

    private static string Escape(string text) => text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");

    private static VariantValue PictureOf(Reminder reminder)
    {
        using var pixels = IconPixels.Of(reminder.Picture!, SkiaSharp.SKColorType.Rgba8888);
        return VariantValue.Struct(
            pixels.Width, pixels.Height, pixels.RowBytes, true, BitsPerColor, Colors, VariantValue.Array(pixels.Bytes));
    }
}
