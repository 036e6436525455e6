/*
 * Groups a load begun three frames earlier, one of a missing asset and one ended by hand, and
 * checks that AllDone comes once, only after the last.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class LoadGroupTests
{
    [Fact]
    public void AGroupOfLoadsTellsOnceWhenTheLastHasEnded()
    {
        var host = new HeadlessHost();
        var resources = ServiceManager.Register<ResourceService>();
        var early = resources.LoadRessource<Sprite>("loading/screen");
        host.Step(3);
        var late = new AssetLoadOperation<string>();
        var group = new LoadOperationGroup { early, resources.LoadRessource<Sprite>("no/such/thing"), late };
        var told = 0;
        group.AllDone += () => told++;

        host.Step(3);
        Assert.Equal(0, told);
        // Until this call the group still has an open load.
        late.LoadingDone();
        Assert.Equal(1, told);
    }
}
