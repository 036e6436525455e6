namespace Pelorin.Miscellaneous;

/// <summary>A piece of the story that the player can buy with stars.</summary>
public sealed class Task : Component
{
    public int Id { get; set; }
}
