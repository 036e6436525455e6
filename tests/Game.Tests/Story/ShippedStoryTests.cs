using Pelorin.Manager;
using Pelorin.Overworld;
using Pelorin.PelorinConfig;
using Vostrel.Engine;
using Vostrel.Services;

namespace Pelorin.Tests.Story;

/// <summary>The story that players get.</summary>
public sealed class ShippedStoryTests : IDisposable
{
    private readonly StoryStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void LeadsFromTheFirstTaskToTheLast()
    {
        stage.Start();
        while (ServiceManager.GetService<TaskService>().AvailableTasks is [.., var task])
        {
            var id = task.Id;
            stage.Play(id);
            stage.Watch();
            if (Runtime.Current.Scenes.Active.Name != SceneNames.Environment)
            {
                ServiceManager.GetService<PelorinSceneService>().ChangeScene(SceneNames.Environment);
                stage.StepSeconds(6);
            }

            StoryStage.AssertPlayerIsFree($"Cutscene {id}");
        }

        var last = ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().MaxCutsceneId;
        Assert.Equal(Enumerable.Range(0, last + 1), StoryStage.Account.GetFinishedCutscenes().Order());
        Assert.All(Vostrel.Services.Configuration.Config.GetSheet<StorylinesTemplate>(ConfigIds.StorylinesTemplate)!.ConfigItems, storyline =>
        {
            StoryStage.Account.GetStorylineProgress(storyline.Id, out var section, out var progress);
            Assert.True(section > 0 && progress == 0, $"\"{storyline.ArtKey}\" ends before its reward.");
        });
        Assert.Empty(stage.Faults);
    }
}
