namespace Vostrel.Services.Serialization;

/// <summary>A service whose state outlives the program.</summary>
public interface IGameSerializer : IService, ISerializer
{
    /// <summary>What is stored is up to date. The service sets it to false when its state changes, or leaves it so.</summary>
    bool Serialized { get; set; }

    /// <summary>The stored state was looked for, whether there was one or not.</summary>
    bool DeSerialized { get; set; }

    /// <summary>The others have their state back too.</summary>
    void OnAllDeserialized()
    {
    }
}
