namespace Vostrel.Engine.Tweens;

/// <summary>How a tween plays. Set it while the tween is being made.</summary>
public static class TweenOptions
{
    extension<T>(T tween) where T : struct, ITween
    {
        public T SetEase(Ease ease)
        {
            tween.Handle.Motion?.Ease = ease;
            return tween;
        }

        /// <summary>Each loop begins anew from the first value.</summary>
        public T SetLoops(int count = Tween.Endless)
        {
            tween.Handle.Motion?.Loops = count < 0 ? Tween.Endless : Math.Max(count, 1);
            return tween;
        }

        /// <summary>Waits once, before the first loop.</summary>
        public T SetDelay(float seconds)
        {
            tween.Handle.Motion?.Delay = Math.Max(seconds, 0);
            return tween;
        }

        /// <summary>Any object or text by which <see cref="TweenRunner"/> finds it.</summary>
        public T SetTag(object tag)
        {
            tween.Handle.Motion?.Tag = tag;
            return tween;
        }

        /// <summary>Runs in real time, whatever the speed of the game.</summary>
        public T IgnoreTimeScale()
        {
            tween.Handle.Motion?.IgnoresTimeScale = true;
            return tween;
        }
    }
}
