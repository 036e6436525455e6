namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Lets the board come to rest: pieces fall, generators fill up, keys open padlocks, until nothing moves any more.</summary>
internal sealed class Settling(Falls falls, Generators generators, Padlocks padlocks, Bones bones, Removals removals)
{
    public void Settle()
    {
        do
        {
            falls.Pack();
            generators.Produce();
        }
        while (padlocks.Open(removals));
    }

    /// <summary>Settles and collects the bones that this brings to the bottom.</summary>
    public void SettleWithBones()
    {
        do
        {
            Settle();
        }
        while (bones.Collect());
    }

    /// <summary>Generators wait for the end of a chain.</summary>
    public void SettleInChain()
    {
        do
        {
            falls.Pack();
        }
        while (padlocks.Open(removals) || bones.Collect());
    }
}
