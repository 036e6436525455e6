namespace Vostrel.Services;

/// <summary>A service that knows one fact about the player.</summary>
public interface IPlayerDataProvider<out T> where T : struct, IPlayerData
{
    T Value { get; }
}

/// <summary>One that also tells when the fact changes.</summary>
public interface INotifyPlayerDataProvider<T> : IPlayerDataProvider<T> where T : struct, IPlayerData
{
    event Action<T>? ValueChanged;
}
