namespace Vostrel.Services;

/// <summary>Takes components from the loaded scenes, and puts those that are missing on a root node of their own.</summary>
internal static class ComponentHolder
{
    public static T Obtain<T>(string holderName) where T : class, new()
    {
        if (!typeof(T).IsAssignableTo(typeof(Component)))
        {
            return new T();
        }

        return Runtime.Current.Find<T>() ?? AddTo(holderName, new T());
    }

    private static T AddTo<T>(string holderName, T made) where T : class
    {
        FindOrMake(holderName).Add((Component)(object)made);
        return made;
    }

    private static Node FindOrMake(string name)
    {
        var scenes = Runtime.Current.Scenes;
        var found = scenes.Active.IsLoaded && scenes.Receiving == scenes.Active
            ? scenes.Active.Roots.FirstOrDefault(root => root.Name == name)
            : Runtime.Current.FindNode(name);
        return found ?? new Node(name).Spawn();
    }
}
