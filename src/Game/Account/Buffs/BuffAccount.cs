namespace Pelorin;

public static class BuffAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>Also those that have run out.</summary>
        public List<BuffActivation> GetBuffActivations() => account.GenericGet<List<BuffActivation>>("BuffActivations", []);

        /// <summary>What lies in presents that are still closed, and when its time began to run.</summary>
        public List<BuffActivation> GetWrappedBuffs() => account.GenericGet<List<BuffActivation>>("WrappedBuffs", []);

        public void SetWrappedBuffs(List<BuffActivation> wrapped) => account.GenericSet("WrappedBuffs", wrapped, save: true);

        /// <summary>A buff that already runs is extended.</summary>
        public void AddOrReplaceBuffActivation(BuffActivation buffActivation)
        {
            var activations = account.GetBuffActivations();
            var now = account.Now;
            var running = activations.FindIndex(activation => activation.Type == buffActivation.Type && activation.RunsAt(now));
            if (running < 0)
            {
                activations.Add(buffActivation);
            }
            else
            {
                var longer = activations[running].Duration + buffActivation.Duration;
                activations[running] = activations[running] with { Duration = longer };
            }

            account.GenericSet("BuffActivations", activations, save: true);
        }
    }
}
