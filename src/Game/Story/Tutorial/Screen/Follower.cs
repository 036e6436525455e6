namespace Pelorin.UI.Tutorial;

/// <summary>Stays with things that may move, as controls do when the window changes its shape.</summary>
internal sealed class Follower : Component, ILateUpdating
{
    private Func<Vector2>? findPlace;

    public void Follow(Func<Vector2> place)
    {
        findPlace = place;
        Node.Position = place();
    }

    public void Stop() => findPlace = null;

    void ILateUpdating.LateUpdate()
    {
        if (findPlace != null)
        {
            Node.Position = findPlace();
        }
    }
}
