/*
 * Draws what its FilmPlayer says should be seen. Play clears away the last film and lays a black
 * ground; Update moves the player on and builds a new still whenever the picture's name changes.
 * Stop also forgets that name, so a film can begin with the picture the last one ended on.
 */
namespace Pelorin.Manager;

/// <summary>Shows a film on a black ground: each picture comes closer slowly and gives way to the next one softly.</summary>
internal sealed class FilmView : Component, IUpdating
{
    private const float ChangeSeconds = 0.6f;
    private const float Growth = 1.08f;

    private string? shownPicture;
    private UiNode? shownStill;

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
        shownStill = null;
    }

    public void Update()
    {
        Player.Advance(Clock.Delta);
        if (Player is { Clip: { } clip, Picture: { } picture } && picture != shownPicture)
        {
            shownPicture = picture;
            Show(picture, clip.LengthSeconds);
        }
    }

    private void Show(string picture, float seconds)
    {
        var before = shownStill;
        shownStill = new UiNode("still", Node).Stretch();
        FullPicture.Build(shownStill, "picture", Art.Find(picture));
        // The growth is spread over the whole clip: in one of 8 seconds, a picture replaced after
        // 4 has reached 1.04.
        shownStill.ScaleTo(Growth, seconds).SetEase(Ease.Linear);
        if (before != null)
        {
            shownStill.Add(new GroupAlpha { Alpha = 0 });
            shownStill.FadeTo(1, ChangeSeconds).AddComplete(before.Destroy);
        }
    }
}
