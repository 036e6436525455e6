/*
 * Lets MarkupReader choose a tag's effect without comparing names itself.
 */
namespace Vostrel.Engine.Text;

internal enum TagKind
{
    Unknown,
    LineBreak,
    Icon,
    Bold,
    Underline,
    Color,
    Size,
    Link,
}
