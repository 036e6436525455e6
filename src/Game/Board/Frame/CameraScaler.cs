namespace Pelorin.BubbleMinigame;

/// <summary>Lets the board fill the room that header and footer leave, whatever the shape of the window.</summary>
[ComponentOrder(-1200)]
internal sealed class CameraScaler : Component, IUpdating
{
    public const float UnitsPerWorldUnit = 98;

    /// <summary>The board's middle lies a little above that of the window, since the footer is higher than the header.</summary>
    private const float Height = -1.09f;

    private Camera camera = null!;

    public static Node Build()
    {
        var node = new Node("camera") { LocalPosition = new(0, Height) };
        var camera = node.Add<Camera>();
        node.Add(new CameraScaler { camera = camera });
        node.Add<BoardViewCheck>();
        return node;
    }

    public void Update() => Fit();

    protected override void Created() => Fit();

    private void Fit() => camera.HalfHeight = Runtime.Screen.Size.Y / 2 / UnitsPerWorldUnit / WideWindow.BoardScale;
}
