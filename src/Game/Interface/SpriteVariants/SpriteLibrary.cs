namespace Pelorin.Utility.SpriteVariants;

/// <summary>
/// The same things in several looks: each folder below this one is a category, and its pictures have the same names in all.
/// </summary>
public sealed record SpriteLibrary(string Folder)
{
    public bool HasCategory(string category) => Runtime.Current.Platform.Assets.NamesIn<Sprite>($"{Folder}/{category}").Count > 0;

    public Sprite? Find(string category, string label) => Runtime.Current.Platform.Assets.Get<Sprite>(Folder, category, label);
}
