/*
 * Samples the easing curves, first for what they share, ends at 0 and 1 without jumps, then for
 * points typical of single curves.
 */
using System.Reflection;
using Vostrel.Engine.Tweens;

namespace Vostrel.Engine.Tests.Tweens;

public sealed class EaseTests
{
    [Fact]
    public void EveryEaseGoesFromZeroToOneWithoutALeap()
    {
        // Reflection picks up new public static fields of Ease by itself, but not properties or
        // methods such as Elastic.
        foreach (var field in typeof(Ease).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var ease = (Ease)field.GetValue(null)!;
            for (var i = 0; i < 1000; i++)
            {
                var step = ease.At((i + 1) / 1000f) - ease.At(i / 1000f);
                Assert.True(Math.Abs(step) < 0.05f, $"{field.Name} leaps by {step} at {i / 1000f}");
            }

            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
        }
    }

    [Fact]
    public void TheCurvesHaveTheirShapes()
    {
        Assert.Equal(0.75f, default(Ease).At(0.5f));
        // 0.5 cubed is 0.125.
        Assert.Equal(0.125f, Ease.InCubic.At(0.5f));
        // The curve overshoots its end by a tenth.
        Assert.Equal(1.1f, Enumerable.Range(0, 100).Max(i => Ease.OutBack.At(i / 100f)), 2);
        // The first touch of the end, before it bounces back.
        Assert.Equal(1, Ease.OutBounce.At(1 / 2.75f), 3);
        Assert.True(Ease.Elastic(2, 0.3f).At(0.1f) > Ease.Elastic(1, 0.3f).At(0.1f) + 0.3f);
    }
}
