namespace Vostrel.Modules.PopupModule;

/// <summary>One of the sheets that popups lie on. Its first child keeps taps from all that is below.</summary>
public sealed class PopupLayer : Component
{
    public required LayerBlocker Blocker { get; init; }
}
