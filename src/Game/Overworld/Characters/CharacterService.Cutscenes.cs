using System.Collections;

namespace Pelorin.Overworld;

/// <summary>
/// What cutscenes ask for. Each call says whether it has begun: where it has not, nothing will be reported, and nobody
/// must wait for it.
/// </summary>
public sealed partial class CharacterService
{
    /// <summary>Brings those who play in the cutscene, and sends all others away.</summary>
    public void PrepareCharactersForCMD()
    {
        arrangement++;
        var cast = Cutscenes.GetCharacterIds();
        foreach (var character in characters)
        {
            if (!cast.Contains(character.CharacterId))
            {
                character.Node.Active = false;
            }
        }

        var missing = 1;
        foreach (var id in cast)
        {
            if (GetCharacterFromId(id) is { } present)
            {
                present.ResetForCutscene();
                continue;
            }

            missing++;
            Load(id, loaded =>
            {
                loaded?.ResetForCutscene();
                ReportArrival();
            });
        }

        ReportArrival();

        void ReportArrival()
        {
            if (--missing == 0)
            {
                OnCharactersSet?.Invoke();
            }
        }
    }

    /// <summary>Brings somebody out of turn.</summary>
    public void ManuallyLoadCharacter(CharacterId characterId)
    {
        if (GetCharacterFromId(characterId) is { } present)
        {
            present.ResetForCutscene();
            return;
        }

        Load(characterId, character =>
        {
            if (character != null)
            {
                character.RestrictedWaypointIds = [.. placesByCharacter[characterId].SelectMany(row => row.TargetWaypoints ?? []).Distinct()];
                character.ResetForCutscene();
                OnCharactersManuallySet?.Invoke(characterId);
            }
        });
    }

    /// <summary>Reported once it was seen almost to its end, or can't be seen any more.</summary>
    public bool PlayAnimation(CharacterId id, string animationName)
    {
        if (GetCharacterFromId(id) is not { Node.ActiveInHierarchy: true } character)
        {
            return false;
        }

        character.PlayerAnimator.SetTrigger(animationName);
        Run(ReportEnd());
        return true;

        IEnumerator ReportEnd()
        {
            yield return character.PlayerAnimator.Until(animationName, 0.95f);
            OnAnimationFinished?.Invoke(id, animationName);
        }
    }

    /// <summary>
    /// Everybody takes the places that they will have after the cutscene (true), or those come who play in it (false). Their
    /// hands are empty.
    /// </summary>
    private void SetCharactersForCMD(bool value)
    {
        characters.ForEach(character => character.Node.Get<CharacterBones>()!.DropEverything());
        if (value)
        {
            // Of several tasks the player may choose the last one first.
            var step = Math.Max(0, (Cutscenes.GetCurrentTask()?.Id ?? 0) - LastCutscene);
            ResetAllCharacters(step, () => OnCharactersSet?.Invoke());
        }
        else
        {
            PrepareCharactersForCMD();
        }
    }
}
