namespace Vostrel.Engine.Json;

/// <summary>How one text is written or read, where the usual way doesn't fit.</summary>
[Flags]
public enum JsonRules
{
    None = 0,

    /// <summary>Members without a value are left out when writing.</summary>
    OmitNulls = 1,

    /// <summary>Member names match whatever their case when reading.</summary>
    AnyCase = 2,

    /// <summary>Elements are added to the lists and tables that the object already has, in place of new ones.</summary>
    FillLists = 4,

    /// <summary>One member a line, for files that people read.</summary>
    Indented = 8,
}
