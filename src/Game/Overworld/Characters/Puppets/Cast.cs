using Pelorin.Overworld.Dialogues.UInterface;
using Vostrel.Engine.Drawing;

namespace Pelorin.Overworld;

/// <summary>Who is who in the clinic.</summary>
public static class Cast
{
    private static readonly Dictionary<CharacterId, Role> Roles = new()
    {
        [CharacterId.RivodaCasual] = Person(Manner.Adult, "vet-casual", "vet"),
        [CharacterId.RivodaCoat] = Person(Manner.Adult, "vet"),
        [CharacterId.Notary] = Person(Manner.Adult, "notary"),
        [CharacterId.Max] = Person(Manner.Adult, "max"),
        [CharacterId.Marille] = Person(Manner.Child, "marille") with { PortraitScale = 1.35f },
        [CharacterId.Luise] = Person(Manner.Adult, "luise"),
        [CharacterId.Arnold] = Person(Manner.Adult, "arnold"),
        [CharacterId.Richard] = Person(Manner.Adult, "richard"),
        [CharacterId.Doerte] = Person(Manner.Old, "doerte"),
        [CharacterId.Dog] = FourLegged(Manner.Dog, "dog") with { PortraitScale = 1.45f },
        [CharacterId.Bunny] = FourLegged(Manner.Bunny, "bunny") with { PortraitScale = 1.5f },
        [CharacterId.Dormouse] = FourLegged(Manner.Dormouse, "dormouse") with { PortraitScale = 1.5f },
        [CharacterId.ParrotFirstPayment] =
            new((figure, hasLegs) => new Bird(figure, hasLegs), Manner.Parrot, "parrot") { PortraitScale = 1.7f },
        [CharacterId.CatMarille] = FourLegged(Manner.Cat, "cat") with { PortraitScale = 1.5f },
        [CharacterId.KittenWhiteFuyu] = FourLegged(Manner.Kitten, "kitten-white") with { PortraitScale = 1.3f },
        [CharacterId.KittenBlackAki] = FourLegged(Manner.Kitten, "kitten-black") with { PortraitScale = 1.3f },
        [CharacterId.KittenMixHaru] = FourLegged(Manner.Kitten, "kitten-mix") with { PortraitScale = 1.3f },
    };

    /// <summary>Puts a character onto a node, which is the point on the floor where it stands.</summary>
    public static Puppet Build(CharacterId id, Node place)
    {
        var role = Roles[id];
        var body = MakeBody(role, "characters", place, hasLegs: true);
        var puppet = place.Add(new Puppet(body, role.Manner));
        body.AddStates(puppet, role.Manner);
        place.Add(puppet.Animations);
        return puppet;
    }

    /// <summary>
    /// Somebody from the waist up, for dialogues. The node is the middle of the edge that hides the rest; a unit of its
    /// space is 100 of the drawing. The states are the names of <see cref="NPCAnimationTrigger"/>.
    /// </summary>
    public static Puppet BuildPortrait(CharacterId id, Node place)
    {
        var role = Roles[id];
        var body = MakeBody(role, "portraits", place, hasLegs: false);
        var puppet = place.Add(new Puppet(body, role.Manner with { Scale = role.PortraitScale }));
        body.Figure.LocalPosition = -body.Waist * role.PortraitScale;
        body.AddExpressions(puppet);
        puppet.Animations.KeepsState = true;
        place.Add(puppet.Animations);
        return puppet;
    }

    private static Body MakeBody(Role role, string folder, Node place, bool hasLegs)
    {
        place.GetOrAdd<SortingGroup>();
        var art = new PuppetArt(Runtime.Current.Platform.Assets, [.. role.Folders.Select(inner => $"{folder}/{inner}")]);
        var body = role.MakeBody(new PuppetPart(art, place), hasLegs);
        body.Face.Expression = role.UsualFace;
        return body;
    }

    private static Role Person(Manner manner, params string[] folders) =>
        new((figure, hasLegs) => new Person(figure, hasLegs), manner, folders);

    private static Role FourLegged(Manner manner, params string[] folders) =>
        new((figure, hasLegs) => new FourLegged(figure, hasLegs), manner, folders);
}
