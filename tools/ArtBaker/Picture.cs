using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>One SVG file: what it shows and how the game holds it.</summary>
internal sealed class Picture
{
    /// <summary>How far, in units, a picture with <c>overflow="visible"</c> may reach beyond its own size.</summary>
    private const float Overhang = 100;

    /// <summary>Raised when the way of drawing changes, so that everything is drawn anew.</summary>
    private const string DrawingVersion = "1";

    private readonly XElement root;

    private Picture(string name, string file, FolderSettings settings, XElement root, float[] viewBox)
    {
        Name = name;
        File = file;
        Settings = settings;
        this.root = root;

        var box = SKRect.Create(viewBox[0], viewBox[1], viewBox[2], viewBox[3]);
        UnitScale = Numbers("width", 1) is [var width] ? width / box.Width : 1;
        Size = new(box.Width * UnitScale, box.Height * UnitScale);
        Margin = (string?)root.Attribute("overflow") == "visible" ? Overhang : 0;
        Pivot = Numbers("data-pivot", 2) is [var x, var y]
            ? new((x - box.Left) / box.Width, (y - box.Top) / box.Height)
            : new(settings.Pivot![0], settings.Pivot[1]);
        Border = Numbers("data-border", 4) is { } border ? [.. border.Select(side => side * UnitScale)] : null;
        if (Border is [var left, var top, var right, var bottom] && (left + right >= Size.Width || top + bottom >= Size.Height))
        {
            throw new Fault(file, 1, "data-border leaves nothing between the borders to stretch");
        }

        ViewBox = box;
        var drawing = root.ToString();
        ContentKey = Hash($"{DrawingVersion} {settings.Scale} {settings.Cutout}{drawing}");
        Effort = Size.Width * Size.Height * settings.Scale!.Value * settings.Scale.Value * drawing.Length;
    }

    public string Name { get; }
    public string File { get; }
    public FolderSettings Settings { get; }

    /// <summary>The size in the game's units, without what hangs over.</summary>
    public SKSize Size { get; }

    public SKPoint Pivot { get; }

    /// <summary>Left, top, right, bottom: parts that keep their size when the picture is stretched.</summary>
    public float[]? Border { get; }

    /// <summary>Room around the picture, in the game's units, for shadows and glows.</summary>
    public float Margin { get; }

    /// <summary>Changes whenever the drawn pixels would.</summary>
    public string ContentKey { get; }

    /// <summary>Grows roughly with the time that it takes to draw.</summary>
    public float Effort { get; }

    private SKRect ViewBox { get; }
    private float UnitScale { get; }

    public static Picture Read(string name, string file, FolderSettings settings)
    {
        var root = ReadDrawing(settings.Frame ?? file);
        Quotations.Insert(settings.Frame ?? file, root, framed: file);
        PictureRules.Check(file, root);
        return new(name, file, settings, root, ReadNumbers(file, root, "viewBox", 4)!);
    }

    public static XElement ReadDrawing(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            throw new Fault(file, fault.LineNumber, fault.Message);
        }
    }

    /// <summary>The drawing with its margin, measured in the game's units from the top left.</summary>
    public string ToSvg()
    {
        var margin = Margin / UnitScale;
        var svg = new XElement(root);
        svg.SetAttributeValue("viewBox", FormattableString.Invariant(
            $"{ViewBox.Left - margin} {ViewBox.Top - margin} {ViewBox.Width + 2 * margin} {ViewBox.Height + 2 * margin}"));
        svg.SetAttributeValue("width", (Size.Width + 2 * Margin).ToString(CultureInfo.InvariantCulture));
        svg.SetAttributeValue("height", (Size.Height + 2 * Margin).ToString(CultureInfo.InvariantCulture));
        return svg.ToString(SaveOptions.DisableFormatting);
    }

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..32];

    public static float[]? ReadNumbers(string file, XElement root, string attribute, int count)
    {
        if ((string?)root.Attribute(attribute) is not { } text)
        {
            return null;
        }

        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        var isSound = parts.Length == count;
        for (var i = 0; isSound && i < count; i++)
        {
            isSound = float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        }

        return isSound
            ? numbers
            : throw new Fault(file, ((IXmlLineInfo)root).LineNumber, $"{attribute}=\"{text}\" should hold {count} number(s)");
    }

    private float[]? Numbers(string attribute, int count) => ReadNumbers(File, root, attribute, count);
}
