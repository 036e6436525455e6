/*
 * Gives the statistics records their common base: a fixed route, and typed content that comes from
 * the constructor or is read later from stored JSON.
 */
namespace Vostrel.Core.Stats;

public static class BaseRequest
{
    /// <summary>The name by which the server knows the kind: "/player/edit/role" is "playerEditRole".</summary>
    public static string GetBatchType(string route)
    {
        // A route without words, such as "/", gives "default".
        var words = route.Split('/', StringSplitOptions.RemoveEmptyEntries);
        return words.Length == 0
            ? "default"
            : words[0] + string.Concat(words.Skip(1).Select(word => char.ToUpperInvariant(word[0]) + word[1..]));
    }
}

/// <inheritdoc cref="IRequest"/>
public abstract class BaseRequest<TData> : IRequest where TData : BaseRequestData
{
    private TData? content;

    protected BaseRequest(string route, TData? content)
    {
        Route = route;
        this.content = content;
        // Only content given here gets its type from the route; restored content keeps the
        // batchType that stands in its JSON.
        content?.BatchType = BaseRequest.GetBatchType(route);
    }

    public string Route { get; }

    public bool IsForced => false;

    public long TimeStamp => content?.Timestamp ?? 0;

    public BaseRequestData? GetContent() => content;

    public void RestoreContent(string text) => content = JsonText.Read<TData>(text);
}
