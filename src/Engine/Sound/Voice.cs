/*
 * Reads one clip at its source's pitch and adds it to the samples of the source's bus. The mixer
 * calls Begin, then MixIntoBus for each block, or Skip where time passes without sound, until one
 * returns false; End then frees the voice for another Begin. The source only asks IsPlayedBy and
 * calls Release, which sets a flag that the next block or skip acts on.
 */
namespace Vostrel.Engine.Sound;

/// <summary>One run of a clip. It outlives a stopped source for a moment to fade out, and then serves another one.</summary>
internal sealed class Voice
{
    private const float FullScale = 32_768;

    /// <summary>Between two frames, those behind them count too.</summary>
    private const int FramesAround = 3;

    private SoundSource source = null!;
    private SoundClip clip = null!;
    private int frameCount;
    private int framesToWait;
    private double position;
    private Glide glide;
    private volatile bool isReleased;
    private volatile bool hasEnded;

    public void Begin(SoundSource player, SoundClip newClip, int delayFrames)
    {
        source = player;
        clip = newClip;
        frameCount = newClip.FrameCount;
        framesToWait = delayFrames;
        position = 0;
        // Starts at full volume rather than gliding up from zero, which would soften the clip's
        // attack.
        glide = new(player.Volume);
        isReleased = false;
        hasEnded = false;
    }

    public void End() => hasEnded = true;

    /// <summary>
    /// The source is compared too, because a voice that has ended may already be playing for
    /// another one.
    /// </summary>
    public bool IsPlayedBy(SoundSource player) => !hasEnded && source == player;

    public void Release() => isReleased = true;

    /// <summary>Adds the next block to the bus; false once the clip is over.</summary>
    public bool MixIntoBus()
    {
        if (isReleased)
        {
            if (framesToWait == 0)
            {
                // The last block falls in a straight line from the current gain to zero over its
                // 240 frames. A voice still waiting has made no sound and needs no fade.
                Mix(source.Bus.Samples, glide.Value, -glide.Value / Block.Frames);
            }

            return false;
        }

        // Taken before the glide moves, so that the block in which a pause fades to zero is still
        // mixed. After that, position and delay stand still.
        var wasSilent = glide.Value == 0;
        var gain = glide.Value;
        var step = glide.StepToward(source.IsPaused ? 0 : source.Volume);
        if (source.IsPaused && wasSilent)
        {
            return true;
        }

        // A delay of 300 frames silences one whole block of 240 and the first 60 frames of the
        // next.
        var silentFrames = Math.Min(framesToWait, Block.Frames);
        framesToWait -= silentFrames;
        return Mix(source.Bus.Samples.AsSpan(silentFrames * 2), gain, step);
    }

    /// <summary>Moves on without sound; false once the clip is over.</summary>
    public bool Skip(int frames)
    {
        if (isReleased)
        {
            return false;
        }

        if (source.IsPaused)
        {
            return true;
        }

        var waited = Math.Min(framesToWait, frames);
        framesToWait -= waited;
        position += (frames - waited) * (double)source.Pitch;
        return StaysInside();
    }

    private bool Mix(Span<float> output, float gain, float gainStep)
    {
        var isStereo = clip.Channels == 2;
        var pitch = (double)source.Pitch;
        // Unpacks all that this block can reach before reading it: at pitch 2, 240 frames of
        // output use 480 of the clip, plus those for the curve.
        var samples = clip.SamplesUntil((int)(position + output.Length / 2 * pitch) + FramesAround);
        for (var i = 0; i < output.Length; i += 2)
        {
            if (!StaysInside())
            {
                return false;
            }

            gain += gainStep;
            var left = Sample(samples, 0);
            var right = isStereo ? Sample(samples, 1) : left;
            output[i] += left * gain / FullScale;
            output[i + 1] += right * gain / FullScale;
            position += pitch;
        }

        return true;
    }

    private bool StaysInside()
    {
        if (position < frameCount)
        {
            return true;
        }

        if (!source.IsLooping)
        {
            return false;
        }

        // Keeps the overshoot so that loops stay in time: 1000.5 in a clip of 1000 frames goes on
        // at 0.5.
        position %= frameCount;
        return true;
    }

    /// <summary>The value between two frames, on a curve through the four around it.</summary>
    private float Sample(ReadOnlySpan<short> samples, int channel)
    {
        var frame = (int)position;
        var between = (float)(position - frame);
        float here = At(samples, frame, channel);
        if (between == 0)
        {
            return here;
        }

        float before = At(samples, frame - 1, channel);
        float next = At(samples, frame + 1, channel);
        float afterNext = At(samples, frame + 2, channel);
        // A cubic that meets here at 0 and next at 1, with slopes taken from the neighbours. For
        // 0, 100, 100, 0 it gives 112.5 halfway.
        var slope = (next - before) * 0.5f;
        var bend = before - 2.5f * here + 2 * next - 0.5f * afterNext;
        var twist = (afterNext - before) * 0.5f + 1.5f * (here - next);
        return ((twist * between + bend) * between + slope) * between + here;
    }

    private short At(ReadOnlySpan<short> samples, int frame, int channel)
    {
        // The unsigned comparison also catches frame -1, which the curve asks for at the start. A
        // loop then takes the last frame, other clips silence.
        if ((uint)frame < (uint)frameCount)
        {
            return samples[frame * clip.Channels + channel];
        }

        return source.IsLooping ? samples[(frame + frameCount) % frameCount * clip.Channels + channel] : (short)0;
    }
}
