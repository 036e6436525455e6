using System.Collections;
using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class WaitCmd : BaseCmd<WaitCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override IEnumerator Play()
    {
        yield return Wait.Seconds(Data.WaitTime);
    }
}
