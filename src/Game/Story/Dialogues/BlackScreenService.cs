/*
 * Fades a single image between a half-transparent dark colour and the same colour at alpha 0, so
 * only the opacity changes. Both public methods end in Fade, and the image starts out clear.
 */
namespace Pelorin.Manager;

/// <summary>Dims the clinic while somebody talks.</summary>
public sealed class BlackScreenService : Component, IService
{
    private static readonly Color Dimmed = Color.FromHex("#0E0616").WithAlpha(0.5f);

    private Tween fade;

    public Image OwnImage { get; init; } = null!;

    public bool IsFading => fade.IsActive;

    public void DarkenScreen(float fadeTime) => Fade(Dimmed, fadeTime);

    public void RemoveDarkness(float fadeTime) => Fade(Dimmed.WithAlpha(0), fadeTime);

    protected override void Created() => RemoveDarkness(fadeTime: 0);

    /// <summary>The last one counts.</summary>
    private void Fade(Color color, float seconds)
    {
        // Comes before the check for 0 seconds, because a fade still running would paint over the
        // colour set at once.
        fade.Kill();
        if (seconds <= 0)
        {
            OwnImage.Color = color;
            return;
        }

        fade = OwnImage.ColorTo(color, seconds).SetEase(Ease.Linear);
    }
}
