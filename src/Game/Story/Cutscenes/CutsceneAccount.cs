/*
 * Keeps a player's progress through the cutscenes as named entries in the account: the finished
 * ones, the available ones and the one that runs. Every getter supplies a default, so a new player
 * has finished nothing, runs NoCutscene and can play cutscene 0.
 */
namespace Pelorin;

public static class CutsceneAccount
{
    public const int NoCutscene = -1;

    extension(PlayerAccountService account)
    {
        public List<int> GetFinishedCutscenes() => account.GenericGet<List<int>>("FinishedCutscenes", []);

        public void SetFinishedCutscenes(List<int> cutscenes) => account.GenericSet("FinishedCutscenes", cutscenes, save: true);

        public List<int> GetAvailableCutscenes() => account.GenericGet<List<int>>("AvailableCutscenes", [0]);

        // Passes save: false, unlike the other two setters, so a caller must not count on this
        // call to save.
        public void SetAvailableCutscenes(List<int> cutscenes) => account.GenericSet("AvailableCutscenes", cutscenes, save: false);

        /// <summary>The cutscene that runs, or <see cref="NoCutscene"/>.</summary>
        public int GetStartedCutscene() => account.GenericGet("StartedCutscene", NoCutscene);

        public void SetStartedCutscene(int cutsceneId) => account.GenericSet("StartedCutscene", cutsceneId, save: true);

        // MaxCutsceneId itself is left out: 3 gives 0, 1, 2. The Max turns a negative value into
        // an empty list, where Range would throw.
        public List<int> GetAllCutscenes() => Enumerable.Range(0, Math.Max(0, account.Constants.MaxCutsceneId)).ToList();
    }
}
