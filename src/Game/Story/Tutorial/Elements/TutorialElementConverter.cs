/*
 * Pairs type names with the element classes for TutorialElement, whose JsonConverter attribute
 * names this converter.
 */
namespace Pelorin.Tutorial.Element;

/// <summary>
/// A new element class needs a pair here; renaming a class leaves its literal unchanged.
/// </summary>
internal sealed class TutorialElementConverter() : NamedTypeConverter<TutorialElement>(
    "Pelorin",
    ("Pelorin.Tutorial.Element.TutorialElementBubbleColor", typeof(TutorialElementBubbleColor)),
    ("Pelorin.Tutorial.Element.TutorialElementBubblePosition", typeof(TutorialElementBubblePosition)),
    ("Pelorin.Tutorial.Element.TutorialElementBubbleType", typeof(TutorialElementBubbleType)),
    ("Pelorin.Tutorial.Element.TutorialElementBubbleTypeWithColor", typeof(TutorialElementBubbleTypeWithColor)),
    ("Pelorin.Tutorial.Element.TutorialElementUI", typeof(TutorialElementUI)));
