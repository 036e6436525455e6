/*
 * Builds the characters and watches their parts while they move: states and expressions, the width
 * of portraits, feet that must not slide, faces and carried things that change with the heading. A
 * test gives a puppet a state or a heading, steps the host, and measures nodes and pictures.
 * Limits are in units of the world and leave some room, so gaits can be tuned without touching the
 * tests. Log entries are gathered from the constructor on, and the first test demands that there
 * are none.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

public sealed class PuppetTests
{
    private readonly HeadlessHost host = new(Platform.ForTests());
    private readonly List<string> faults = [];

    public PuppetTests() => Log.Written += Collect;

    /// <summary>
    /// Leaves out the first value of the enum. A character added later is tested without further
    /// ado.
    /// </summary>
    public static TheoryData<CharacterId> Everybody => [.. Enum.GetValues<CharacterId>().Skip(1)];

    [Theory]
    [MemberData(nameof(Everybody))]
    public void EverybodyCanDoEverythingAndThenStandsThereAsBefore(CharacterId id)
    {
        var puppet = Cast.Build(id, new Node().Spawn());
        host.StepSeconds(0.5);
        foreach (var state in puppet.Animations.StateNames.ToArray())
        {
            puppet.Animations.SetTrigger(state);
            // A single frame has to be enough for the trigger to take hold.
            host.Step();
            Assert.Equal(state, puppet.Animations.CurrentState);
            host.StepSeconds(1.5);
            // Looks at the upper edge of each picture, which must neither sink well below the
            // floor nor fly off above the head.
            Assert.All(Pictures(puppet), picture => Assert.InRange(picture.Bounds.Max.Y, -0.6f, 9));
            puppet.Animations.SetTrigger(CharacterStates.Idle);
            host.StepSeconds(0.5);
            Assert.Equal(CharacterStates.Idle, puppet.Animations.CurrentState);
        }

        Assert.All(Enum.GetValues<CharacterBoneType>(), bone => Assert.NotNull(puppet.FindBone(bone)));
        Puppet? portrait = null;
        Cast.ReadPictures(id, forPortrait: true, () => portrait = Cast.BuildPortrait(id, new Node().Spawn()));
        // The portrait is built in the callback once its pictures are read. This step has to bring
        // that about, otherwise portrait is still null below.
        host.Runtime.Platform.Assets.WaitsForLoads = true;
        host.Step();
        var ended = 0;
        portrait!.Finished += () => ended++;
        foreach (var expression in Enum.GetNames<NPCAnimationTrigger>())
        {
            portrait.Animations.SetTrigger(expression);
            host.StepSeconds(1.5);
        }

        // Each expression has to end once within its 1.5 seconds. One that never ends, or ends
        // twice, spoils the sum.
        Assert.Equal(Enum.GetValues<NPCAnimationTrigger>().Length, ended);
        Assert.Empty(faults);
    }

    /// <summary>It hides where portraits end. In a wide window there is nothing else to hide them.</summary>
    [Theory]
    [MemberData(nameof(Everybody))]
    public void NobodyIsWiderThanTheSpeechBox(CharacterId id)
    {
        const float edgeOfTheBox = -1.46f;
        var portrait = Cast.BuildPortrait(id, new Node().Spawn());
        // 60 points in a row from the edge of the box outwards, 0.05 apart, so x runs from -1.46
        // to -4.41.
        var beside = Enumerable.Range(0, 60).Select(i => new Vector2(edgeOfTheBox - i * 0.05f, 0.02f)).ToArray();
        foreach (var expression in Enum.GetNames<NPCAnimationTrigger>())
        {
            portrait.Animations.SetTrigger(expression);
            for (var i = 0; i < 10; i++)
            {
                host.StepSeconds(0.15);
                // Asks for the colour and not for the bounds, since the clear margin of a picture
                // may reach past the edge.
                Assert.DoesNotContain(Pictures(portrait), picture => picture.IsActive && beside.Any(point => picture.ColorAt(point).A > 0));
            }
        }
    }

    [Theory]
    [InlineData(CharacterId.RivodaCoat, 180, 1.2f, 0.9f)]
    [InlineData(CharacterId.RivodaCoat, 90, 2.4f, 0.9f)]
    [InlineData(CharacterId.Doerte, 270, 1, 0.9f)]
    [InlineData(CharacterId.Marille, 0, 1.5f, 0.9f)]
    [InlineData(CharacterId.Dog, 225, 1, 0.9f)]
    [InlineData(CharacterId.Bunny, 135, 1.2f, 0.5f)]
    public void FeetOnTheFloorDoNotSlide(CharacterId id, float heading, float speed, float shareOfTime)
    {
        var puppet = Cast.Build(id, new Node().Spawn());
        puppet.Heading = heading;
        puppet.Animations.Play(CharacterStates.Walk);
        var feet = Nodes(puppet.Node).Where(node => node.Name is "shoe" or "hind-paw" or "front-paw").ToArray();
        // The way of one frame at 60 frames a second. The puppet is pushed along by hand, so its
        // gait has to fit the given speed.
        var way = Heading.ToScreen(heading) * speed / 60;
        var (frames, stood) = (0, 0);
        for (var i = 0; i < 240; i++)
        {
            // Copied before the push. Read lazily, the old places would be the same as the new
            // ones.
            var before = feet.Select(Toes).ToArray();
            puppet.Node.Position += way;
            host.Step();
            // The first second is left out, while the puppet gets into its stride; 180 frames
            // remain.
            if (i >= 60)
            {
                frames++;
                // A frame counts if at least one foot moves less than 15 percent of the body's
                // way. With a way of 0.02 that is 0.003.
                stood += feet.Zip(before).Any(foot => Vector2.Distance(Toes(foot.First), foot.Second) < 0.15f * way.Length()) ? 1 : 0;
            }
        }

        // A share of 0.9 means at least 162 of the 180 frames. The bunny, with 0.5, needs only 90.
        Assert.InRange(stood / (float)frames, shareOfTime, 1);

        // A point within the foot, so it turns with it as the foot rolls.
        static Vector2 Toes(Node foot) => foot.ToWorldPoint(new(0.28f, -0.18f));
    }

    [Fact]
    public void LookingStraightToASideDoesNotMakeItFlicker()
    {
        var puppet = Cast.Build(CharacterId.Dog, new Node().Spawn());
        puppet.Heading = 180;
        var face = Nodes(puppet.Node).First(node => node.Name == "mouth-smile").Get<SpriteView>()!;
        // The same 134 and 136 give different answers: the face stays seen when coming from 180
        // and hidden when coming from 90. Small turns about the border therefore change nothing.
        foreach (var (heading, seesFace) in new[] { (134f, true), (136, true), (90, false), (134, false), (136, false), (180, true) })
        {
            puppet.Heading = heading;
            Assert.Equal(seesFace, face.Sprite != null);
        }
    }

    [Theory]
    [InlineData(CharacterId.Max, CharacterBoneType.Chest)]
    [InlineData(CharacterId.Dog, CharacterBoneType.MouthRight)]
    public void WhoeverTurnsHisBackHidesWhatHeCarries(CharacterId id, CharacterBoneType place)
    {
        var puppet = Cast.Build(id, new Node().Spawn());
        var held = puppet.FindBone(place).Get<SortingGroup>()!;
        var body = Nodes(puppet.Node).First(node => node.Name == "body").Get<SpriteView>()!;
        foreach (var (heading, isSeen) in new[] { (180f, true), (0, false), (270, true) })
        {
            puppet.Heading = heading;
            // The higher order is drawn in front. It has to follow the heading at once, as no
            // frame passes in between.
            Assert.Equal(isSeen, held.Order > body.Order);
        }
    }

    [Theory]
    [InlineData(CharacterStates.Walk)]
    [InlineData(CharacterStates.Run)]
    public void BothHandsStayAtWhatTheyCarry(string gait)
    {
        var puppet = Cast.Build(CharacterId.Max, new Node().Spawn());
        var box = new Node("box", puppet.FindBone(CharacterBoneType.Chest));
        var hands = Nodes(puppet.Node).Where(node => node.Name == "hand").ToArray();
        host.Step();
        puppet.Animations.Play(gait);
        // Gives the arms time to pass from standing to the gait; after that both hands are checked
        // in each of 60 frames.
        host.StepSeconds(1);
        for (var i = 0; i < 60; i++)
        {
            host.Step();
            Assert.All(hands, hand => Assert.InRange(Vector2.Distance(hand.Position, box.Position), 0, 0.5f));
        }
    }

    /// <summary>
    /// A view without a sprite shows nothing, as with a face turned away, so it is left out.
    /// </summary>
    private static IEnumerable<SpriteView> Pictures(Puppet puppet) =>
        puppet.Node.GetAllInChildren<SpriteView>().Where(view => view.Sprite != null);

    /// <summary>
    /// Goes down the whole tree and gives children before their parent.
    /// </summary>
    private static IEnumerable<Node> Nodes(Node node) => node.Children.SelectMany(Nodes).Append(node);

    /// <summary>
    /// Whatever the log reports counts as a fault, with no regard to how serious it is.
    /// </summary>
    private void Collect(LogEntry entry) => faults.Add(entry.ToString()!);
}
