namespace Vostrel.Engine.Tweens;

public static class TweenControls
{
    extension<T>(T tween) where T : struct, ITween
    {
        /// <summary>From its making until it has ended, completion included.</summary>
        public bool IsActive => tween.Handle.Motion is { Owner.IsAlive: true };

        /// <summary>Neither paused nor at its end.</summary>
        public bool IsPlaying => tween.Handle.Motion is { IsPlaying: true };

        /// <summary>From its start to its end, with delay and all loops.</summary>
        public float Seconds => (float)(tween.Handle.Motion?.Seconds ?? 0);

        /// <summary>Ends it where it stands, without its completion.</summary>
        public void Kill() => tween.Handle.Motion?.Kill();

        /// <summary>Takes it to its end at once and completes it. An endless one just ends.</summary>
        public void Complete() => tween.Handle.Motion?.Complete();

        public void Pause() => tween.Handle.Motion?.SetPaused(true);

        public void Play() => tween.Handle.Motion?.SetPaused(false);

        /// <summary>Puts everything back and begins anew, delay included.</summary>
        public void Restart()
        {
            tween.Handle.Motion?.Rewind();
            tween.Play();
        }

        /// <summary>Puts everything back and waits for <see cref="Play"/>.</summary>
        public void Rewind()
        {
            tween.Handle.Motion?.Rewind();
            tween.Pause();
        }

        /// <summary>Plays on from there, counted without the delay. What is skipped calls nobody.</summary>
        public T GoTo(float seconds)
        {
            tween.Handle.Motion?.GoTo(seconds);
            return tween;
        }

        /// <summary>Moves it on by hand, besides the time that goes by.</summary>
        public T Advance(float seconds)
        {
            tween.Handle.Motion?.Advance(seconds);
            return tween;
        }
    }
}
