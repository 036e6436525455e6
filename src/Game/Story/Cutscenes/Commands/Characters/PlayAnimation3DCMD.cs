/*
 * Starts an animation on a character and waits on its animator until the animation has come far
 * enough.
 */
using System.Collections;

namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>A gesture of somebody in the clinic.</summary>
public sealed class PlayAnimation3DCMD : BaseCmd<PlayAnimation3dCmdData>
{
    private const float AlmostWhole = 0.95f;

    protected override IEnumerator Play()
    {
        var characters = ServiceManager.GetService<CharacterService>();
        if (!characters.PlayAnimation(Character, Data.Animation))
        {
            Report($"{Character} is not there.");
            yield break;
        }

        // The character can be taken as present, since PlayAnimation has just returned true for
        // it.
        yield return characters.GetCharacterFromId(Character)!.PlayerAnimator.Until(Data.Animation, AlmostWhole);
    }
}
