/*
 * Reads a colour from JSON text, fades the background overlay to it and waits for the fade time.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lays a colour over the clinic, such as that of the evening.</summary>
public sealed class OverlayCmd : BaseCmd<OverlayCmdData>
{
    protected override IEnumerator Play()
    {
        // Four numbers are needed: [1, 0.5, 0, 0.3] gives red 1 and alpha 0.3. Further ones are
        // ignored, fewer end in the report.
        if (JsonText.Read<float[]>(Data.ColorValueParsed) is not [var red, var green, var blue, var alpha, ..])
        {
            Report($"\"{Data.ColorValueParsed}\" is no colour.");
            yield break;
        }

        ServiceManager.GetService<MainUIService>().FadeBackgroundOverlay(new Color(red, green, blue, alpha), Data.FadeTime);
        yield return Wait.Seconds(Data.FadeTime);
    }
}
