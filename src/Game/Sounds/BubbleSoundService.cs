/*
 * Turns events on the board into calls of PLAudioService.Play, choosing the sound, bus, volume,
 * pitch and whether a repeat has to wait. A removed piece leads to a pop, a celebration or the
 * sounds that BreakingSound lists for its type. Powerup sounds take their own path through a
 * switch into PlayPowerup. OnAllRegistered fetches the audio service that the playing methods
 * share, so it has to run before them.
 */
namespace Pelorin.Audio;

/// <summary>Which sound the board makes, how loud and on which bus.</summary>
public sealed class BubbleSoundService : Component, IService
{
    private const int SmallestCelebration = 5;
    private const int SmallestBigCelebration = 23;

    private static readonly SoundEnum[] Pops =
        [SoundEnum.BubbleDestroy, SoundEnum.BubbleDestroyTwo, SoundEnum.BubbleDestroyThree, SoundEnum.BubbleDestroyFour];

    private PLAudioService audio = null!;

    public void OnAllRegistered() => audio = ServiceManager.GetService<PLAudioService>();

    /// <param name="removedBubble">A piece that leaves the board.</param>
    /// <param name="bubbleAmount">The size of the group that it was tapped in, 0 where there was none.</param>
    public void PlayDestroySoundEffect(Bubble? removedBubble, int bubbleAmount)
    {
        // Null fails this comparison and the next test as well, so a missing piece makes no sound.
        if (removedBubble?.Type == BubbleType.Normal)
        {
            // A group of 4 gives a pop and one of 5 a celebration; 0, for no group, also ends in a
            // pop.
            if (bubbleAmount >= SmallestCelebration)
            {
                PlayCelebrationSoundEffect(bubbleAmount);
            }
            else
            {
                PlayBubbleDestroySound();
            }
        }
        else if (removedBubble != null)
        {
            // One type can have several sounds, each with its own volume, pitch and ducking.
            foreach (var sound in BreakingSound.Of(removedBubble.Type))
            {
                audio.Play(sound.Sound, SoundBus.Blocker, sound.Volume, sound.Pitch, sound.Ducks, playSoundEffectOnce: sound.Once);
            }
        }
    }

    /// <summary>The larger the group, the more of a feast.</summary>
    public void PlayCelebrationSoundEffect(int count)
    {
        // Checked here too, since the method is public and can be called without the test in
        // PlayDestroySoundEffect.
        if (count < SmallestCelebration)
        {
            return;
        }

        var isBig = count >= SmallestBigCelebration;
        // A count of 22 still picks one of the two smaller celebrations at 0.55; 23 brings the big
        // one at 0.7.
        var celebration = isBig ? SoundEnum.BubbleCelebration04
            : Runtime.Random.Chance(0.5f) ? SoundEnum.BubbleCelebrationFirst01 : SoundEnum.BubbleCelebrationFirst02;
        audio.Play(celebration, SoundBus.Puzzle, isBig ? 0.7f : 0.55f, PitchState.Cents);
        // Coins go with either size. Playing once keeps calls that follow closely from stacking
        // them, whereas the celebration above has only the limit per frame.
        audio.Play(SoundEnum.CoinPuzzle, SoundBus.Puzzle, isBig ? 0.65f : 0.25f, PitchState.HalfStep, playSoundEffectOnce: true);
    }

    public void PlayBubbleDestroySound() => audio.Play(RandomBubbleDestroy(), SoundBus.Puzzle, 0.9f, PitchState.Cents);

    /// <summary>A piece that can't be tapped now.</summary>
    public void PlayDenySound() =>
        audio.Play(SoundEnum.BubbleDeny, SoundBus.Puzzle, 0.7f, PitchState.Cents, playSoundEffectOnce: true);

    public SoundEnum RandomBubbleDestroy() => Runtime.Random.Pick(Pops);

    /// <summary>Other sounds than those of powerups are left out.</summary>
    public void PlayPowerupSFX(SoundEnum sfxType)
    {
        // There is no default case, so a value that is not listed falls through without a sound.
        switch (sfxType)
        {
            case SoundEnum.ColorbangCharge or SoundEnum.ColorbombSplash or SoundEnum.CrosscolorchangerSplat:
                // Of these three, only the splash makes the music step back.
                PlayPowerup(sfxType, 0.75f, ducking: sfxType == SoundEnum.ColorbombSplash);
                break;
            case SoundEnum.ColorbangExplosion:
                PlayPowerup(sfxType, 1, PitchState.HalfStep, once: true);
                break;
            case SoundEnum.ColorbombSizzle:
                PlayPowerup(sfxType, 0.77f);
                break;
            case SoundEnum.CrosscolorchangerBubble:
                PlayPowerup(sfxType, 0.3f, PitchState.Cents, once: true);
                break;
            case SoundEnum.CrosscolorchangerContact or SoundEnum.CrosscolorchangerPaint:
                PlayPowerup(sfxType, 0.65f, PitchState.Cents, once: true);
                break;
            case SoundEnum.DynamitePop or SoundEnum.DynamiteSparkle:
                PlayPowerup(sfxType, 1, ducking: true);
                break;
            case SoundEnum.PowerupCombine:
                PlayPowerup(sfxType, 1, PitchState.Cents, once: true);
                break;
            case SoundEnum.PowerupInflate:
                PlayPowerup(sfxType, 1);
                break;
        }
    }

    private void PlayPowerup(
        SoundEnum sound, float volume, PitchState pitch = PitchState.None, bool ducking = false, bool once = false) =>
        audio.Play(sound, SoundBus.Powerups, volume, pitch, ducking, playSoundEffectOnce: once);
}
