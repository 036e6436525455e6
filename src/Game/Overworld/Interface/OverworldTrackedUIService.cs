namespace Pelorin.Manager;

/// <summary>Keeps elements of the interface over places of the clinic.</summary>
public sealed class OverworldTrackedUIService : Component, IService
{
    private readonly List<TrackHandle> trackedObjects = [];
    private int nextId;

    /// <summary>What the tracked elements lie on.</summary>
    public UiNode Canvas { get; init; } = null!;

    private static OverworldCameraService Camera => ServiceManager.GetService<OverworldCameraService>();

    public void OnAllRegistered() => Camera.EventCameraMoved += OnCameraMoved;

    /// <summary>The camera of a clinic that the player leaves still moves for a moment, but can no longer be asked.</summary>
    public void OnUnRegister() => trackedObjects.Clear();

    /// <summary>The element goes wherever its handle says from then on.</summary>
    public TrackHandle Register(UiNode element)
    {
        var handle = new TrackHandle(nextId++, element);
        trackedObjects.Add(handle);
        return handle;
    }

    public void Unregister(TrackHandle handle) => trackedObjects.Remove(handle);

    public void OnCameraMoved()
    {
        foreach (var handle in trackedObjects)
        {
            var viewport = Camera.Camera.ToViewport(handle.WorldPosition);
            handle.Element.LocalPosition = (viewport - Canvas.Pivot) * Canvas.Size;
        }
    }

    public sealed class TrackHandle(int id, UiNode element)
    {
        public int Id => id;

        public UiNode Element => element;

        public Vector2 WorldPosition { get; set; }
    }
}
