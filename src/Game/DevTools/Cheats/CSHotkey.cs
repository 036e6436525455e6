namespace Pelorin.CheatTool;

/// <summary>Keys that are held together with the one that counts.</summary>
[Flags]
public enum CSHotkey
{
    None = 0,
    Ctrl = 1,
    Shift = 2,
    Alt = 4,
}
