/*
 * Measures how popups with two pages arrange themselves in tall and wide windows. ShowIn resizes
 * the window and returns the world bounds of the named parts, which the tests compare.
 */
namespace Pelorin.Tests.Ui;

public sealed class CardPagesTests
{
    /// <summary>
    /// Node names looked up below the popup's node; one that is missing fails the whole
    /// measurement.
    /// </summary>
    private static readonly string[] Parts = ["card", "ribbon", "dog", "picture", "green"];

    private readonly PopupStage stage = new();

    /// <summary>Also the dog, who looks over the edge of the one page, and stands on the first of two.</summary>
    [Fact]
    public void SecondPageStandsBesideTheFirstWhereTheWindowIsWide()
    {
        stage.Popups.OpenPopup<StoryChallengeLostPopup>();
        stage.Game.StepSeconds(1);
        var tall = ShowIn(1080, 1920);
        var wide = ShowIn(1920, 1080);
        Assert.True(tall["picture"].Min.Y > tall["green"].Max.Y);
        Assert.True(wide["picture"].Max.X < wide["green"].Min.X);
        Assert.True(wide["dog"].Max.X < wide["green"].Min.X);
        // Back in the tall window each rectangle must be as before, so turning the window leaves
        // nothing behind.
        Assert.Equal(tall, ShowIn(1080, 1920));
    }

    /// <summary>Servers may send a picture without a word.</summary>
    [Fact]
    public void NoPageStaysEmpty()
    {
        stage.Game.Runtime.Screen.Resize(1920, 1080);
        stage.Popups.OpenPopup<PLNewsPopup, NewsPopupData>(new() { Header = "Look!", Sprite = Art.Find("mail/soup") });
        stage.Game.StepSeconds(1);
        // With no text there is nothing for a second page, so the card must keep the width of one.
        Assert.Equal(PopupFrame.Width, ((UiNode)stage.Popups.Get<PLNewsPopup>()!.Node.FindInChildren("card")!).Width);
    }

    private Dictionary<string, Rectangle> ShowIn(int width, int height)
    {
        stage.Game.Runtime.Screen.Resize(width, height);
        // The bounds are read only after two frames under the new size.
        stage.Game.Host.Step(2);
        return Parts.ToDictionary(part => part, part => ((UiNode)stage.Popups.Get<StoryChallengeLostPopup>()!.Node.FindInChildren(part)!).WorldBounds);
    }
}
