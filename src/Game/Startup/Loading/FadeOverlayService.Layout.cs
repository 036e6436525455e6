/*
 * Puts the service on a canvas that stays active and the black image on a stretched child that
 * starts inactive, so fades switch only the sheet.
 */
namespace Pelorin.Manager;

public sealed partial class FadeOverlayService
{
    public static FadeOverlayService Build(Node parent)
    {
        var canvas = new UiNode("fade overlay", parent);
        canvas.Add(new ScreenCanvas { Layer = Layer.FadeOverlay });
        var sheet = new UiNode("sheet", canvas) { Active = false }.Stretch();
        return canvas.Add(new FadeOverlayService
        {
            OverlayImage = sheet.Add(new Image(Sprite.Solid) { Color = Color.Black }),
        });
    }
}
