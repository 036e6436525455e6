/*
 * Checks with a small provider of levels that disposing a subscription twice takes away one
 * listener and not a second, equal one.
 */
namespace Pelorin.Tests.Framework;

public sealed class PlayerDataTests
{
    [Fact]
    public void ASubscriptionThatIsEndedTwiceLeavesThoseOfOthers()
    {
        // Services need a current host, though nothing here steps it.
        _ = new HeadlessHost();
        var levels = ServiceManager.Register(new Levels());
        var heard = new List<int>();
        void Listen(PlayerLevel level) => heard.Add(level.Value);
        Assert.True(PlayerDataUtility.TrySubscribeNotification<PlayerLevel>(Listen, out var first, immediateInvoke: true));
        Assert.True(PlayerDataUtility.TrySubscribeNotification<PlayerLevel>(Listen));

        levels.Reach(2);
        first.Dispose();
        first.Dispose();
        levels.Reach(3);

        // The 0 comes from immediateInvoke, each 2 from one of both subscriptions, and the 3 from
        // the one left.
        Assert.Equal([0, 2, 2, 3], heard);
    }

    private sealed class Levels : IService, INotifyPlayerDataProvider<PlayerLevel>
    {
        public event Action<PlayerLevel>? ValueChanged;

        public PlayerLevel Value { get; private set; }

        public void Reach(int level)
        {
            Value = new() { Value = level };
            ValueChanged?.Invoke(Value);
        }
    }
}
