/*
 * Applies the stored quality level at the start and follows later changes through the account's
 * event until destroyed.
 */
namespace Pelorin.CameraScripts;

/// <summary>Draws as richly as the player has chosen.</summary>
public sealed class QualityHandler : Component
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    protected override void Started()
    {
        SetQuality(Account.GetQualityLevel());
        Account.OnQualityChanged += SetQuality;
    }

    /// <summary>
    /// SetQuality is static, so a handler left behind would still run, and each new component would
    /// add another.
    /// </summary>
    protected override void Destroyed() => Account.OnQualityChanged -= SetQuality;

    private static void SetQuality(int qualityLevel)
    {
        var quality = Runtime.Platform.Quality;
        if (qualityLevel != quality.Level)
        {
            quality.Level = qualityLevel;
            Log.Info($"Set Quality to: {qualityLevel}.) {quality.Current.Name}");
        }
    }
}
