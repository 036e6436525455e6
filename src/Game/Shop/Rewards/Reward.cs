namespace Pelorin.Payment;

/// <summary>An amount of one kind of good.</summary>
public sealed class Reward
{
    public Reward()
    {
    }

    public Reward(RewardType identifier, int value, DisplayType displayType)
    {
        Identifier = identifier;
        Value = value;
        DisplayType = displayType;
    }

    public RewardType Identifier { get; set; }

    /// <summary>Pieces, or minutes for what lasts a while, or draws for a box.</summary>
    public int Value { get; set; }

    public DisplayType DisplayType { get; set; }
}
