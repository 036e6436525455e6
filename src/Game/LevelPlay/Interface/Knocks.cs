namespace Pelorin.BubbleMinigame;

internal static class Knocks
{
    /// <summary>Gives way under something that hits it. One that is still swinging is not knocked again, so it keeps its size.</summary>
    public static void Knock(this Node node, float strength, float seconds, int vibrato = 7)
    {
        if (node.LocalScale == Vector2.One && Runtime.Current.Tweens.Count(node) == 0)
        {
            node.PunchScale(strength, seconds, vibrato);
        }
    }
}
