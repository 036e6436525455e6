namespace Pelorin;

/// <summary>What happens once all levels or cutscenes are done.</summary>
public static class ContentEndAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>Levels won after the last normal one.</summary>
        public List<int> GetFinishedLevelsReservedPool() => account.GenericGet<List<int>>("FinishedLevelReservedPool", []);

        /// <summary>Adds one.</summary>
        public void SetFinishedLevelsReservedPool(int levelId) =>
            account.GenericSet<List<int>>("FinishedLevelReservedPool", [.. account.GetFinishedLevelsReservedPool(), levelId], save: true);

        public bool GetLastLevelPlayed() => account.GenericGet("LastLevelPlayed", false);

        public void SetLastLevelPlayed(bool played) => account.GenericSet("LastLevelPlayed", played, save: true);

        public bool GetLastCutscenePlayed() => account.GenericGet("LastCutscenePlayed", false);

        public void SetLastCutscenePlayed(bool played) => account.GenericSet("LastCutscenePlayed", played, save: true);

        /// <summary>What the player has not read yet of the end of the content.</summary>
        public List<ContentProgressType> GetUnreadContentNews() => account.GenericGet<List<ContentProgressType>>("UnreadContentNews", []);

        public void SetUnreadContentNews(List<ContentProgressType> news) => account.GenericSet("UnreadContentNews", news, save: true);

        /// <summary>All levels and cutscenes that this version has.</summary>
        public bool ContentFinished() =>
            account.GetFinishedCutscenes().Count >= account.GetAllCutscenes().Count && account.GetFinishedLevels().Count >= account.GetAllLevels().Count;
    }
}
