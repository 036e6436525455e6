namespace Pelorin.Manager;

/// <summary>Holds the words below or above a picture. A wide window has room for them in one line, which hides less of it.</summary>
internal sealed class Subtitle : Component, IUpdating
{
    private const float WideScreen = 2500;

    private static readonly Vector2 Size = new(1000, 250);
    private static readonly Vector2 WideSize = new(2060, 176);

    public void Update() => Fit();

    protected override void Created() => Fit();

    private void Fit() => ((UiNode)Node).Size = Runtime.Screen.Size.X < WideScreen ? Size : WideSize;
}
