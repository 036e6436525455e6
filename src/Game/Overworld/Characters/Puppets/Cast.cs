using Vostrel.Engine.Drawing;

namespace Pelorin.Overworld;

/// <summary>Who is who in the clinic.</summary>
public static class Cast
{
    private const string ArtFolder = "characters/";

    private static readonly Dictionary<CharacterId, Role> Roles = new()
    {
        [CharacterId.RivodaCoat] = Person(Manner.Adult, "vet"),
        [CharacterId.Dog] = FourLegged(Manner.Dog, "dog"),
    };

    /// <summary>Puts a character onto a node, which is the point on the floor where it stands.</summary>
    public static Puppet Build(CharacterId id, Node place)
    {
        var role = Roles[id];
        place.GetOrAdd<SortingGroup>();
        var art = new PuppetArt(Runtime.Current.Platform.Assets, [.. role.Folders.Select(folder => ArtFolder + folder)]);
        var body = role.MakeBody(new PuppetPart(art, place));
        body.Face.Expression = role.UsualFace;
        var puppet = place.Add(new Puppet(body, role.Manner));
        body.AddStates(puppet, role.Manner);
        place.Add(puppet.Animations);
        return puppet;
    }

    private static Role Person(Manner manner, params string[] folders) => new(figure => new Person(figure), manner, folders);

    private static Role FourLegged(Manner manner, params string[] folders) => new(figure => new FourLegged(figure), manner, folders);
}
