/*
 * Checks how the reported frame rate falls while nobody touches or watches anything and how it
 * returns to 60. Both tests drive a HeadlessHost through simulated time and read Runtime.FrameRate
 * after each stretch, so the seconds add up and the order of the steps matters.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Tests.Drawing;

namespace Vostrel.Engine.Tests.Core;

public sealed class AudienceTests
{
    private readonly HeadlessHost host = new();

    [Fact]
    public void PicturesGetFewerWhileNobodyPlaysAndComeAtOnceForWhoeverReturns()
    {
        host.StepSeconds(2);
        Assert.Equal(60, host.Runtime.FrameRate);
        host.StepSeconds(3);
        Assert.Equal(Audience.RestingRate, host.Runtime.FrameRate);
        // The quiet time adds up: the rate is 60 after 2 seconds, resting after 5 and absent after
        // 205.
        host.StepSeconds(200);
        Assert.Equal(Audience.AbsentRate, host.Runtime.FrameRate);

        host.Move(new(50, 50));
        Assert.Equal(60, host.Runtime.FrameRate);
        host.Runtime.Audience.IsElsewhere = true;
        Assert.Equal(Audience.AbsentRate, host.Runtime.FrameRate);
        // A target that is set outright wins although the audience still counts as elsewhere.
        host.Runtime.TargetFrameRate = 1000;
        Assert.Equal(1000, host.Runtime.FrameRate);
    }

    [Fact]
    public void WhatIsWatchedMovesSmoothlyWithoutATouch()
    {
        var story = new Node("story").Spawn().Add(new Story { IsPerforming = true });
        host.StepSeconds(10);
        Assert.Equal(60, host.Runtime.FrameRate);
        story.IsPerforming = false;
        host.StepSeconds(5);
        Assert.Equal(Audience.RestingRate, host.Runtime.FrameRate);

        using var picture = new RasterTarget(108, 192);
        host.Runtime.Renderer.Target = picture;
        var camera = new Node("camera").Spawn().Add<Camera>();
        new Node("wall").Spawn().Add(new SpriteView { Sprite = Pictures.Plain(3000, 3000) });
        // The new camera and wall change the picture too, so the rate must rest again before the
        // camera's small move is judged alone.
        host.StepSeconds(5);
        Assert.Equal(Audience.RestingRate, host.Runtime.FrameRate);
        camera.Node.Position += new Vector2(0.1f, 0);
        host.Step(2);
        Assert.Equal(60, host.Runtime.FrameRate);
    }

    private sealed class Story : Component, IPerforming
    {
        public bool IsPerforming { get; set; }
    }
}
