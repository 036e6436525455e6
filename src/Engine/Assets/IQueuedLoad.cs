namespace Vostrel.Engine.Assets;

internal interface IQueuedLoad
{
    /// <summary>Never fails: an asset that can't be loaded is none.</summary>
    Task Loading { get; }

    void Complete();
}
