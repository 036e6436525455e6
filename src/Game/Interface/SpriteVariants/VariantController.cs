namespace Pelorin.Utility.SpriteVariants;

/// <summary>
/// Gives all pictures below its node the look of one category. What a category does not have stays as it is. Several
/// changes in one frame cost as much as one.
/// </summary>
public sealed class VariantController : Component, ILateUpdating
{
    private bool isDirty;

    public SpriteLibrary? LibraryAsset { get; private set; }

    public string Category { get; private set; } = "";

    private List<Picture> Pictures => Node.GetAllInChildren<Picture>(includeInactive: true);

    public void LateUpdate()
    {
        if (isDirty)
        {
            isDirty = false;
            Reskin();
        }
    }

    public void SetLibrary(SpriteLibrary library)
    {
        LibraryAsset = library;
        SetDirty();
    }

    public bool TrySetCategory(string category)
    {
        if (LibraryAsset?.HasCategory(category) != true)
        {
            return false;
        }

        SetCategory(category);
        return true;
    }

    public void SetCategory(string category)
    {
        Category = category;
        SetDirty();
    }

    /// <summary>Shows the look of another category until <see cref="ClearPreview"/>, without changing anything.</summary>
    public bool TrySetPreview(string category)
    {
        if (LibraryAsset?.HasCategory(category) != true)
        {
            return false;
        }

        foreach (var picture in Pictures)
        {
            picture.OverrideSprite = Find(picture, category);
        }

        return true;
    }

    public void ClearPreview()
    {
        foreach (var picture in Pictures)
        {
            picture.OverrideSprite = null;
        }
    }

    /// <summary>Also for pictures that came after the last change.</summary>
    public void SetDirty() => isDirty = true;

    private void Reskin()
    {
        if (LibraryAsset == null)
        {
            Log.Error($"VariantController is missing library asset (\"{Node.Name}\")");
            return;
        }

        if (!LibraryAsset.HasCategory(Category))
        {
            Log.Error($"Library asset {LibraryAsset.Folder} is missing category '{Category}'");
            return;
        }

        foreach (var picture in Pictures)
        {
            picture.Sprite = Find(picture, Category) ?? picture.Sprite;
        }
    }

    private Sprite? Find(Picture picture, string category) =>
        LibraryAsset!.Find(category, picture.Node.Get<VariantControllerLabel>()?.Label ?? picture.Node.Name);
}
