using System.Diagnostics;

namespace Pelorin.CheatTool;

/// <summary>Lets developers call the method of a service from the cheat popup or by keys. Players' builds have no cheats.</summary>
[Conditional("BUILD_DEBUG")]
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute : Attribute
{
    public CheatAttribute()
    {
    }

    public CheatAttribute(Key primaryHotkey, CSHotkey secondaryHotkeyMask) =>
        (PrimaryHotkey, SecondaryHotkeyMask) = (primaryHotkey, secondaryHotkeyMask);

    /// <summary>The method's own name where none is set.</summary>
    public string Name { get; set; } = "";

    public SceneIndex ScenesMask { get; set; } = SceneIndex.All;

    public int Order { get; set; }

    public bool ClosePopup { get; set; }

    /// <summary>The method is told whether it is on.</summary>
    public bool IsToggle { get; set; }

    public bool HasHotkey => SecondaryHotkeyMask != CSHotkey.None;

    public Key PrimaryHotkey { get; }

    public CSHotkey SecondaryHotkeyMask { get; }
}
