using System.Text.Json.Serialization;

namespace Vostrel.Engine.Application;

/// <summary>What the machine is connected to. In settings these stand by name.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Reachability>))]
public enum Reachability
{
    None,
    MobileData,
    LocalNetwork,
}
