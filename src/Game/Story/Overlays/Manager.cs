namespace Pelorin.Miscellaneous;

/// <summary>A component of which the game has one: the first that was made, as long as it lives.</summary>
public abstract class Manager<T> : Component where T : Manager<T>
{
    public static T? Instance => Runtime.Belongings.Get<Holder>().Instance;

    protected override void Created()
    {
        var holder = Runtime.Belongings.Get<Holder>();
        if (holder.Instance is not { IsAlive: true })
        {
            holder.Instance = (T)this;
        }
    }

    private sealed class Holder
    {
        public T? Instance { get; set; }
    }
}
