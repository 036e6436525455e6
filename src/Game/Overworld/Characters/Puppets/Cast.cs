namespace Pelorin.Overworld;

/// <summary>Who is who in the clinic.</summary>
public static class Cast
{
    private static readonly Dictionary<CharacterId, Role> Roles = new()
    {
        [CharacterId.RivodaCasual] = Person(Manner.Adult, Habit.Stretch, "vet-casual", "vet"),
        [CharacterId.RivodaCoat] = Person(Manner.Adult, Habit.Stretch, "vet"),
        [CharacterId.Notary] = Person(Manner.Adult, Habit.LookAtWatch, "notary"),
        [CharacterId.Max] = Person(Manner.Adult, Habit.Dance, "max"),
        [CharacterId.Marille] = Person(Manner.Child, Habit.Skip, "marille") with { PortraitScale = 1.35f },
        [CharacterId.Luise] = Person(Manner.Adult, Habit.Stretch, "luise"),
        [CharacterId.Arnold] = Person(Manner.Adult, Habit.StrokeBeard, "arnold"),
        [CharacterId.Richard] = Person(Manner.Adult, Habit.SmoothHair, "richard"),
        [CharacterId.Doerte] = Person(Manner.Old, Habit.Knit, "doerte"),
        [CharacterId.Dog] = FourLegged(Manner.Dog, SoundEnum.DogBark, "dog") with { PortraitScale = 1.45f },
        [CharacterId.Bunny] = FourLegged(Manner.Bunny, null, "bunny") with { PortraitScale = 1.5f },
        [CharacterId.Dormouse] = FourLegged(Manner.Dormouse, SoundEnum.DormouseSqueak, "dormouse") with { PortraitScale = 1.5f },
        [CharacterId.ParrotFirstPayment] =
            new((figure, hasLegs) => new Bird(figure, hasLegs), Manner.Parrot, "parrot") { PortraitScale = 1.7f },
        [CharacterId.CatMarille] = FourLegged(Manner.Cat, SoundEnum.CatMiauNeutral, "cat") with { PortraitScale = 1.5f },
        [CharacterId.KittenWhiteFuyu] = FourLegged(Manner.Kitten, SoundEnum.CatMiauBaby, "kitten-white") with { PortraitScale = 1.3f },
        [CharacterId.KittenBlackAki] = FourLegged(Manner.Kitten, SoundEnum.CatMiauBaby, "kitten-black") with { PortraitScale = 1.3f },
        [CharacterId.KittenMixHaru] = FourLegged(Manner.Kitten, SoundEnum.CatMiauBaby, "kitten-mix") with { PortraitScale = 1.3f },
    };

    /// <summary>Puts a character onto a node, which is the point on the floor where it stands.</summary>
    public static Puppet Build(CharacterId id, Node place)
    {
        var role = Roles[id];
        var body = MakeBody(role, place, isPortrait: false);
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
        var body = MakeBody(role, place, isPortrait: true);
        var puppet = place.Add(new Puppet(body, role.Manner with { Scale = role.PortraitScale }));
        body.Figure.LocalPosition = -body.Waist * role.PortraitScale;
        body.AddExpressions(puppet);
        puppet.Animations.KeepsState = true;
        place.Add(puppet.Animations);
        return puppet;
    }

    /// <summary>
    /// Reads somebody's pictures in the background. Whoever builds him or his portrait inside of <paramref name="done"/>
    /// need not wait for them.
    /// </summary>
    public static void ReadPictures(CharacterId id, bool forPortrait, Action done) =>
        PuppetArt.Read(Runtime.Current.Platform.Assets, FoldersOf(Roles[id], forPortrait), done);

    private static Body MakeBody(Role role, Node place, bool isPortrait)
    {
        place.GetOrAdd<SortingGroup>();
        var art = new PuppetArt(Runtime.Current.Platform.Assets, FoldersOf(role, isPortrait));
        var body = role.MakeBody(new PuppetPart(art, place), !isPortrait);
        body.Face.Expression = role.UsualFace;
        return body;
    }

    private static string[] FoldersOf(Role role, bool isPortrait) =>
        [.. role.Folders.Select(folder => (isPortrait ? "portraits/" : "characters/") + folder)];

    private static Role Person(Manner manner, Habit habit, params string[] folders) =>
        new((figure, hasLegs) => new Person(figure, hasLegs, habit), manner, folders);

    private static Role FourLegged(Manner manner, SoundEnum? voice, string folder) =>
        new((figure, hasLegs) => new FourLegged(figure, hasLegs, voice), manner, folder);
}
