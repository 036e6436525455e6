namespace Pelorin.Manager;

/// <summary>Frames the first level of a new player: story pictures and a film before it, another film after it.</summary>
public sealed partial class IntroService : Component, IService
{
    private const int PictureCount = 3;
    private const float PictureFadeSeconds = 1;

    /// <summary>The viewer slowly comes nearer, so that a picture doesn't look frozen.</summary>
    private const float Approach = 1.06f;

    private const float ApproachSeconds = 10;

    private int pictureIndex;
    private bool pictureStands;
    private Tween approach;

    /// <summary>Tells which film has ended, also when it was skipped.</summary>
    public Action<int>? FinishedVideo { get; set; }

    /// <summary>From the first picture to the end of the film.</summary>
    public bool IntroIsActive { get; private set; }

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnAllRegistered()
    {
        film.Player.Started += BeginVideo;
        film.Player.Ended += EndVideo;
    }

    /// <summary>Index 0 begins with the story pictures, unless only its film is wanted.</summary>
    public void PlayIntro(int index, bool playVideo = false)
    {
        IntroIsActive = true;
        if (index == 0 && !playVideo)
        {
            Audio.ChangePlayingBGM(SoundEnum.Inside);
            Audio.SetBGM(true);
            pictureIndex = 0;
            ShowStoryImages();
        }
        else
        {
            PlayVideo(index);
        }
    }

    public void SetCover(bool active)
    {
        PaintCover(Color.Black);
        cover.Enabled = active;
    }

    public void SetAspectRatioBackground(bool active)
    {
        background.Color = Color.Black;
        background.Enabled = active;
    }

    public void OnStoryImageClicked()
    {
        if (mayShowSkip)
        {
            OnVideoClicked();
        }
        else if (pictureStands)
        {
            pictureIndex++;
            ShowStoryImages();
        }
    }

    /// <summary>Fades what is there to black, then shows the next picture, or the film after the last one.</summary>
    private void ShowStoryImages()
    {
        pictureStands = false;
        background.Enabled = true;
        cover.Enabled = true;
        if (pictureIndex == PictureCount)
        {
            Audio.FadeOutBGMForStinger();
        }

        new Sequence(Node)
            .Join(cover.ColorTo(Color.Black, PictureFadeSeconds))
            .Join(background.ColorTo(Color.Black, PictureFadeSeconds))
            .Join(topBox.FadeTo(0, PictureFadeSeconds))
            .Join(bottomBox.FadeTo(0, PictureFadeSeconds))
            .SetTag(Node)
            .AddComplete(ShowNext);
    }

    private void ShowNext()
    {
        if (pictureIndex < PictureCount)
        {
            var picture = $"Assets/Art/Intro/IntroImage{pictureIndex + 1}.png";
            ServiceManager.GetService<ResourceService>().LoadRessource<Sprite>(SetStoryImage, picture);
            return;
        }

        PaintCover(Color.Black);
        topBox.Active = bottomBox.Active = false;
        PlayIntro(0, playVideo: true);
    }

    private void SetStoryImage(Sprite? picture)
    {
        var isOnTop = pictureIndex == 1;
        topBox.Active = isOnTop;
        bottomBox.Active = !isOnTop;
        topText.Text = bottomText.Text = LocaUtilities.GetTranslation($"intro_box_{pictureIndex}");

        PaintCover(Color.Black, picture);
        approach.Kill();
        cover.Node.LocalScale = Vector2.One;
        approach = cover.Node.ScaleTo(Approach, ApproachSeconds).SetEase(Ease.OutSine);
        new Sequence(Node)
            .Join(cover.ColorTo(Color.White, PictureFadeSeconds))
            .Join(topBox.FadeTo(1, PictureFadeSeconds))
            .Join(bottomBox.FadeTo(1, PictureFadeSeconds))
            .SetTag(Node)
            .AddComplete(() => pictureStands = true);
    }

    /// <summary>Without a picture it is one plain colour. However it looks, it catches the taps.</summary>
    private void PaintCover(Color color, Sprite? picture = null)
    {
        cover.Sprite = picture ?? Sprite.Solid;
        cover.Color = color;
        cover.CatchesTaps = true;
    }
}
