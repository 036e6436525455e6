namespace Vostrel.Engine.Tweens;

/// <summary>
/// Each of these adds to those that are there; they run in the order in which they were added. On a tween that has
/// ended they are dropped.
/// </summary>
public static class TweenCallbacks
{
    extension<T>(T tween) where T : struct, ITween
    {
        /// <summary>When it sets out, after its delay, and whenever it goes on after a pause.</summary>
        public T AddPlay(Action callback) => tween.Add(Moment.Play, callback);

        public T AddPause(Action callback) => tween.Add(Moment.Pause, callback);

        public T AddRewind(Action callback) => tween.Add(Moment.Rewind, callback);

        /// <summary>After each new value.</summary>
        public T AddUpdate(Action callback) => tween.Add(Moment.Update, callback);

        /// <summary>At the end of each loop.</summary>
        public T AddStepComplete(Action callback) => tween.Add(Moment.StepComplete, callback);

        /// <summary>At its end, unless it is killed before.</summary>
        public T AddComplete(Action callback) => tween.Add(Moment.Complete, callback);

        /// <summary>Once, when it leaves: completed, killed, or because its owner was destroyed.</summary>
        public T AddKill(Action callback) => tween.Add(Moment.Kill, callback);

        /// <summary>
        /// For a path, which is a curve or a whole sequence of them: at each point that it was to reach, with its number.
        /// The first is 1.
        /// </summary>
        public T AddWaypointChange(Action<int> callback)
        {
            tween.Handle.Motion?.AddWaypointListener(callback);
            return tween;
        }

        private T Add(Moment moment, Action callback)
        {
            tween.Handle.Motion?.AddListener(moment, callback);
            return tween;
        }
    }
}
