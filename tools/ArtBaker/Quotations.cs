/*
 * Replaces each quotation in a drawing, in place, by the content of the quoted file. Insert
 * collects the quoting elements; Quote reads one file and calls Insert on it first, so that
 * whatever it quotes is already there when its ids are renamed and it is wrapped in groups. The
 * depth grows by one with each level, which ends circles.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pelorin.ArtBaker;

/// <summary>
/// Lets a picture be composed of others: <c>&lt;use href="../level/bubbles/pink.svg" transform="..."/&gt;</c> draws that
/// file, as large as it is in the game, with its middle at the origin.
/// </summary>
internal static partial class Quotations
{
    private const int DeepestQuotation = 5;

    /// <summary>Stands in a frame for the picture that is framed.</summary>
    private const string Framed = "*.svg";

    private static readonly string[] NotForGroups = ["viewBox", "width", "height", "overflow", "xmlns", "data-pivot", "data-border"];

    public static void Insert(string file, XElement root, int depth = 0, string? framed = null)
    {
        foreach (var use in root.Descendants().Where(element => framed != null && PathOf(element) == Framed))
        {
            use.SetAttributeValue("href", framed);
        }

        // Listed before the first replacement, since ReplaceWith changes the tree that Descendants
        // walks.
        var quotations = root.Descendants().Where(element => element.Name.LocalName == "use" && PathOf(element) != null).ToList();
        for (var i = 0; i < quotations.Count; i++)
        {
            quotations[i].ReplaceWith(Quote(file, quotations[i], $"quote{i}-", depth + 1));
        }
    }

    private static string? PathOf(XElement use) =>
        (string?)use.Attribute("href") is { } path && path.EndsWith(".svg", StringComparison.Ordinal) ? path : null;

    private static XElement Quote(string file, XElement use, string prefix, int depth)
    {
        var path = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, PathOf(use)!));
        // Levels 1 to 5 are read; a sixth counts as a circle.
        if (!File.Exists(path) || depth > DeepestQuotation)
        {
            throw new Fault(
                file, ((IXmlLineInfo)use).LineNumber, $"\"{PathOf(use)}\" {(File.Exists(path) ? "leads back to itself" : "does not exist")}");
        }

        var quoted = Picture.ReadDrawing(path);
        Insert(path, quoted, depth);
        RenameIds(quoted, prefix);
        var box = Picture.ReadNumbers(path, quoted, "viewBox", 4) ?? [0, 0, 1, 1];
        var scale = Picture.ReadNumbers(path, quoted, "width", 1) is [var width] ? width / box[2] : 1;
        var drawing = new XElement(
            quoted.Name.Namespace + "g",
            quoted.Attributes().Where(attribute => !NotForGroups.Contains(attribute.Name.LocalName)),
            quoted.Nodes());
        // In SVG the rightmost step applies first: the middle moves to the origin, then the scale
        // follows. A viewBox of 0 0 200 100 with a width of 50 gives translate(-100 -50) and
        // scale(0.25).
        drawing.SetAttributeValue("transform", FormattableString.Invariant(
            $"scale({scale}) translate({-box[0] - box[2] / 2} {-box[1] - box[3] / 2})"));
        // Two nested groups, so that a transform on the use applies on top of the one computed
        // above.
        return new(use.Name.Namespace + "g", use.Attributes().Where(attribute => attribute.Name.LocalName != "href"), drawing);
    }

    /// <summary>
    /// Keeps the ids of several quotations in one drawing apart. Inner files have been renamed
    /// before, so prefixes pile up: an id "a" can become "quote0-quote1-a", and references to it
    /// change in step.
    /// </summary>
    private static void RenameIds(XElement quoted, string prefix)
    {
        foreach (var attribute in quoted.DescendantsAndSelf().Attributes().ToList())
        {
            attribute.Value = attribute.Name.LocalName switch
            {
                "id" => prefix + attribute.Value,
                "href" => attribute.Value.Replace("#", "#" + prefix),
                _ => References().Replace(attribute.Value, "url(#" + prefix),
            };
        }
    }

    [GeneratedRegex(@"url\(#")]
    private static partial Regex References();
}
