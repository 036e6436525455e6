namespace Vostrel.Engine.Drawing;

/// <summary>Lets its node and all below sort as one thing, such as a character made of many parts.</summary>
public sealed class SortingGroup : SortingScope
{
    private bool isLifted;

    /// <summary>
    /// Takes the group out of the canvas or group around it and sorts it among everything, for example above an overlay.
    /// It is then also the first to be found under the pointer.
    /// </summary>
    public bool IsLifted
    {
        get => isLifted;
        set
        {
            isLifted = value;
            OrderVersion.Increase();
        }
    }

    internal override bool StandsAlone => isLifted;
}
