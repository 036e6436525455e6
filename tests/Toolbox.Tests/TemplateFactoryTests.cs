/*
 * Fills a pool from a template factory and checks the names and the active state of the copies.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class TemplateFactoryTests
{
    [Fact]
    public void CopiesOfATemplateAreNumberedAndHidden()
    {
        _ = new HeadlessHost();
        var coin = new NodeTemplate("coin", () => new Node("Coin"));
        var pool = new Pool<SpriteView>(new TemplateFactory<SpriteView>(coin).Create);

        Assert.Equal(("Coin0", false), (pool.Allocate().Node.Name, pool.Allocate().IsActive));
        Assert.Equal("Star0", new TemplateFactory<SpriteView>(coin, "Star").Create().Node.Name);
        // The second Allocate above took number 1. The Star factory counts for itself, although it
        // shares the template.
        Assert.Equal("Coin2", pool.Allocate().Node.Name);
    }
}
