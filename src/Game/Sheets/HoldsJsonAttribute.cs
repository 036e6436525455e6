namespace Pelorin.PelorinConfig;

/// <summary>
/// The text of this column is itself JSON. In <c>content/sheets</c> it is written as plain lists and objects of the given type;
/// the build turns them into the text.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class HoldsJsonAttribute(Type type) : Attribute
{
    public Type Type => type;
}
