namespace Pelorin.Manager;

/// <summary>Shows a film on a black ground: each picture comes closer slowly and gives way to the next one softly.</summary>
internal sealed class FilmView : Component, IUpdating
{
    private const float ChangeSeconds = 0.6f;
    private const float Growth = 1.08f;

    private string? shownPicture;
    private Image? shownImage;

    public FilmPlayer Player { get; } = new();

    public void Play(FilmClip clip)
    {
        Stop();
        Player.Play(clip);
        new UiNode("ground", Node).Stretch().Add(new Image(Sprite.Solid) { Color = Color.Black });
    }

    public void Stop()
    {
        Player.Stop();
        Node.DestroyChildren();
        shownPicture = null;
        shownImage = null;
    }

    public void Update()
    {
        Player.Advance(Clock.Delta);
        if (Player is { Clip: { } clip, Picture: { } picture } && picture != shownPicture)
        {
            shownPicture = picture;
            Show(Art.Find(picture), clip.LengthSeconds);
        }
    }

    private void Show(Sprite? picture, float seconds)
    {
        var before = shownImage?.Node;
        shownImage = new UiNode("picture", Node).Stretch().Add(new Image(picture) { KeepsAspect = true });
        shownImage.Node.ScaleTo(Growth, seconds).SetEase(Ease.Linear);
        if (before != null)
        {
            shownImage.Alpha = 0;
            shownImage.FadeTo(1, ChangeSeconds).AddComplete(before.Destroy);
        }
    }
}
