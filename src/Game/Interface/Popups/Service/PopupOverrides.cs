namespace Pelorin.Manager.Popup;

/// <summary>How one opening of a popup differs from the usual.</summary>
public readonly record struct PopupOverrides
{
    /// <summary>The template; where empty, the one named after the popup's class.</summary>
    public string? PrefabName { get; init; }

    /// <summary>Where empty, the next one above all open popups.</summary>
    public int? Layer { get; init; }

    /// <summary>The game below stays bright and within reach.</summary>
    public bool NoBlocker { get; init; }

    /// <summary>Drawn above the black screen of cutscenes.</summary>
    public bool OverBlackScreen { get; init; }

    public static PopupOverrides Default() => default;

    public static PopupOverrides WithPrefabName(string prefabName) => new() { PrefabName = prefabName };

    public static PopupOverrides WithLayer(int layer) => new() { Layer = layer };

    public static PopupOverrides WithShowBlocker(bool showBlocker) => new() { NoBlocker = !showBlocker };

    public static PopupOverrides WithOverBlackScreen(bool overBlackScreen) => new() { OverBlackScreen = overBlackScreen };

    /// <summary>For more than one wish: <c>WithPrefabName("Big").OverrideLayer(3)</c>.</summary>
    public PopupOverrides OverridePrefabName(string prefabName) => this with { PrefabName = prefabName };

    public PopupOverrides OverrideLayer(int layer) => this with { Layer = layer };

    public PopupOverrides OverrideShowBlocker(bool showBlocker) => this with { NoBlocker = !showBlocker };

    public PopupOverrides OverrideOverBlackScreen(bool overBlackScreen) => this with { OverBlackScreen = overBlackScreen };
}
