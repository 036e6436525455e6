/*
 * Maps the phrases that can follow a name to the commands they stand for. An entry reads its
 * operands from the words and returns the name of the command with its data; ReadWalk and
 * ReadDirection serve the entries that share a form. No entry sets the Character in its data.
 */
namespace Pelorin.CutscenePacker;

/// <summary>What people and animals do: lines that begin with a name.</summary>
internal static class Actors
{
    private const float WalkingSpeed = 1;
    private const float RunningSpeed = 4;
    private const float SlowestSpeed = 0.1f;

    /// <summary>Hundreds of degrees a second.</summary>
    private const float TurningSpeed = 3;

    /// <summary>
    /// Members of an initializer are evaluated as they are written, so their order is the order of
    /// the words: "takes" reads the picture, then "in", then the bone. Swapping two members changes
    /// what a line must look like.
    /// </summary>
    public static readonly Vocabulary Actions = new()
    {
        ["stands at"] = (words, clinic) => (nameof(SetPositionCMD), new SetPositionCmdData { WaypointId = clinic.Waypoint(words) }),
        ["walks to"] = (words, clinic) => (nameof(MoveCharacterCMD), ReadWalk(words, clinic, WalkingSpeed)),
        ["runs to"] = (words, clinic) => (nameof(MoveCharacterCMD), ReadWalk(words, clinic, RunningSpeed)),
        ["looks"] = (words, _) => (nameof(SetDirectionCMD), new SetDirectionCmdData { Direction = ReadDirection(words) }),
        ["turns"] = (words, _) => (nameof(TurnDirectionCMD), new TurnDirectionCmdData { Direction = ReadDirection(words), Speed = TurningSpeed }),
        ["does"] = (words, _) => (nameof(PlayAnimation3DCMD), new PlayAnimation3dCmdData { Animation = words.Take("the name of an animation") }),
        ["appears"] = (_, _) => (nameof(ShowCharacterCMD), new ShowCharacterCmdData()),
        ["vanishes"] = (_, _) => (nameof(HideCharacterCMD), new HideCharacterCmdData()),
        ["takes"] = (words, clinic) => (nameof(AttachAssetCMD), new AttachAssetCmdData { AssetName = clinic.Picture(words, "props"), Bone = words.Expect("in").Choice<CharacterBoneType>() }),
        ["drops"] = (words, clinic) => (nameof(DetachAssetCMD), new DetachAssetCmdData { AssetName = clinic.Picture(words, "props"), Bone = words.Expect("from").Choice<CharacterBoneType>() }),
        ["enters left"] = (_, _) => (nameof(MoveSpeakerCmd), new MoveSpeakerCmdData { Position = SpeakerPosition.Left }),
        ["enters right"] = (_, _) => (nameof(MoveSpeakerCmd), new MoveSpeakerCmdData { Position = SpeakerPosition.Right }),
        ["leaves"] = (_, _) => (nameof(MoveSpeakerCmd), new MoveSpeakerCmdData { Position = SpeakerPosition.Outside }),
        ["feels"] = (words, _) => (nameof(Play2dAnimationCMD), new Play2dAnimationCmdData { AnimationName = $"{words.Choice<NPCAnimationTrigger>()}" }),
    };

    /// <summary>
    /// Each name is 45 degrees less than the one before it, and after 0 the count goes on at 315.
    /// </summary>
    private static readonly Dictionary<string, int> Directions = new()
    {
        ["front"] = 225,
        ["front-right"] = 180,
        ["right"] = 135,
        ["back-right"] = 90,
        ["back"] = 45,
        ["back-left"] = 0,
        ["left"] = 315,
        ["front-left"] = 270,
    };

    /// <summary>
    /// The waypoint has to be read first, because the optional "speed" comes behind it. A written
    /// speed is raised to at least 0.1, so 0 becomes 0.1.
    /// </summary>
    private static MoveCharacterCmdData ReadWalk(Words words, Clinic clinic, float speed) => new()
    {
        WaypointId = clinic.Waypoint(words),
        CharacterSpeed = words.TryAll("speed") ? Math.Max(words.Number("a speed; 1 is a walk, 4 a run"), SlowestSpeed) : speed,
    };

    /// <summary>
    /// The var pattern matches any word and only names it, so that the lookup and the message use
    /// the same one without reading twice.
    /// </summary>
    private static int ReadDirection(Words words) =>
        words.Take("a direction") is var word && Directions.TryGetValue(word, out var degrees)
            ? degrees
            : throw words.Fault($"\"{word}\" is none of the directions: {string.Join(", ", Directions.Keys)}.");
}
