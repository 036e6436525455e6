namespace Pelorin.BubbleMinigame;

/// <summary>A coin out of a piece of a won board, on its way to the others.</summary>
internal sealed class FlyingCoin : Component
{
    private const float Size = 0.5f;
    private const float FlightSeconds = 1;

    private readonly SpriteView picture = new() { Layer = Layer.FlyingObjective, Order = 5 };

    /// <param name="arrived">It is at its goal.</param>
    /// <param name="free">It can be used again.</param>
    public void Fly(Vector2 from, Destination to, Action arrived, Action<FlyingCoin> free)
    {
        Node.Position = from;
        Node.LocalScale = Vector2.Zero;
        Node.Active = true;
        new Sequence(Node)
            .AppendInterval(Runtime.Random.Range(0.1f, 0.4f))
            .Append(PlaySound)
            .Append(Node.ScaleTo(Size * 1.3f, 0.12f))
            .Append(Node.ScaleTo(Size, 0.1f))
            .Append(() => CurveAnimationHelper.MoveAlongCurveWithShadow(Node, from, to, FlightSeconds).AddComplete(() =>
            {
                Node.Active = false;
                arrived();
                free(this);
            }));
    }

    private static void PlaySound() => ServiceManager.GetService<PLAudioService>()
        .Play(SoundEnum.FlyingCoin, SoundBus.MoneyCount, 0.25f, PitchState.Cents, playSoundEffectOnce: true);

    protected override void Created()
    {
        picture.Sprite = Art.Find("currency/coin");
        Node.Add(picture);
    }
}
