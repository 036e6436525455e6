/*
 * Plays one film at a time, with its sound, its skipping and what is seen afterwards. PlayVideo
 * starts it, and the player's Started event leads to BeginVideo, whose routine AllowSkip opens the
 * film to taps. The natural end and the skip both arrive at EndVideo, which tidies up and reports
 * the index.
 */
using System.Collections;

namespace Pelorin.Manager;

/// <summary>The films. A first tap tells that a second one skips them.</summary>
public sealed partial class IntroService
{
    private const int FramesBeforeSkip = 5;
    private const float SkipFadeSeconds = 2;
    private const float HintFadeSeconds = 0.3f;
    private const float HintSeconds = 2;
    private const float RevealSeconds = 1;

    private int currentVideoIndex;
    private bool mayShowSkip;
    private Routine? skipHint;

    private void PlayVideo(int index)
    {
        currentVideoIndex = index;
        Audio.SetBGM(false);
        film.Play(IntroFilms.All[index]);
    }

    private void BeginVideo()
    {
        // A clip without a sound, or with a name that SoundEnum doesn't know, plays silently.
        if (Enum.TryParse<SoundEnum>(film.Player.Clip?.Sound, out var sound))
        {
            Audio.Play(sound, SoundBus.Cutscenes, volume: 1);
        }

        Run(AllowSkip());
    }

    private IEnumerator AllowSkip()
    {
        yield return Wait.While(() => film.Player is { IsPlaying: true, Frame: < FramesBeforeSkip });
        if (!film.Player.IsPlaying)
        {
            yield break;
        }

        mayShowSkip = true;
        background.Enabled = false;
        cover.Enabled = true;
        // Transparent but still enabled, because the cover's button has to catch the taps over the
        // film.
        PaintCover(Color.Black.WithAlpha(0));
    }

    private void OnVideoClicked()
    {
        // A tap counts as the second one only while the hint runs, 0.3 + 2 + 0.3 = 2.6 seconds;
        // later it just shows the hint again.
        if (skipHint is not { IsRunning: true })
        {
            skipHint = Run(ShowSkipHint());
            return;
        }

        skipHint.Stop();
        // A paused film can't reach its own end during the fade, and further taps are ignored, so
        // EndVideo comes once.
        film.Player.Pause();
        mayShowSkip = false;
        cover.ColorTo(Color.Black, SkipFadeSeconds).SetEase(Ease.InQuad).AddComplete(EndVideo);
    }

    private IEnumerator ShowSkipHint()
    {
        skipText.Text = LocaUtilities.GetTranslation("intro_skip");
        skipText.Node.Active = true;
        try
        {
            yield return skipText.FadeTo(1, HintFadeSeconds);
            yield return Wait.Seconds(HintSeconds);
            yield return skipText.FadeTo(0, HintFadeSeconds);
        }
        finally
        {
            skipText.Alpha = 0;
            skipText.Node.Active = false;
        }
    }

    private void EndVideo()
    {
        mayShowSkip = false;
        skipHint?.Stop();
        film.Stop();
        if (currentVideoIndex == 0)
        {
            RevealLevel();
        }
        else
        {
            SetCover(true);
            Account.SetSecondVideoPlayed(true);
            background.Enabled = false;
        }

        // Cleared before the event, so that a listener which starts another intro doesn't have its
        // flag wiped.
        IntroIsActive = false;
        FinishedVideo?.Invoke(currentVideoIndex);
    }

    private void RevealLevel()
    {
        cover.Enabled = false;
        background.Enabled = false;
        Account.SetFirstVideoPlayed(true);
        ServiceManager.GetService<FadeOverlayService>().FadeIn(RevealSeconds);
        Audio.ChangePlayingBGM(SoundEnum.Puzzle);
        Audio.SetBGM(true);
    }
}
