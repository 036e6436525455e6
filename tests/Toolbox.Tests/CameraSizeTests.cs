namespace Pelorin.Tests.Toolbox;

public sealed class CameraSizeTests
{
    /// <summary>A window twice as wide as high, and a part of the world of 10 x 4 or 6 x 4 that should fit.</summary>
    [Theory]
    [InlineData(FitMode.Width, 10, 2.5f)]
    [InlineData(FitMode.Height, 10, 2)]
    [InlineData(FitMode.FitInSmaller, 10, 2)]
    [InlineData(FitMode.FitInSmaller, 6, 1.5f)]
    [InlineData(FitMode.ExpandToLarger, 10, 2.5f)]
    [InlineData(FitMode.ExpandToLarger, 6, 2)]
    [InlineData(FitMode.None, 6, Camera.DefaultHalfHeight)]
    public void CamerasFitTheWindow(FitMode mode, float width, float halfHeight)
    {
        var host = new HeadlessHost();
        host.Runtime.Screen.Resize(2000, 1000);
        var node = new Node("camera").Spawn();
        var camera = node.Add<Camera>();
        node.Add(new CameraSizeSetter { Fitting = mode, TargetWidth = width, TargetHeight = 4 });
        host.Step(2);
        Assert.Equal(halfHeight, camera.HalfHeight, 3);
    }
}
