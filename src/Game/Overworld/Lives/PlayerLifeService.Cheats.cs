/*
 * Sets the number of lives to a fixed value from 0 to 5. The cheats go through CurrentLifeAmount,
 * so the countdown starts or stops to match, and active infinite lives turn the value into the
 * maximum.
 */
namespace Pelorin.UI;

/// <summary>As many lives as are needed.</summary>
public sealed partial class PlayerLifeService
{
    [Cheat]
    public void CheatSetPlayerLivesZero() => CurrentLifeAmount = 0;

    [Cheat]
    public void CheatSetPlayerLivesOne() => CurrentLifeAmount = 1;

    [Cheat]
    public void CheatSetPlayerLivesTwo() => CurrentLifeAmount = 2;

    [Cheat]
    public void CheatSetPlayerLivesThree() => CurrentLifeAmount = 3;

    [Cheat]
    public void CheatSetPlayerLivesFour() => CurrentLifeAmount = 4;

    [Cheat(Key.L, CSHotkey.Ctrl | CSHotkey.Shift)]
    public void CheatSetPlayerLivesFive() => CurrentLifeAmount = 5;
}
