namespace Pelorin.Overworld;

/// <summary>Brings everybody into the clinic who belongs there at this point of the story, and tells them what to do.</summary>
public sealed partial class CharacterService : Component, IService
{
    /// <summary>Who is told to go that fast runs.</summary>
    public const float WalkSpeedLimit = 4;

    private readonly List<CharacterMovement> characters = [];

    public event Action<CharacterId>? OnMoving;

    public event Action<CharacterId>? OnStanding;

    public event Action<CharacterId>? OnRotationEnded;

    public event Action<CharacterId, string>? OnAnimationFinished;

    /// <summary>Says whether the character is seen now.</summary>
    public event Action<CharacterId, bool>? OnHideOrShowCharacter;

    public event Action<CharacterId>? OnCharactersManuallySet;

    /// <summary>Everybody who plays in a cutscene is there.</summary>
    public event Action? OnCharactersSet;

    /// <summary>All that were needed so far; some may be hidden.</summary>
    public IReadOnlyList<CharacterMovement> Characters => characters;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static CmdListService Cutscenes => ServiceManager.GetService<CmdListService>();

    private static EnvironmentService Rooms => ServiceManager.GetService<EnvironmentService>();

    public void OnAllRegistered()
    {
        Rooms.OnEnvironmentLoaded += ResetAllCharacters;
        Cutscenes.CMDListSetCharacters += SetCharactersForCMD;
        ReadSheet();
    }

    public CharacterMovement? GetCharacterFromId(CharacterId id) => characters.Find(character => character.CharacterId == id);

    /// <summary>False where there is nobody to show or hide.</summary>
    public bool ShowOrHideCharacter(CharacterId id, bool show)
    {
        if (GetCharacterFromId(id) is not { } character)
        {
            return false;
        }

        if (show)
        {
            character.ResetForCutscene();
        }
        else
        {
            character.Node.Active = false;
        }

        OnHideOrShowCharacter?.Invoke(id, show);
        return true;
    }

    public CharacterParticles? GetCharacterParticlesForCharacter(CharacterId characterId) => characters
        .Where(character => character.CharacterId == characterId)
        .Select(character => character.Node.GetInChildren<CharacterParticles>(includeInactive: true))
        .FirstOrDefault(particles => particles != null);

    internal void ReportMoving(CharacterId id) => OnMoving?.Invoke(id);

    internal void ReportStanding(CharacterId id) => OnStanding?.Invoke(id);

    internal void ReportTurned(CharacterId id) => OnRotationEnded?.Invoke(id);

    /// <summary>Calls back with none where there is no such character, and not at all once the player has left the clinic.</summary>
    private void Load(CharacterId id, Action<CharacterMovement?> done) => ServiceManager.GetService<ResourceService>().LoadRessource<NodeTemplate>(
        template =>
        {
            if (IsAlive && ServiceManager.HasService<CharacterService>())
            {
                done(GetCharacterFromId(id) ?? Make(template));
            }
        },
        CharacterTemplate.KeyOf(id));

    private static Node? Build(NodeTemplate? template)
    {
        try
        {
            return template?.Build();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"the body of {template!.Key}");
            return null;
        }
    }

    private CharacterMovement? Make(NodeTemplate? template)
    {
        if (Build(template) is not { } node || node.Get<CharacterMovement>() is not { } character)
        {
            Log.Error("Character Asset could not be loaded");
            return null;
        }

        node.Active = false;
        node.Parent = Node;
        characters.Add(character);
        ServiceManager.GetService<CharacterBonesService>().CharacterObjects.Add(node.Get<CharacterBones>()!);
        return character;
    }
}
