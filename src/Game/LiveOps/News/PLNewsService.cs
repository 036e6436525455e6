namespace Pelorin.Manager;

public sealed class PLNewsService : NewsService
{
    /// <summary>For quiet moments.</summary>
    public void TryToShowNews()
    {
    }
}
