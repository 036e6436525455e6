/*
 * Keeps a cutscene's pin in step with the player's stars. Setup runs on activation and on each
 * star change, from Created until Destroyed. A tap opens the task list through MainUIService.
 */
using Pelorin.Miscellaneous;

namespace Pelorin.Overworld;

/// <summary>Offers a task at the place that it is about. It is only there while the task can be bought.</summary>
public sealed partial class TaskPin : Component, ITapHandler
{
    public required int Cutscene { get; init; }

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    /// <summary>
    /// Only ever hides the node; EnvironmentService switches it on again, which runs this anew.
    /// With a cost of 2 and one star the pin stays, but looks dull.
    /// </summary>
    public void Setup()
    {
        if (Config.Get<CutsceneTemplate>(ConfigIds.CutsceneTemplate, Cutscene) is not { } task
            || !Account.GetAvailableCutscenes().Contains(Cutscene))
        {
            Node.Active = false;
            return;
        }

        Show(task.Cost, Account.GetPlayerStars() >= task.Cost);
    }

    public void OnTap() => ServiceManager.GetService<MainUIService>().OnTaskButtonClicked(closeOthers: false);

    protected override void Created() => Account.OnPlayerStarChangedWithoutValue += Setup;

    protected override void Activated() => Setup();

    protected override void Destroyed() => ServiceManager.FindService<PlayerAccountService>()?.OnPlayerStarChangedWithoutValue -= Setup;
}
