/*
 * Runs short plays with fixed seeds; the tests assert nothing themselves and fail when the classes
 * they drive assert or throw.
 */
namespace Pelorin.Tests.LongPlay;

/// <summary>A small part of what <see cref="LongRuns"/> plays, the same one each time.</summary>
public sealed class LongPlayTests
{
    [Fact]
    public void ANewPlayerGetsThroughTheFirstDayAndIntoTheSecond() =>
        new WholeRoad(seed: 1).PlayUntil(account => account.GetFinishedLevels().Count == 10);

    [Fact]
    public void EveryLevelCanBeWonAndLostThroughTheScreen()
    {
        // Both levels share one tour, so the second starts with the game and player as the first
        // left them.
        var tour = new LevelTour(seed: 1);
        foreach (var level in new[] { 15, 30 })
        {
            tour.Play(level);
        }
    }

    [Fact]
    public void WhateverRestlessHandsDoTheGameGoesOn() => new RestlessHour(seed: 1).Play(seconds: 180);

    [Fact]
    public void WhatIsTriedOutLeavesNoTraceInTheSavegame() => new RehearsedHour(seed: 1).Play(seconds: 180);
}
