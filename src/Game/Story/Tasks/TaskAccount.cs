namespace Pelorin;

public static class TaskAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>How many tasks the player had done at each bonus so far.</summary>
        public List<int> GetRewardedTasks() => account.GenericGet<List<int>>("RewardedTasks", [0]);

        public void SetRewardedTasks(List<int> tasks) => account.GenericSet("RewardedTasks", tasks, save: true);
    }
}
