namespace Vostrel.Services.ResourceManagement;

/// <summary>Builds one kind of thing, such as a popup or a piece of furniture, as often as it is needed.</summary>
public sealed record NodeTemplate(string Key, Func<Node> Build);
