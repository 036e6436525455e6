/*
 * Plays the storyline service's routine that advances one storyline, and lets the story wait for
 * it.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

public sealed class AdvanceStorylineCmd : BaseCmd<AdvanceStorylineCmdData>
{
    protected override bool AlwaysWaits => true;

    protected override bool MayTakeLong => true;

    private static StorylineService Storylines => ServiceManager.GetService<StorylineService>();

    /// <summary>
    /// A skipped command still tells the service, so the storyline's step is not passed over
    /// unnoticed.
    /// </summary>
    public override void SkipCmd() => Storylines.SkipStep(Data.StorylineId);

    protected override IEnumerator Play() => Storylines.AdvanceStorylineWaitable(Data.StorylineId);
}
