namespace Pelorin.CutscenePacker;

/// <summary>Directions for the stage: camera, light, sound, things, and how the story goes on.</summary>
internal static class Stage
{
    private const float FadeSeconds = 0.3f;
    private const float MoveSeconds = 1;

    public static readonly Vocabulary Directions = new()
    {
        ["wait"] = (words, _) => ("WaitCmd", new WaitCmdData { WaitTime = words.Number("a number of seconds") }),
        ["interface away"] = (_, _) => ("SetUICMD", new SetUICmdData { SetUI = false }),
        ["interface back"] = (_, _) => ("SetUICMD", new SetUICmdData { SetUI = true }),
        ["actors only"] = (_, _) => ("SetCharacterCMD", new SetCharacterCmdData { SetCharacters = false }),
        ["everybody home"] = (_, _) => ("SetCharacterCMD", new SetCharacterCmdData { SetCharacters = true }),
        ["to black"] = (words, _) => ("FadeOutCmd", new FadeOutCmdData { FadeOutTime = words.Seconds(FadeSeconds) }),
        ["from black"] = (words, _) => ("FadeInCmd", new FadeInCmdData { FadeInTime = words.Seconds(FadeSeconds) }),
        ["camera at"] = (words, clinic) => ("SetCameraCmd", new SetCameraCmdData { CameraId = clinic.CameraPoint(words) }),
        ["camera to"] = (words, clinic) => ("MoveCameraCmd", new MoveCameraCmdData { CameraId = clinic.CameraPoint(words), MoveTime = words.Seconds(MoveSeconds) }),
        ["camera zoom"] = (words, _) => ("SetCameraZoomCmd", new SetCameraZoomCmdData { ZoomValue = words.Number("half the height of the view"), ZoomSpeed = words.Seconds(MoveSeconds) }),
        ["camera shake"] = (words, _) => ("ShakeCameraCmd", new ShakeCameraCmdData { ShakeStrength = words.Number("a strength"), ShakeTime = words.Seconds(MoveSeconds) }),
        ["tint"] = (words, _) => ("OverlayCmd", new OverlayCmdData { ColorValueParsed = ReadColor(words), FadeTime = words.Seconds(MoveSeconds) }),
        ["picture away"] = (words, _) => ("HideArtworkCMD", new HideArtworkCMDData { FadeTime = words.Seconds(FadeSeconds) }),
        ["picture"] = (words, clinic) => ("ShowArtworkCMD", new ShowArtworkCMDData { AssetName = clinic.Picture(words, "story"), FadeTime = words.Seconds(FadeSeconds) }),
        ["sound"] = (words, _) => ("PlaySoundCmd", new PlaySoundCmdData { SoundClip = words.Choice<SoundEnum>() }),
        ["effect"] = ReadEffect,
        ["show"] = (words, clinic) => ("ShowCMD", new ShowCmdData { AssetId = clinic.Thing(words).Id, Transition = words.ChoiceOrNone<ShowTransition>() ?? default }),
        ["hide"] = (words, clinic) => ("HideCMD", new HideCmdData { AssetId = clinic.Thing(words).Id, Transition = words.ChoiceOrNone<ShowTransition>() ?? default }),
        ["change"] = ReadChange,
        ["animate"] = (words, clinic) => ("AssetAnimationCMD", new AssetAnimationCmdData { AssetId = clinic.Thing(words).Id, AnimationIndex = words.Count("the number of an animation") }),
        ["choose"] = (words, clinic) => ("ShowDecisionCMD", new ShowDecisionCmdData { AssetId = clinic.Thing(words).Id }),
        ["dialogue"] = (words, _) => ("StartDialogueCmd", new StartDialogueCmdData { FadeTime = words.Seconds(FadeSeconds) }),
        ["end dialogue"] = (words, _) => ("EndDialogueCmd", new EndDialogueCmdData { FadeTime = words.Seconds(FadeSeconds) }),
        ["typing speed"] = (words, _) => ("ChangeTextSpeedMultiplier", new ChangeTextSpeedMultiplierData { NewTextSpeedMultiplier = words.Count("a speed; 2 is normal") }),
        ["storyline"] = (words, clinic) => ("AdvanceStorylineCmd", new AdvanceStorylineCmdData { StorylineId = clinic.Storyline(words) }),
        ["go on with"] = (words, _) => ("TriggerCutsceneCMD", new TriggerCutsceneCMDData { CutsceneId = ReadCutscene(words), CutsceneIds = ReadSeen(words) }),
        ["new tasks"] = (_, _) => ("NewTaskCMD", new NewTaskCmdData()),
        ["load chapter"] = (words, _) => ("PreLoadAssetsCmd", new PreLoadAssetsCmdData { ChapterId = words.Count("the number of a chapter") }),
        ["play level"] = (_, _) => ("StartPuzzleCmd", new StartPuzzleCmdData { Scene = "MinigameScene" }),
    };

    private static (string Name, BaseCmdData Data) ReadEffect(Words words, Clinic clinic)
    {
        var name = words.Take("the name of an effect");
        return words.TryAll("on")
            ? ("PlayCharacterEffectCmd", new PlayCharacterEffectCmdData { EffectName = name, Character = words.Choice<CharacterId>(), Bone = words.Choice<CharacterBoneType>() })
            : ("PlayEffectCMD", new PlayEffectCmdData { EffectName = name, EffectPointId = clinic.EffectPoint(words.Expect("at")) });
    }

    /// <summary>The shabby look is a state of its own.</summary>
    private static (string Name, BaseCmdData Data) ReadChange(Words words, Clinic clinic)
    {
        var thing = clinic.Thing(words);
        var look = Clinic.Look(words.Expect("to"), thing);
        return ("SetAssetStateCMD", new SetAssetStateCmdData
        {
            AssetId = thing.Id,
            State = look == 0 ? PLAssetState.Unrenovated : PLAssetState.Variant,
            VariationId = look,
            Transition = words.ChoiceOrNone<AssetStateTransition>() ?? default,
        });
    }

    private static string ReadColor(Words words)
    {
        var parts = words.TryAll("none") ? new float[4] : [.. Enumerable.Range(0, 4).Select(_ => words.Number("red, green, blue or alpha from 0 to 1"))];
        return FormattableString.Invariant($"[{parts[0]},{parts[1]},{parts[2]},{parts[3]}]");
    }

    private static int[] ReadSeen(Words words)
    {
        var seen = new List<int>();
        while (words.TryAll("after") || seen.Count > 0 && !words.AtEnd)
        {
            seen.Add(ReadCutscene(words));
        }

        return [.. seen];
    }

    private static int ReadCutscene(Words words) => words.Count("the number of a cutscene");
}
