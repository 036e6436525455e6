using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lets the interface leave the screen, or brings it back.</summary>
public sealed class SetUICMD : BaseCmd<SetUICmdData>
{
    protected override IEnumerator Play()
    {
        // Whatever is asked during another slide would be dropped.
        while (MainUIService.MainUISlideActive)
        {
            yield return null;
        }

        ListService.CMDListSetUI?.Invoke(Data.SetUI);
        while (MainUIService.MainUISlideActive)
        {
            yield return null;
        }
    }
}
