/*
 * Pins down the order in which components are called while scenes load and nodes are spawned,
 * hidden, destroyed, paused or ended. The tests put a Witness on their nodes, advance the runtime
 * by fixed frames and compare the journal's text with the expected sequence. Taking that text also
 * empties the journal, so some calls only throw away what the preparation wrote.
 */
using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Tests.Core;

public sealed class LifecycleTests
{
    private const double Frame = 1 / 60.0;

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each begins with a fresh runtime
    /// and an empty journal.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly Journal journal = new();

    [Fact]
    public void ASceneStandsCompleteBeforeItsFirstCallback()
    {
        runtime.Scenes.Define(0, "Old", scene => scene.Add(NodeWith("old")));
        runtime.Scenes.Define(1, "New", scene =>
        {
            var parent = new Node("parent");
            parent.Add(new Witness(journal, "parent")
            {
                OnCreated = () =>
                {
                    // These lookups run in a Created callback of the scene and already find a
                    // child and a component of a later root, so the whole tree must stand before
                    // anyone is called.
                    Assert.NotNull(runtime.FindNode("child"));
                    Assert.NotNull(runtime.Find<EarlyWitness>());
                    new Node("made").Spawn().Add(new Witness(journal, "made"));
                },
            });
            new Node("child", parent).Add(new Witness(journal, "child"));
            scene.Add(parent);
            // The early witness sits in the last root, yet its order of -5 puts it ahead of the
            // parent in the expected text.
            var last = new Node("last");
            last.Add(new EarlyWitness(journal, "early"));
            scene.Add(last);
        });
        runtime.Scenes.Loaded += scene => journal.Add($"loaded:{scene.Name}");

        Load("Old");
        journal.Take();
        var load = runtime.Scenes.Load("New");
        // While activation is held back, progress stays at 0.9 and the old scene is not destroyed,
        // however many frames pass.
        load.ActivationAllowed = false;
        for (var i = 0; i < 10; i++)
        {
            runtime.Step(Frame);
        }

        Assert.Equal(0.9f, load.Progress, 3);
        Assert.DoesNotContain("destroyed", journal.Take());

        load.ActivationAllowed = true;
        runtime.Step(Frame);
        // The node "made" is spawned inside parent.created, so its own created and activated are
        // nested there, ahead of child.created. It is also started first, but in the updates the
        // order of -5 puts "early" before it.
        Assert.Equal(
            "old.deactivated old.destroyed " +
            "early.created parent.created made.created made.activated child.created " +
            "early.activated parent.activated child.activated loaded:New " +
            "made.started early.started parent.started child.started " +
            "early.update made.update parent.update child.update " +
            "early.late made.late parent.late child.late",
            journal.Take());
        Assert.True(load.IsFinished);
        Assert.Equal("New", runtime.FindNode("made")!.Scene!.Name);
    }

    [Fact]
    public void WhatIsDestroyedIsGoneAtOnceAndHearsOfItAtTheEndOfTheFrame()
    {
        var list = new Node("list").Spawn();
        var old = NodeWith("old", list);
        runtime.Step(Frame);
        journal.Take();
        list.Add(new Witness(journal, "list")
        {
            OnUpdate = () =>
            {
                if (old.IsAlive)
                {
                    // The old child vanishes from the children and from lookups at once, while its
                    // deactivated and destroyed come only after the late updates. The new child,
                    // made during an update, is still started in this frame and gets a late
                    // update, but no update.
                    list.DestroyChildren();
                    NodeWith("new", list);
                    Assert.Single(list.Children);
                    Assert.Null(runtime.FindNode("old"));
                }
            },
        });

        runtime.Step(Frame);
        Assert.Equal(
            "list.activated list.started old.update list.update new.created new.activated new.started list.late new.late " +
            "old.deactivated old.destroyed",
            journal.Take().Replace("list.created ", ""));
    }

    [Fact]
    public void WhoComesBeforeTheOthersInTheMiddleOfAFrameMakesNobodyUpdateTwice()
    {
        var node = NodeWith("old").Spawn();
        EarlyWitness? early = null;
        // The ??= adds the early witness in the first update only. Its order places it before
        // components that have already run in this frame, which must not make the loop call one of
        // them again. It gets no update itself in this frame, but leads the late updates.
        node.Add(new Witness(journal, "host") { OnUpdate = () => early ??= node.Add(new EarlyWitness(journal, "early")) });
        runtime.Step(Frame);
        Assert.EndsWith(
            "started old.update host.update early.created early.activated early.started early.late old.late host.late", journal.Take());
    }

    [Fact]
    public void AnObjectMayHideOrDestroyItselfInAnyCallback()
    {
        var shy = new Node("shy");
        // Hiding the node in the first Created keeps the second component from being created, and
        // a whole frame adds nothing. Showing the node later creates only the second, then
        // activates both.
        shy.Add(new Witness(journal, "first") { OnCreated = () => shy.Active = false });
        shy.Add(new Witness(journal, "second"));
        shy.Spawn();
        runtime.Step(Frame);
        Assert.Equal("first.created", journal.Take());

        shy.Active = true;
        Assert.Equal("second.created first.activated second.activated", journal.Take());

        var brief = new Node("brief");
        // Both components are created before either is activated, so the second is created but
        // never activated once the first destroys the node. No frame is stepped here, so the text
        // ends before any destroyed line.
        brief.Add(new Witness(journal, "brief") { OnActivated = brief.Destroy });
        brief.Add(new Witness(journal, "never"));
        brief.Spawn();
        Assert.Equal("brief.created never.created brief.activated", journal.Take());
    }

    [Fact]
    public void AnExceptionStopsOnlyItsOwnCallback()
    {
        // The exception is thrown in both frames. The text of the second frame shows that the
        // witness is still updated after its failure, still gets its late update and does not hold
        // up the other one.
        NodeWith("bad", null, () => throw new InvalidOperationException("expected by this test")).Spawn();
        NodeWith("good").Spawn();
        runtime.Step(Frame);
        runtime.Step(Frame);
        Assert.EndsWith("bad.update good.update bad.late good.late", journal.Take());
    }

    [Fact]
    public void KeptRootsOutliveTheSceneAndEverybodyHearsOfTheEnd()
    {
        runtime.Scenes.Define(0, "One", scene =>
        {
            var kept = new Node("kept");
            kept.Add(new Witness(journal, "kept") { OnCreated = kept.KeepAcrossScenes });
            scene.Add(kept);
            scene.Add(NodeWith("scenery"));
        });
        runtime.Scenes.Define(1, "Two", _ => { });
        Load("One");
        Load("Two");
        Assert.Equal("Kept", runtime.FindNode("kept")!.Scene!.Name);
        Assert.Null(runtime.FindNode("scenery"));
        journal.Take();

        // The two paused frames add no update or late lines, and the frame after Quit brings only
        // the quitting line.
        runtime.SetPaused(true);
        runtime.Step(Frame);
        runtime.Step(Frame);
        runtime.Quit();
        runtime.Step(Frame);
        Assert.Equal("kept.paused kept.quitting", journal.Take());
        Assert.True(runtime.HasEnded);
    }

    /// <summary>Nobody loops over all that is drawn between two frames, or in a game without a window ever.</summary>
    [Fact]
    public void WhatComesAndGoesTakesNoMoreRoomEachTime()
    {
        var node = new Node("blinking").Spawn();
        node.Add(new SpriteView());
        runtime.Step(Frame);
        // A first round lets one-time allocations happen before the measurement. The second makes
        // 40,000 switches within 10,000 bytes, a quarter of a byte each, so even a small object
        // left behind by each switch would fail. An even number of switches leaves the node as it
        // was.
        Blink(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Blink(20_000);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);

        void Blink(int times)
        {
            for (var i = 0; i < 2 * times; i++)
            {
                node.Active = !node.Active;
            }
        }
    }

    private Node NodeWith(string name, Node? parent = null, Action? onUpdate = null)
    {
        var node = new Node(name, parent);
        node.Add(new Witness(journal, name) { OnUpdate = onUpdate });
        return node;
    }

    private void Load(string scene)
    {
        var load = runtime.Scenes.Load(scene);
        // Ten frames are the limit, so a load that never finishes fails the check below instead of
        // hanging the test.
        for (var i = 0; i < 10 && !load.IsFinished; i++)
        {
            runtime.Step(Frame);
        }

        Assert.True(load.IsFinished);
    }
}
