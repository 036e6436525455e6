namespace Pelorin.BubbleMinigame;

/// <summary>A picture that a piece wears over its own.</summary>
/// <param name="Picture">None where it differs from piece to piece.</param>
/// <param name="Height">How many parts lie below it, with the piece itself.</param>
internal sealed record PiecePart(string? Picture, int Height, Vector2 Place = default, float Scale = 1)
{
    public static readonly PiecePart SoapFilm = new("level/obstacles/soap-film", 1);
    public static readonly PiecePart GeneratorProduct = new(null, 1, Scale: 0.64f);
    public static readonly PiecePart GeneratorCase = new("level/obstacles/generator-case", 2);
    public static readonly PiecePart GeneratorGear = new("level/obstacles/generator-gear", 3, new(0.46f, 0.36f), 0.75f);

    public SpriteView AddTo(Node piece) => new Node("part", piece) { LocalPosition = Place, LocalScale = new(Scale) }
        .Add(new SpriteView { Sprite = Picture == null ? null : Art.Find(Picture), Order = BoardOrder.Pieces + Height });
}
