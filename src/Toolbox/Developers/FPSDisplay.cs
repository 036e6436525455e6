namespace Pelorin.UI;

/// <summary>Keeps a place free for the frame rate.</summary>
public sealed class FPSDisplay : Component;
