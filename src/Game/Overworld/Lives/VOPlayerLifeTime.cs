namespace Pelorin.UI;

/// <summary>How far the next life was when the player left.</summary>
/// <param name="LastTimePlayed">By the server's clock.</param>
/// <param name="SecondsLeft">Until the next life came.</param>
public sealed record VOPlayerLifeTime(DateTime LastTimePlayed, int SecondsLeft);
