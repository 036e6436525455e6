using System.Diagnostics.CodeAnalysis;

namespace Vostrel.Services;

/// <summary>Asks whichever service knows it for a fact about the player.</summary>
public static class PlayerDataUtility
{
    public static bool TryGetData<T>(out T value) where T : struct, IPlayerData
    {
        var provider = ServiceManager.FindService<IPlayerDataProvider<T>>();
        value = provider?.Value ?? default;
        return provider != null;
    }

    public static T GetRequiredData<T>() where T : struct, IPlayerData => TryGetData<T>(out var value)
        ? value
        : throw new InvalidOperationException($"Failed to find player data provider service for {typeof(T).Name}");

    /// <summary>False where nobody tells of changes.</summary>
    /// <param name="callback">Called with each new value.</param>
    /// <param name="subscriptionHandle">Ends the subscription when it is disposed.</param>
    /// <param name="immediateInvoke">Calls back at once with the value as it is.</param>
    public static bool TrySubscribeNotification<T>(
        Action<T> callback, [NotNullWhen(true)] out IDisposable? subscriptionHandle, bool immediateInvoke = false)
        where T : struct, IPlayerData
    {
        ArgumentNullException.ThrowIfNull(callback);
        if (ServiceManager.FindService<INotifyPlayerDataProvider<T>>() is not { } provider)
        {
            subscriptionHandle = null;
            return false;
        }

        provider.ValueChanged += callback;
        if (immediateInvoke)
        {
            callback(provider.Value);
        }

        subscriptionHandle = new Subscription<T>(provider, callback);
        return true;
    }

    public static bool TrySubscribeNotification<T>(Action<T> callback, bool immediateInvoke = false)
        where T : struct, IPlayerData => TrySubscribeNotification(callback, out _, immediateInvoke);

    private sealed class Subscription<T>(INotifyPlayerDataProvider<T> provider, Action<T> callback) : IDisposable
        where T : struct, IPlayerData
    {
        private Action<T>? subscribed = callback;

        /// <summary>Once more does nothing: the same callback may have been subscribed by others too.</summary>
        public void Dispose()
        {
            provider.ValueChanged -= subscribed;
            subscribed = null;
        }
    }
}
