/*
 * Plays parts along one time line. PlayTo in the base class calls Show, which bends the position
 * by the ease and hands each part that has begun its own time. Show stops at the first part yet to
 * come, so the list must stay in order of start, which Insert sees to. A part leaves the runner
 * when it is added, and from then on its time comes through here.
 */
namespace Vostrel.Engine.Tweens;

/// <summary>Parts that play one after another or side by side, each from its own time on.</summary>
internal sealed class SequenceMotion : Motion
{
    private readonly List<Part> parts = [];
    private double seconds;
    /// <summary>
    /// The bent position of the last Show; a smaller one means that the ease has turned back.
    /// </summary>
    private double shown;

    public override double LoopSeconds => seconds;

    /// <summary>Where the part begins that was added last.</summary>
    public double LastStart { get; private set; }

    public void Insert(double start, Motion part)
    {
        part.BecomePartOf(this);
        var index = parts.Count;
        // Among equal starts the new part goes last: with starts 0, 2, 2, another 2 lands at index
        // 3.
        while (index > 0 && parts[index - 1].Start > start)
        {
            index--;
        }

        // The end is reckoned once, so a delay or loops set on the part later do not move it.
        parts.Insert(index, new(start, start + part.Seconds, part));
        LastStart = start;
        seconds = Math.Max(seconds, parts[index].End);
    }

    public void AppendInterval(float length)
    {
        // A Join after this starts with the interval: at length 3, an interval of 1 gives start 3
        // and length 4.
        LastStart = seconds;
        seconds += length;
    }

    public void PrependInterval(float length)
    {
        LastStart += length;
        seconds += length;
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            parts[i] = part with { Start = part.Start + length, End = part.End + length };
        }
    }

    public override void AddWaypointListener(Action<int> listener)
    {
        for (var i = 0; i < parts.Count; i++)
        {
            // A copy for each round, since the callbacks would otherwise share i and report its
            // last value.
            var number = i + 1;
            parts[i].Motion?.AddListener(Moment.Complete, () => listener(number));
        }
    }

    /// <summary>The part was ended by itself: its time stays empty.</summary>
    public void Drop(Motion part)
    {
        var index = parts.FindIndex(candidate => candidate.Motion == part);
        if (index >= 0)
        {
            // The entry keeps its start and end, so the other parts and the length stay as they
            // are.
            parts[index] = parts[index] with { Motion = null };
        }
    }

    public override void Recycle()
    {
        base.Recycle();
        parts.Clear();
        seconds = 0;
        LastStart = 0;
        shown = 0;
        Pool<SequenceMotion>.Return(this);
    }

    protected override void Show(double position, bool silently)
    {
        position = Bend(position);
        if (position < shown)
        {
            // PlayTo does nothing for a part at its end, so going back means rewinding the parts
            // and playing them up to here again, silently.
            ShowStart();
            silently = true;
        }

        shown = position;
        var move = Moves;
        // A callback of a part may rewind or end this sequence; Moves has then grown and the loop
        // stops.
        for (var i = 0; i < parts.Count && parts[i].Start <= position && move == Moves; i++)
        {
            var (start, end, part) = parts[i];
            part?.PlayTo(position >= end ? part.Seconds : position - start, silently);
        }
    }

    protected override void ShowStart()
    {
        shown = 0;
        // Backwards, so that where several parts move one value, the earliest writes last and its
        // start value stays.
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            parts[i].Motion?.Rewind();
        }
    }

    protected override void LeaveParts()
    {
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i].Motion is { } part)
            {
                // Cut first, so that Leave does not call Drop on this sequence.
                part.Parent = null;
                part.Leave();
            }
        }
    }

    /// <summary>Never beyond the ends, however far the ease goes.</summary>
    private double Bend(double position) => Ease == Ease.Linear || position >= seconds || !double.IsFinite(seconds)
        ? position
        : seconds * Math.Clamp(Ease.At((float)(position / seconds)), 0, 1);

    private readonly record struct Part(double Start, double End, Motion? Motion);
}
