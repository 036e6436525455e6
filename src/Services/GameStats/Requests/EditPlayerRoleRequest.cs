/*
 * Pairs the role route with its data; LoggingHandler.EditPlayerRole makes one for each call, even
 * if the role is the same.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class EditPlayerRoleRequest(EditPlayerRoleRequestData? content = null) : BaseRequest<EditPlayerRoleRequestData>("/player/edit/role", content);

public sealed class EditPlayerRoleRequestData : BaseRequestData
{
    /// <summary>One of <see cref="BaseRoles"/>.</summary>
    [JsonPropertyName("role")]
    public int Role { get; set; }
}
