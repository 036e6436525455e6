namespace Pelorin.Overworld;

/// <summary>Who is in the clinic, and where, follows from the last cutscene that the player has seen.</summary>
public sealed partial class CharacterService
{
    private static readonly CharacterId[] OnlyInCutscenes = [CharacterId.None, CharacterId.Arnold, CharacterId.Richard];

    private ILookup<CharacterId, RestrictedCharacterTemplate> placesByCharacter = null!;
    private int currentCutscene;

    /// <summary>Whoever arrives after everybody was sent elsewhere stays hidden.</summary>
    private int arrangement;

    private static int LastCutscene => Account.GetFinishedCutscenes().DefaultIfEmpty(CutsceneAccount.NoCutscene).Max();

    /// <summary>A cutscene that was interrupted sees to it by itself.</summary>
    public void ResetAllCharacters()
    {
        if (Account.GetStartedCutscene() == CutsceneAccount.NoCutscene)
        {
            ResetAllCharacters(0, null);
        }
    }

    /// <summary>Puts everybody to where the story has them.</summary>
    /// <param name="cutsceneOffset">How much further the story will be than the last cutscene that the player has seen.</param>
    /// <param name="callback">Called once all of them are there. Not before the story has begun.</param>
    public void ResetAllCharacters(int cutsceneOffset, Action? callback)
    {
        currentCutscene = cutsceneOffset + LastCutscene;
        if (currentCutscene < 0)
        {
            return;
        }

        var everybody = Enum.GetValues<CharacterId>().Except(OnlyInCutscenes).ToList();
        var missing = everybody.Count;
        arrangement++;
        foreach (var id in everybody)
        {
            ResetCharacter(id, () =>
            {
                if (--missing == 0)
                {
                    callback?.Invoke();
                }
            });
        }
    }

    /// <summary>Puts one character to its place, or hides it where it has none.</summary>
    public void ResetCharacter(CharacterId characterId, Action? callback = null)
    {
        var rows = placesByCharacter[characterId].Where(row => row.FromId <= currentCutscene && currentCutscene <= row.ToId).ToList();
        var character = GetCharacterFromId(characterId);
        if (rows.Count == 0)
        {
            character?.Node.Active = false;
            callback?.Invoke();
        }
        else if (character != null)
        {
            Place(character, rows);
            callback?.Invoke();
        }
        else
        {
            var thisArrangement = arrangement;
            Load(characterId, loaded =>
            {
                if (loaded != null && thisArrangement == arrangement)
                {
                    Place(loaded, rows);
                }

                callback?.Invoke();
            });
        }
    }

    private static void Place(CharacterMovement character, IReadOnlyList<RestrictedCharacterTemplate> rows)
    {
        character.Node.Active = true;
        character.RestrictedWaypointIds = [.. rows.SelectMany(row => row.TargetWaypoints ?? [])];
        character.PreferredIdles = [.. rows.SelectMany(row => row.PreferredIdles ?? [])];
        character.PreferredDirections = [.. rows.Select(row => row.PreferredDirection).Where(direction => direction >= 0)];
        character.Reset();
        if (character.CharacterId == CharacterId.ParrotFirstPayment && !Account.GetIsPaymentUser())
        {
            character.Node.Active = false;
        }
    }

    private void ReadSheet() => placesByCharacter = ServiceManager.GetService<ConfigWrapper>().GetRestrictedCharacterConfig()
        .Where(row => Enum.IsDefined(NameOf(row)))
        .ToLookup(NameOf);

    private static CharacterId NameOf(RestrictedCharacterTemplate row) =>
        Enum.TryParse<CharacterId>(row.Name, out var id) ? id : (CharacterId)(-1);
}
