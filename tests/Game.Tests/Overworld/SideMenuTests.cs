/*
 * Shows and hides badges of the side menu, resizes the window and checks what fits, what scrolls
 * and what each badge tells. Layout follows a frame or two after a change, so a test steps the
 * host between changing something and measuring it. Later tests drive single badges through the
 * services behind them, with a clock that can be moved where days have to pass.
 */
using System.Numerics;
using Pelorin.Manager;

namespace Pelorin.Tests.Overworld;

public sealed class SideMenuTests
{
    private readonly ClinicStage stage = new();

    /// <summary>
    /// Asked for at each use, because a change of scene brings another menu.
    /// </summary>
    private static SideMenuService Menu => StartedGame.Get<SideMenuService>();

    /// <summary>
    /// A new list each time, in the order of the menu; a badge's index in it is its place in the
    /// row.
    /// </summary>
    private List<SideMenuBadge> Badges => Menu.Badges.ToList();

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(10)]
    public void HasRoomForAllBadges(int count)
    {
        // Some badges may show themselves at the start, so all are hidden before the wanted number
        // is shown.
        Badges.ForEach(badge => badge.IsShown = false);
        Badges.TakeLast(count).ToList().ForEach(badge => badge.IsShown = true);
        stage.Game.StepSeconds(0.2);
        PopupPictures.Take(stage.Host, $"side-menu-{count}");
        stage.Host.Step(2);
        // Nothing and three badges fit, ten don't.
        Assert.Equal(count == 10, Menu.IsOverflowing());
    }

    /// <summary>Eight are hardly more than there is room for.</summary>
    [Fact]
    public void ABadgeAtTheTopHasNothingAboveIt()
    {
        Badges.ForEach(badge => badge.IsShown = Badges.IndexOf(badge) < 8);
        stage.Host.Step(2);
        // With the last of the eight in view, the first ones are above the edge and the arrow must
        // point to them.
        Menu.SnapTo(Badges[7].Node);
        stage.Host.Step(2);
        Assert.NotNull(FindArrow());

        Menu.SnapTo(Badges[0].Node);
        stage.Host.Step(2);
        // The row is still too long, so the arrow is gone because of the place in it and not
        // because everything fits.
        Assert.True(Menu.IsOverflowing());
        Assert.Null(FindArrow());

        // Inactive nodes are left out, so a hidden arrow counts as none.
        Node? FindArrow() => Menu.Node.FindInChildren("arrow-up", includeInactive: false);
    }

    /// <summary>The board in the middle leaves the corner free there.</summary>
    [Fact]
    public void AWideWindowShowsMoreBadges()
    {
        Badges.ForEach(badge => badge.IsShown = Badges.IndexOf(badge) < 5);
        stage.Game.Runtime.Screen.Resize(1366, 768);
        stage.Host.Step(2);
        Assert.False(Menu.IsOverflowing());
    }

    /// <summary>The wheel would zoom the clinic there, and the row stop.</summary>
    [Fact]
    public void TheRowScrollsOnWithAGapBetweenBadgesUnderTheMouse()
    {
        Badges.ForEach(badge => badge.IsShown = true);
        stage.Host.Step(2);
        // Halfway between the centres of two neighbours lies the gap, where no badge is under the
        // mouse.
        stage.Host.Move((PlaceOf(2) + PlaceOf(3)) / 2);
        var before = Badges[0].Node.Position;
        stage.Game.Runtime.Input.Queue.TurnWheel(new(0, -1));
        stage.Game.StepSeconds(1);
        Assert.NotEqual(before, Badges[0].Node.Position);

        Vector2 PlaceOf(int badge) => HeadlessHost.PlaceOf(Badges[badge].Node.Get<Button>()!);
    }

    [Fact]
    public void BadgesOutOfSightComeBackWhenTheWindowGrows()
    {
        Badges.ForEach(badge => badge.IsShown = Badges.IndexOf(badge) < 7);
        stage.Host.Step(2);
        // Scrolling moves the parent and layout moves the badge in it; only the sum tells where
        // the badge is seen.
        var place = Badges[0].Node.AnchoredPosition + ((UiNode)Badges[0].Node.Parent!).AnchoredPosition;
        stage.Game.Runtime.Screen.Resize(1366, 768);
        stage.Host.Step(2);
        // Scrolls to the end in the wide window, so that an offset kept from there would show
        // after the change back.
        Menu.SnapTo(Badges[6].Node);
        stage.Host.Step(2);
        stage.Game.Runtime.Screen.Resize(1080, 1920);
        stage.Host.Step(2);
        Assert.Equal(place, Badges[0].Node.AnchoredPosition + ((UiNode)Badges[0].Node.Parent!).AnchoredPosition);
    }

    [Fact]
    public void BadgesAreLargerOnlyAsLongAsTheWindowIsSmall()
    {
        Badges[0].IsShown = true;
        Assert.Equal(1, ScaleIn(1600, 900));
        Assert.InRange(ScaleIn(640, 360), 1.1f, 2);
        // Back at exactly 1, so the enlargement is worked out from the window anew and doesn't
        // build up from one resize to the next.
        Assert.Equal(1, ScaleIn(1600, 900));

        float ScaleIn(int width, int height)
        {
            stage.Game.Runtime.Screen.Resize(width, height);
            stage.Host.Step(2);
            // Divided by the scale of the menu, which changes with the window too; what remains is
            // the badge's own enlargement.
            return Badges[0].Node.WorldScale.X / Menu.Node.WorldScale.X;
        }
    }

    [Fact]
    public void ABuffCountsDownAndLeaves()
    {
        var badge = Badges.OfType<BuffBadge>().First();
        Assert.False(badge.IsShown);
        StartedGame.Get<BuffService>().ActivateBuff(BuffType.DoubleCoins, minutes: 1);
        stage.Game.StepSeconds(0.1);
        Assert.True(badge.IsShown);
        // With the 0.1 seconds before, that is just over the one minute the buff lasts.
        stage.Game.StepSeconds(61);
        Assert.False(badge.IsShown);
    }

    [Fact]
    public void ThePatientIsSeenFromItsAnnouncementOn()
    {
        stage.Account.SetFinishedLevels([stage.Account.Constants.AnimalTreatmentUnlockId]);
        StartedGame.Get<AnimalTreatmentService>().ChallengeIsDone();
        // Announced but not yet unlocked: the picture of round 1, without a gift.
        Assert.Equal((PatientArt.FindRound(1), false), Look());
        stage.Account.SetAnimalTreatmentUnlocked(true);
        TreatedPatient.Treat(2);
        // After treating 2, the picture moves on to round 2 and the gift appears.
        Assert.Equal((PatientArt.FindRound(2), true), Look());

        (Sprite?, bool HasGift) Look()
        {
            var badge = Menu.Find<AnimalTreatmentBadge>()!.Node;
            return (badge.FindInChildren("picture")!.Get<Image>()!.Sprite, badge.FindInChildren("gift")!.Active);
        }
    }

    /// <summary>The room for more diamonds goes with the golden basket.</summary>
    [Fact]
    public void ThePigIsFullOnceTheSeasonIsOver()
    {
        var clock = new WrongClock();
        // Set before the season is looked for, so that the season begins by the clock that is
        // moved later.
        stage.Game.Runtime.Platform.Device.Clock = clock;
        var season = StartedGame.Get<SeasonpassService>();
        season.CheckForNewSeason();
        season.SetTrackPurchased(SeasonpassTrack.Diamond);
        // Adds the whole span from the minimum to the usual maximum. With the diamond track bought
        // there is still room above that, so the pig isn't full yet.
        stage.Account.AddToPiggyBank(stage.Account.Constants.PiggyBankMax - stage.Account.PiggyBankMin);
        var riches = Menu.Find<PiggyBankBadge>()!.Node.FindInChildren("riches")!;
        Assert.False(riches.Active);
        clock.Wait(TimeSpan.FromDays(100));
        // A hundred days later the season can be left, and its extra room goes with it: the same
        // amount now fills the pig.
        season.LeaveSeason();
        Assert.True(riches.Active);
    }

    /// <summary>On Saturday, and before the loading screen has gone.</summary>
    [Fact]
    public void TheBasketComesWithItsTime()
    {
        var clock = new WrongClock();
        clock.Wait(TimeSpan.FromDays(3));
        stage.Game.Runtime.Platform.Device.Clock = clock;
        stage.Account.SetFinishedTutorialParts([1, 2]);
        var before = Menu;
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        // The old menu stays registered at first, and there may be none for a while, so wait for
        // one that is another object.
        stage.Game.StepUntil(() => ServiceManager.HasService<SideMenuService>() && Menu != before);
        var basket = Badges.OfType<HotDealBadge>().Single();
        Assert.True(basket.IsShown);
        Assert.NotEmpty(basket.Node.GetInChildren<Label>()?.Text ?? "");
    }

    [Fact]
    public void CountdownsCostNothingInASteadyFrame()
    {
        stage.Account.SetFinishedLevels([.. Enumerable.Range(1, 16)]);
        Assert.True(StartedGame.Get<SeasonpassService>().CheckForNewSeason());
        var menu = (IUpdating)Menu;
        // Runs the code warm, so that what is only made once isn't counted below.
        Update(200);

        // The second may change once in between.
        Assert.InRange(Garbage.Of(() => Update(100)), 0, 2000);

        void Update(int times)
        {
            for (var i = 0; i < times; i++)
            {
                // Called directly rather than through the host, which would add what the rest of
                // the frame costs.
                menu.Update();
            }
        }
    }
}
