namespace Pelorin.Camp.CameraControl;

public enum FitMode
{
    None = 0,
    Width = 1,
    Height = 2,

    /// <summary>Fills the window, and cuts off what is too much.</summary>
    FitInSmaller = 3,

    /// <summary>All of it can be seen.</summary>
    ExpandToLarger = 4,
}
