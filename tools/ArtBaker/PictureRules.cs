/*
 * Checks a loaded drawing and throws at the first fault, with the line of the element at fault.
 * The first walk refuses unwanted elements and gathers the ids, the second looks up every
 * reference among them. They can't be one walk, as a reference may name an element further down.
 * The lines are known only if the drawing was loaded with line info, as Picture.ReadDrawing does.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pelorin.ArtBaker;

/// <summary>Finds what would be drawn wrongly without a word.</summary>
internal static partial class PictureRules
{
    public static void Check(string file, XElement root)
    {
        if (root.Name.LocalName != "svg" || root.Attribute("viewBox") is null)
        {
            throw Fault(root, "a picture starts with <svg viewBox=\"...\">");
        }

        var ids = new HashSet<string>();
        foreach (var element in root.DescendantsAndSelf())
        {
            if (element.Name.LocalName is "text" or "image")
            {
                throw Fault(element, $"<{element.Name.LocalName}> has no place in art: the game sets texts, and pictures are shapes");
            }

            if ((string?)element.Attribute("id") is { } id && !ids.Add(id))
            {
                throw Fault(element, $"id \"{id}\" is used twice");
            }
        }

        foreach (var element in root.DescendantsAndSelf())
        {
            foreach (var attribute in element.Attributes())
            {
                // An href is wrapped so that one pattern reads both forms: "#a" becomes url(#a)
                // and gives a. A link to another file, such as b.svg, gives a name that is no id
                // here and is refused.
                foreach (Match reference in References().Matches(attribute.Name.LocalName == "href" ? $"url({attribute.Value})" : attribute.Value))
                {
                    if (!ids.Contains(reference.Groups[1].Value))
                    {
                        throw Fault(element, $"{attribute.Name.LocalName} names \"{reference.Groups[1].Value}\", which this file does not have");
                    }
                }
            }
        }

        Fault Fault(XElement element, string problem) => new(file, ((IXmlLineInfo)element).LineNumber, problem);
    }

    [GeneratedRegex(@"url\(#?([^)]*)\)")]
    private static partial Regex References();
}
