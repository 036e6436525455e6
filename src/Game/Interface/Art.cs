namespace Pelorin.UI;

/// <summary>The pictures of the game by name. Each is looked up once in a scene, so that asking in the middle of a level makes no garbage.</summary>
public static class Art
{
    public static Sprite? Find(string name)
    {
        var found = Runtime.Current.Belongings.Get<Found>();
        if (!found.Pictures.TryGetValue(name, out var picture))
        {
            found.Pictures[name] = picture = Runtime.Current.Platform.Assets.Get<Sprite>(name);
            if (picture == null && found.Missing.Add(name))
            {
                Log.Warning($"There is no picture \"{name}\".");
            }
        }

        return picture;
    }

    /// <summary>What particles look like.</summary>
    public static Sprite?[] FindEffects(params ReadOnlySpan<string> names)
    {
        var pictures = new Sprite?[names.Length];
        for (var i = 0; i < names.Length; i++)
        {
            pictures[i] = Find("effects/" + names[i]);
        }

        return pictures;
    }

    /// <summary>Another scene begins: what it doesn't show leaves memory.</summary>
    public static void Forget()
    {
        Runtime.Current.Belongings.Get<Found>().Pictures.Clear();
        Runtime.Current.Platform.Assets.ReleaseAll<Sprite>();
    }

    private sealed class Found
    {
        public Dictionary<string, Sprite?> Pictures { get; } = [];

        /// <summary>Each is told of once, however many scenes ask for it.</summary>
        public HashSet<string> Missing { get; } = [];
    }
}
