using System.Text.Json.Serialization;

namespace Pelorin.Tutorial.Element;

/// <summary>How far beside its target the hand points.</summary>
public readonly record struct GestureOffset([property: JsonPropertyName("x")] float X, [property: JsonPropertyName("y")] float Y);
