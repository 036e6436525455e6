using System.Collections;
using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Assets.Scripts.Overworld.CutsceneCMDs.CutsceneData;
using Pelorin.Overworld.Storylines;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class AdvanceStorylineCmd : BaseCmd<AdvanceStorylineCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override bool MayTakeLong => true;

    protected override IEnumerator Play() => ServiceManager.GetService<StorylineService>().AdvanceStorylineWaitable(Data.StorylineId);
}
