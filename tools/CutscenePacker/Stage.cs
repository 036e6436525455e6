/*
 * Maps the phrases that a line without an actor can begin with to the commands they become.
 * Vocabulary.Read finds the phrase, removes its words and calls the reader, which takes its
 * arguments from the same Words and looks up names and numbers in Clinic. The reader returns the
 * name of the command with its data; Script adds the waiting flag and the dialogue id afterwards.
 * Words that a reader leaves over are refused by Script through End, so readers need not check for
 * them.
 */
namespace Pelorin.CutscenePacker;

/// <summary>Directions for the stage: camera, light, sound, things, and how the story goes on.</summary>
internal static class Stage
{
    /// <summary>
    /// The times that count when a line does not end with something like "in 0.5".
    /// </summary>
    private const float FadeSeconds = 0.3f;
    private const float MoveSeconds = 1;

    /// <summary>
    /// Longer phrases are tried first, so "picture away" is not read as "picture" with a picture
    /// called "away"; the order of entries here does not matter. The order of properties within an
    /// entry does: initializers run from left to right and each takes the next words, so "camera to
    /// 3 in 2" needs CameraId before MoveTime. A phrase entered twice would silently replace the
    /// first. The name of the command must also be in CommandCatalogue, or Vocabulary.Read refuses
    /// the line.
    /// </summary>
    public static readonly Vocabulary Directions = new()
    {
        ["wait"] = (words, _) => (nameof(WaitCmd), new WaitCmdData { WaitTime = words.Number("a number of seconds") }),
        ["interface away"] = (_, _) => (nameof(SetUICMD), new SetUICmdData { SetUI = false }),
        ["interface back"] = (_, _) => (nameof(SetUICMD), new SetUICmdData { SetUI = true }),
        ["actors only"] = (_, _) => (nameof(SetCharacterCMD), new SetCharacterCmdData { SetCharacters = false }),
        ["everybody home"] = (_, _) => (nameof(SetCharacterCMD), new SetCharacterCmdData { SetCharacters = true }),
        ["to black"] = (words, _) => (nameof(FadeOutCmd), new FadeOutCmdData { FadeOutTime = words.Seconds(FadeSeconds) }),
        ["from black"] = (words, _) => (nameof(FadeInCmd), new FadeInCmdData { FadeInTime = words.Seconds(FadeSeconds) }),
        ["camera at"] = (words, clinic) => (nameof(SetCameraCmd), new SetCameraCmdData { CameraId = clinic.CameraPoint(words) }),
        ["camera to"] = (words, clinic) => (nameof(MoveCameraCmd), new MoveCameraCmdData { CameraId = clinic.CameraPoint(words), MoveTime = words.Seconds(MoveSeconds) }),
        ["camera zoom"] = (words, _) => (nameof(SetCameraZoomCmd), new SetCameraZoomCmdData { ZoomValue = words.Number("half the height of the view"), ZoomSpeed = words.Seconds(MoveSeconds) }),
        ["camera shake"] = (words, _) => (nameof(ShakeCameraCmd), new ShakeCameraCmdData { ShakeStrength = words.Number("a strength"), ShakeTime = words.Seconds(MoveSeconds) }),
        ["tint"] = (words, _) => (nameof(OverlayCmd), new OverlayCmdData { ColorValueParsed = ReadColor(words), FadeTime = words.Seconds(MoveSeconds) }),
        ["picture away"] = (words, _) => (nameof(HideArtworkCMD), new HideArtworkCMDData { FadeTime = words.Seconds(FadeSeconds) }),
        ["picture"] = (words, clinic) => (nameof(ShowArtworkCMD), new ShowArtworkCMDData { AssetName = clinic.Picture(words, "story"), FadeTime = words.Seconds(FadeSeconds) }),
        ["sound"] = (words, _) => (nameof(PlaySoundCmd), new PlaySoundCmdData { SoundClip = words.Choice<SoundEnum>() }),
        ["effect"] = ReadEffect,
        ["show"] = (words, clinic) => (nameof(ShowCMD), new ShowCmdData { AssetId = clinic.Thing(words).Id, Transition = words.ChoiceOrNone<ShowTransition>() ?? default }),
        ["hide"] = (words, clinic) => (nameof(HideCMD), new HideCmdData { AssetId = clinic.Thing(words).Id, Transition = words.ChoiceOrNone<ShowTransition>() ?? default }),
        ["change"] = ReadChange,
        ["animate"] = (words, clinic) => (nameof(AssetAnimationCMD), new AssetAnimationCmdData { AssetId = clinic.Thing(words).Id, AnimationIndex = words.Count("the number of an animation") }),
        ["choose"] = (words, clinic) => (nameof(ShowDecisionCMD), new ShowDecisionCmdData { AssetId = clinic.Thing(words).Id }),
        ["dialogue"] = (words, _) => (nameof(StartDialogueCmd), new StartDialogueCmdData { FadeTime = words.Seconds(FadeSeconds) }),
        ["end dialogue"] = (words, _) => (nameof(EndDialogueCmd), new EndDialogueCmdData { FadeTime = words.Seconds(FadeSeconds) }),
        ["typing speed"] = (words, _) => (nameof(ChangeTextSpeedMultiplier), new ChangeTextSpeedMultiplierData { NewTextSpeedMultiplier = words.Count("a speed; 2 is normal") }),
        ["storyline"] = (words, clinic) => (nameof(AdvanceStorylineCmd), new AdvanceStorylineCmdData { StorylineId = clinic.Storyline(words) }),
        ["go on with"] = (words, _) => (nameof(TriggerCutsceneCMD), new TriggerCutsceneCMDData { CutsceneId = ReadCutscene(words), CutsceneIds = ReadSeen(words) }),
        ["new tasks"] = (_, _) => (nameof(NewTaskCMD), new NewTaskCmdData()),
        ["load chapter"] = (words, _) => (nameof(PreLoadAssetsCmd), new PreLoadAssetsCmdData { ChapterId = words.Count("the number of a chapter") }),
        ["play level"] = (_, _) => (nameof(StartPuzzleCmd), new StartPuzzleCmdData { Scene = "MinigameScene" }),
    };

    private static (string Name, BaseCmdData Data) ReadEffect(Words words, Clinic clinic)
    {
        var name = words.Take("the name of an effect");
        // Checked before the rest of the line is read, so that an unknown effect is reported
        // first, with the list of known ones.
        if (!CutsceneEffects.Names.Contains(name))
        {
            throw words.Fault($"\"{name}\" is none of the effects: {string.Join(", ", CutsceneEffects.Names)}.");
        }

        // "on" is followed by a character and then a bone, "at" by the number of an effect point.
        // TryAll takes nothing if the word differs, so Expect can still look at it.
        return words.TryAll("on")
            ? (nameof(PlayCharacterEffectCmd), new PlayCharacterEffectCmdData { EffectName = name, Character = words.Choice<CharacterId>(), Bone = words.Choice<CharacterBoneType>() })
            : (nameof(PlayEffectCMD), new PlayEffectCmdData { EffectName = name, EffectPointId = clinic.EffectPoint(words.Expect("at")) });
    }

    /// <summary>The shabby look is a state of its own.</summary>
    private static (string Name, BaseCmdData Data) ReadChange(Words words, Clinic clinic)
    {
        var thing = clinic.Thing(words);
        // The thing has to be read first, because the name of a look is searched among its own
        // variations.
        var look = Clinic.Look(words.Expect("to"), thing);
        // Look 0, the first variation, becomes Unrenovated and the others Variant; VariationId
        // carries the number in both cases. A word that names no transition stays unread and is
        // refused by End.
        return (nameof(SetAssetStateCMD), new SetAssetStateCmdData
        {
            AssetId = thing.Id,
            State = look == 0 ? PLAssetState.Unrenovated : PLAssetState.Variant,
            VariationId = look,
            Transition = words.ChoiceOrNone<AssetStateTransition>() ?? default,
        });
    }

    private static string ReadColor(Words words)
    {
        // "none" stands for four zeros. Otherwise four numbers are read in order, and fewer raise
        // a fault from Take.
        var parts = words.TryAll("none") ? new float[4] : [.. Enumerable.Range(0, 4).Select(_ => words.Number("red, green, blue or alpha from 0 to 1"))];
        // The invariant culture keeps the point in fractions: "0.5 0 0 1" becomes [0.5,0,0,1],
        // while a decimal comma would look like a further element.
        return FormattableString.Invariant($"[{parts[0]},{parts[1]},{parts[2]},{parts[3]}]");
    }

    private static int[] ReadSeen(Words words)
    {
        var seen = new List<int>();
        // "after" is needed once, before the first number; from then on numbers are read until the
        // line ends. "go on with 12 after 3, 5" gives 3 and 5, as Words drops the comma. Without
        // "after" the result is empty and further words are left for End to refuse.
        while (words.TryAll("after") || seen.Count > 0 && !words.AtEnd)
        {
            seen.Add(ReadCutscene(words));
        }

        return [.. seen];
    }

    private static int ReadCutscene(Words words) => words.Count("the number of a cutscene");
}
