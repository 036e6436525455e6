namespace Vostrel.Engine.Assets;

/// <summary>Makes assets of one type from files of the content folder with certain endings.</summary>
public sealed class ContentFiles<T>(ContentFolder folder, Func<string, T> read, params string[] endings) : IAssetSource<T> where T : class
{
    public IEnumerable<string> Names => folder.Names.Where(name => Find(name) is not null);

    public T? Load(string name) => Find(name) is { } file ? folder.Share(file, read) : null;

    private string? Find(string name) =>
        folder.FileOf(name) is { } file && (endings.Length == 0 || endings.Contains(Path.GetExtension(file))) ? file : null;
}
