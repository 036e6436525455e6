/*
 * Draws one stop on the progress bar of the start popup. The constructor builds the picture and
 * the tick, and Setup then gives both the look for done or not done.
 */
namespace Pelorin.UI.Popups;

/// <summary>A task of the challenge: a star, with a tick once it is done.</summary>
internal sealed class StoryChallengeMarker
{
    private readonly Image image;
    private readonly UiNode checkmark;

    public StoryChallengeMarker(UiNode place)
    {
        image = place.Add(new Image { KeepsAspect = true });
        // Measured from the place, which needs its size beforehand: 104 gives a tick of about 50.
        checkmark = new UiNode("done", place) { Size = place.Size * 0.48f };
        checkmark.AnchorTo(0.84f, 0.2f).AnchoredPosition = Vector2.Zero;
        checkmark.Add(new Image(Art.Find("interface/badges/green")));
        Icon.AddTo(checkmark, "check", inset: 8);
    }

    public void Setup(bool isFinished)
    {
        checkmark.Active = isFinished;
        image.Sprite = ServiceManager.GetService<PelorinResourceService>()
            .GetResource<Sprite>("Sprites", isFinished ? "Aufgaben_icon" : "Aufgaben_icon_dark");
    }
}
