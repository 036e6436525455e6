/*
 * Checks when particles appear, how many there are, where they stay and when a system counts as
 * ended. The tests pass their system to `Add`, which counts `Stopped` events in `stops` and spawns
 * the shared `effect` node, and then step the headless host. Long lifetimes keep particles from
 * dying in the tests that count them.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Particles;
using Vostrel.Engine.Tests.Drawing;

namespace Vostrel.Engine.Tests.Particles;

public sealed class ParticleSystemTests
{
    private readonly HeadlessHost host = new();
    private readonly Node effect = new("effect");
    private int stops;

    [Theory]
    [InlineData(0.01)]
    [InlineData(0.1)]
    public void AsManyComeInLongFramesAsInShortOnes(double frameSeconds)
    {
        var system = Add(new()
        {
            Duration = 0.5f,
            Lifetime = 100,
            Burst = new(0, 5),
            SecondBurst = new(0.45f, 3),
            RatePerSecond = 40,
        });
        // Both cases cover one second. The bursts give 5 + 3 and the rate 40 * 0.5 = 20, together
        // 28, with one to spare for rounding. The burst at 0.45 falls in the middle of a long
        // frame and must not be lost.
        host.Step((int)Math.Round(1 / frameSeconds), frameSeconds);
        Assert.InRange(system.ParticleCount, 27, 28);

        system.Clear();
        system.Loops = true;
        // Without emitting, bursts have to stay away too, also when the loop starts again.
        system.Emits = false;
        system.Play();
        host.Step(20, frameSeconds);
        Assert.Equal(0, system.ParticleCount);
    }

    [Fact]
    public void AHalfParticleComesEverySecondTime()
    {
        var system = Add(new() { Duration = 0.01f, Lifetime = 1000, Burst = new(0, 1.5f), PlaysWhenActivated = false });
        for (var i = 0; i < 400; i++)
        {
            system.Play();
            host.Step();
        }

        // 400 bursts of 1.5 should make 600, and the range allows a tenth either way.
        Assert.InRange(system.ParticleCount, 540, 660);
    }

    [Theory]
    [InlineData(0, 20)]
    [InlineData(1, 40)]
    public void ARicherPictureHasLargerCrowdsButNoSecondFlash(int quality, int expected)
    {
        host.Runtime.Platform.Quality.Level = quality;
        var system = Add(new() { Lifetime = 100, Burst = new(0, 10), SecondBurst = new(0, 1) });
        host.Step(2);
        system.Emit(10, Vector2.Zero, Color.White);
        // The crowds of 10, from the burst and from `Emit`, double at the higher quality, while
        // the burst of one stays one: 20 + 20 + 1.
        Assert.Equal(expected + 1, system.ParticleCount);
    }

    [Fact]
    public void TheEndIsToldOnceWhenAllBelowHaveEndedToo()
    {
        var system = Add(new() { Duration = 0.1f, PlaysWhenActivated = false });
        var child = new Node("child", effect).Add(new ParticleSystem { Duration = 0.3f, Lifetime = 0.5f, RatePerSecond = 100 });
        // The child would otherwise play on its own, and `stops` could not be tied to the play
        // below.
        child.Stop();
        host.Step(60);
        Assert.Equal(0, stops);

        system.Play();
        // The child emits until 0.3 and its last particles live 0.5 longer, so all is over near
        // 0.8: still playing at 0.7, ended at 1.0.
        host.StepSeconds(0.7);
        Assert.True(system.IsPlaying);
        host.StepSeconds(0.3);
        Assert.False(system.IsPlaying);
        Assert.Equal(1, stops);

        system.Play();
        host.Step(2);
        system.StopAndClear();
        host.Step(3);
        Assert.Equal(2, stops);
    }

    [Fact]
    public void OneThatIsPlayedWhileHiddenBeginsWhenShownAndOneThatIsHiddenHasEnded()
    {
        effect.Active = false;
        var system = Add(new() { Burst = new(0, 3), PlaysWhenActivated = false });
        // Playing while hidden is remembered but doesn't count as playing until the node is shown.
        system.Play();
        host.Step();
        Assert.False(system.IsPlaying);

        effect.Active = true;
        host.Step();
        Assert.Equal(3, system.ParticleCount);

        effect.Active = false;
        Assert.False(system.IsPlaying);
        effect.Active = true;
        host.Step(5);
        // Neither number can be below zero, so a sum of 0 proves both: no particles came back, and
        // hiding was not told as an end.
        Assert.Equal(0, system.ParticleCount + stops);
    }

    [Fact]
    public void ATrailIsSpreadAlongTheWayAndStaysThereAlsoUnderAnotherParent()
    {
        var system = Add(new() { StaysBehind = true, RatePerUnit = 5, Speed = 0, Lifetime = 100, Size = 0.1f, Loops = true });
        host.Step();
        // Four units at 5 particles a unit make 20. They must be spread over the way, although it
        // was covered in one jump.
        effect.LocalPosition = new(4, 0);
        host.Step();
        Assert.InRange(system.ParticleCount, 19, 20);
        Assert.InRange(system.Bounds.Width, 3.8f, 4.2f);

        var flyer = new Node("flyer") { LocalPosition = new(50, 50) }.Spawn();
        // Emission ends before the node changes its parent, so that jump leaves no trail of its
        // own and the old one can be measured.
        system.Emits = false;
        effect.Parent = flyer;
        host.Step(3);
        Assert.InRange(system.ParticleCount, 19, 20);
        Assert.InRange(system.Bounds.Center.X, 1.8f, 2.2f);
    }

    [Fact]
    public void RunningMakesNoGarbage()
    {
        using var picture = new RasterTarget(108, 192);
        host.Runtime.Renderer.Target = picture;
        new Node("camera").Spawn().Add<Camera>();
        Add(new()
        {
            Sprites = [Pictures.Plain(10, 10)],
            Loops = true,
            RatePerSecond = 500,
            Lifetime = new(0.2f, 1),
            ColorOverLife = ParticleColor.Between(new Gradient(Color.White, Color.Clear), new Gradient(Color.Black, Color.White)),
        });
        // Two seconds are longer than the longest lifetime of 1, so the number of live particles
        // has levelled off before allocations are measured.
        host.StepSeconds(2);
        Assert.Equal(0, Garbage.Of(() => host.Step(30)));
    }

    private ParticleSystem Add(ParticleSystem system)
    {
        // The handler is attached before the system joins the node, so an early end would be
        // counted too.
        system.Stopped += () => stops++;
        effect.Add(system);
        effect.Spawn();
        return system;
    }
}
