/*
 * Registers a template for each character except None, under the asset key that CharacterService
 * loads it by. Building makes the puppet first, then adds the components that move it, sort it,
 * let it be heard and let it be tapped.
 */
namespace Pelorin.Overworld;

/// <summary>Makes a body into somebody who lives in the clinic.</summary>
internal static class CharacterTemplate
{
    public static string KeyOf(CharacterId id) => $"Assets/Art/3DCharacters/Assets/{id}.prefab";

    public static void AddTo(TemplateCatalogue templates)
    {
        foreach (var id in Enum.GetValues<CharacterId>().Except([CharacterId.None]))
        {
            // Only the recipe is stored here; the node is made when the template is built.
            templates.Add(KeyOf(id), () => Build(id));
        }
    }

    private static Node Build(CharacterId id)
    {
        var node = new Node($"{id}");
        // The body must have its states by now, since walking speed and the number of idles are
        // read from it below.
        var body = Cast.Build(id, node);
        node.Add<DepthSorting>();
        node.Add(new CharacterMovement
        {
            CharacterId = id,
            Body = body,
            MovementSpeed = body.WalkingSpeed,
            IdleCount = body.Animations.StateNames.Count(static state => state.StartsWith("Idle")),
        });
        node.Add(new CharacterBones(id, body));
        node.Add(new CharacterParticles(body));
        node.Add(new CharacterSound(body));
        node.Add(new CharacterClickHandler(id));
        node.Add(new CharacterRaycasterTarget(body));
        return node;
    }
}
