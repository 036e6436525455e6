/*
 * Clicks the privacy button before its address is known, delivers a failure and then the address,
 * and clicks again.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class PrivacyButtonTests
{
    [Fact]
    public void ThePrivacyButtonWaitsForTheAddressAndKnowsItTheNextTime()
    {
        var openedPages = new List<string>();
        var host = new HeadlessHost(Platform.ForTests(page => openedPages.Add(page.AbsoluteUri)));
        var node = new UiNode("privacy");
        var button = node.Add(new VostrelDataPrivacyButton());
        node.Spawn();
        button.Click();
        Assert.False(button.Interactable);
        button.OnFailure("no network");
        button.OnUrlPrefetched("https://example.org/privacy");
        button.Click();
        // Two clicks have opened just one page.
        Assert.Equal(("https://example.org/privacy", true), (Assert.Single(openedPages), button.UrlOpened));

        // Coming back to the game clears the mark, by the next frame.
        host.Runtime.ReportFocusGained();
        host.Step();
        Assert.False(button.UrlOpened);
    }
}
