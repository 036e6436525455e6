namespace Vostrel.Core.Stats;

/// <summary>A record on its way to the statistics server.</summary>
public interface IRequest
{
    /// <summary>What kind of record it is.</summary>
    string Route { get; }

    bool IsForced { get; }

    long TimeStamp { get; }

    BaseRequestData? GetContent();

    /// <summary>Takes the record from a text that was stored. Throws where it is none.</summary>
    void RestoreContent(string text);
}
