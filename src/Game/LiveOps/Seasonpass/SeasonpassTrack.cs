/*
 * Tracks of a season, whose lower-cased names go into the reward ids.
 */
namespace Manager;

public enum SeasonpassTrack
{
    Free = 0,
    Gold = 1,
    Diamond = 2,
}
