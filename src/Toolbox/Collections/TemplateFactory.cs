namespace Pelorin;

/// <summary>Fills a <see cref="Pool{T}"/> with copies of a template. They are numbered, and hidden until they are used.</summary>
/// <param name="template">What is copied.</param>
/// <param name="name">Goes before the number; the template's own name if left out.</param>
public sealed class TemplateFactory<T>(NodeTemplate template, string? name = null) where T : Component, new()
{
    private int index;

    public T Create()
    {
        var copy = template.Build();
        copy.Name = $"{name ?? copy.Name}{index++}";
        var component = copy.Spawn().GetOrAdd<T>();
        copy.Active = false;
        return component;
    }
}
