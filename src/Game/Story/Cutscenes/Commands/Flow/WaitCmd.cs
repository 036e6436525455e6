/*
 * Holds its routine for the given number of seconds and does nothing else.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class WaitCmd : BaseCmd<WaitCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override IEnumerator Play()
    {
        yield return Wait.Seconds(Data.WaitTime);
    }
}
