/*
 * Steps a host through letter animations on the label "a b" and compares the poses of single
 * letters with values worked out by hand. Animate puts the modules on the label's node, and the
 * tests read what comes of them through PoseOf.
 */
using System.Numerics;

namespace Pelorin.Tests.Toolbox;

public sealed class TextTweenBuilderTests
{
    private static readonly TransitionSettings Steady = new(0.2f, Ease.Linear);

    private readonly HeadlessHost host = new();
    private readonly Label label = new Node("text").Spawn().Add(new Label { Text = "a b" });

    [Fact]
    public void ChangesFollowOneAnotherOrGoTogetherAndEachLetterIsLaterThanTheLast()
    {
        // In a letter's own time the offset runs from 0 to 0.2 s, with the fade beside it until
        // 0.4 s, and the way back from 0.4 to 0.6 s. The module without a tween adds no time.
        Animate(
            new OffsetCharacterTweenModule { Offset = new(0, 10), Transition = Steady },
            new FadeCharacterTweenModule { Fade = 0, Transition = new(0.4f, Ease.Linear), WaitForPrevious = false },
            new Nothing(),
            new OffsetCharacterTweenModule { Transition = Steady });

        host.StepSeconds(0.2);
        Assert.Equal((10, 0.5f), Pose(0));
        // Letter 2 is only starting at 0.2 s: the space before it takes up its 0.1 s of delay too.
        Assert.Equal((0, 1), Pose(2));

        host.StepSeconds(0.3);
        Assert.Equal((5, 0), Pose(0));
        // Letter 2 is 0.3 s into its own time: the offset is done and three quarters of the fade.
        Assert.Equal((10, 0.25f), Pose(2));

        host.StepSeconds(0.3);
        Assert.Equal((0, 0), Pose(2));

        (float, float) Pose(int letter)
        {
            var pose = label.PoseOf(letter);
            // Rounded to whole units and quarters of alpha, so that small errors from stepping
            // don't upset the exact comparison.
            return (MathF.Round(pose.Offset.Y), MathF.Round(pose.Color.A * 4) / 4);
        }
    }

    [Fact]
    public void LettersStayAsTheyWereChangedAndComeToRestAfterAShake()
    {
        // The first three changes take 0.2 s each in turn, then the shakes run together from 0.6
        // to 1.0 s. So 0.75 s falls within them and 1.5 s after them.
        Animate(
            new ColorCharacterTweenModule { Color = Color.Black, Transition = Steady },
            new RotateCharacterTweenModule { Rotation = 30, Transition = Steady },
            new ScaleCharacterTweenModule { Scale = new(2), Transition = Steady },
            new ShakeOffsetCharacterTweenModule { Strength = new(5), Seconds = 0.4f },
            new ShakeRotationCharacterTweenModule { Strength = 20, Seconds = 0.4f, WaitForPrevious = false },
            new ShakeScaleCharacterTweenModule { Strength = new(1), Seconds = 0.4f, WaitForPrevious = false });
        // Fetched once and read after both steps, so the label has to change this same pose.
        var letter = label.PoseOf(0);

        host.StepSeconds(0.75);
        Assert.True(letter.Offset != Vector2.Zero && letter.Rotation != 30 && letter.Scale != new Vector2(2));

        host.StepSeconds(0.75);
        Assert.Equal((Color.Black, 30, new(2), Vector2.Zero), (letter.Color, letter.Rotation, letter.Scale, letter.Offset));
    }

    private void Animate(params CharacterTweenModule[] modules) =>
        label.Node.Add(new TextTweenBuilder { DelayBetweenLetters = 0.1f, CharacterModules = modules });

    private sealed class Nothing : CharacterTweenModule
    {
        public override Tween CreateCharacterTween(LetterPose letter) => default;
    }
}
