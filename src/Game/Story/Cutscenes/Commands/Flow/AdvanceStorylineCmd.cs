using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class AdvanceStorylineCmd : BaseCmd<AdvanceStorylineCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override bool MayTakeLong => true;

    protected override IEnumerator Play() => ServiceManager.GetService<StorylineService>().AdvanceStorylineWaitable(Data.StorylineId);
}
