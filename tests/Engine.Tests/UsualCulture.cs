using System.Globalization;
using System.Runtime.CompilerServices;

namespace Vostrel.Engine.Tests;

/// <summary>Tests read numbers and texts in one form, whatever the developer's system speaks.</summary>
internal static class UsualCulture
{
    [ModuleInitializer]
    internal static void Set() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
}
