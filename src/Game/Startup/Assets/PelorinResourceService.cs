namespace Pelorin;

/// <summary>Pictures, sounds and texts that came with the game, at once.</summary>
public sealed class PelorinResourceService : Component, IService
{
    /// <summary>None where there is nothing of that name; it is not looked for again.</summary>
    public T? GetResource<T>(params ReadOnlySpan<string> path) where T : class => Runtime.Platform.Assets.Get<T>(path);
}
