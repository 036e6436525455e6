/*
 * Keeps the number of lives between a fixed minimum and a maximum that depends on the season pass.
 * Writing goes through SetPlayerLifes, which applies both limits and asks for a save. Reading can
 * write too: the first read stores the start amount, and while infinite lives are active
 * GetPlayerLifes sets the saved number to the maximum.
 */
namespace Pelorin;

public sealed partial class PlayerAccountService
{
    /// <summary>More with a season pass.</summary>
    public int GetMaxPlayerLifes()
    {
        // Diamond is asked first, so it wins when both tracks were bought.
        if (HasSeasonTrack(SeasonpassTrack.Diamond))
        {
            return Constants.DiamondpassMaxLives;
        }

        return HasSeasonTrack(SeasonpassTrack.Gold) ? Constants.GoldpassMaxLives : Constants.MaxPlayerLifes;
    }

    public int GetPlayerLifes()
    {
        var lives = GenericGet("PlayerLifes", Constants.StartPlayerLifes, SetPlayerLifes);
        if (!ServiceManager.GetService<BuffService>().IsBuffActive(BuffType.InfiniteLifes))
        {
            return lives;
        }

        var maximum = GetMaxPlayerLifes();
        // The setter saves at once, so without this check every read under the buff would cause a
        // save.
        if (lives != maximum)
        {
            SetPlayerLifes(maximum);
        }

        return maximum;
    }

    /// <summary>An amount above the maximum is lowered to it, one below the minimum refused.</summary>
    public void SetPlayerLifes(int lifeAmount)
    {
        var minimum = Constants.MinPlayerLifes;
        var maximum = GetMaxPlayerLifes();
        if (lifeAmount < minimum)
        {
            Log.Error($"Wrong Amount of PlayerLifes! Amount: {lifeAmount} should be between {minimum} and {maximum}");
            return;
        }

        var lives = Math.Min(lifeAmount, maximum);
        Log.Info($"Set Player Lifes, Amount: {lives}");
        GenericSet("PlayerLifes", lives, save: true);
    }

    /// <summary>Seconds.</summary>
    public int GetWaitTimeForNewLifes() => Constants.WaitTimeForNewLifeInSeconds;

    private static bool HasSeasonTrack(SeasonpassTrack track)
    {
        var season = ServiceManager.GetService<SeasonpassService>();
        // A bought track counts only while a season is active.
        return season.HasActiveSeason && season.HasPurchasedTrack(track);
    }
}
