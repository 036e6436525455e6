/*
 * Turns the name of a command into a new command object that still has to be set up. Names and
 * factories share one table, which Create, Names and Practise all read, so a command that is
 * missing there can't be created by name. The command that joins two cutscenes is not in it,
 * because CmdListService makes that one itself.
 */
namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>All commands of cutscenes by their names in the sheet. Authors write words of their own for them, such as
/// "walks to" for <see cref="MoveCharacterCMD"/>: <c>tools/CutscenePacker</c> knows those about people and animals in
/// <c>Actors.cs</c>, all others in <c>Stage.cs</c>.</summary>
public static class CommandCatalogue
{
    /// <summary>
    /// The keys come from the class names, so renaming a class also changes the name that the sheet
    /// must use. Each value is a factory and not a finished object, because a command keeps its own
    /// data and its started and ended marks; two steps of the same kind would otherwise overwrite
    /// each other. Case counts in the lookup: ShowCMD is found, showcmd is not.
    /// </summary>
    private static readonly Dictionary<string, Func<BaseCmd>> Commands = new()
    {
        [nameof(AdvanceStorylineCmd)] = () => new AdvanceStorylineCmd(),
        [nameof(AssetAnimationCMD)] = () => new AssetAnimationCMD(),
        [nameof(AttachAssetCMD)] = () => new AttachAssetCMD(),
        [nameof(ChangeEnvironmentCmd)] = () => new ChangeEnvironmentCmd(),
        [nameof(ChangeTextSpeedMultiplier)] = () => new ChangeTextSpeedMultiplier(),
        [nameof(DetachAssetCMD)] = () => new DetachAssetCMD(),
        [nameof(EndDialogueCmd)] = () => new EndDialogueCmd(),
        [nameof(FadeInCmd)] = () => new FadeInCmd(),
        [nameof(FadeOutCmd)] = () => new FadeOutCmd(),
        [nameof(HideArtworkCMD)] = () => new HideArtworkCMD(),
        [nameof(HideCMD)] = () => new HideCMD(),
        [nameof(HideCharacterCMD)] = () => new HideCharacterCMD(),
        [nameof(MoveCameraCmd)] = () => new MoveCameraCmd(),
        [nameof(MoveCharacterCMD)] = () => new MoveCharacterCMD(),
        [nameof(MoveSpeakerCmd)] = () => new MoveSpeakerCmd(),
        [nameof(NewTaskCMD)] = () => new NewTaskCMD(),
        [nameof(OverlayCmd)] = () => new OverlayCmd(),
        [nameof(Play2dAnimationCMD)] = () => new Play2dAnimationCMD(),
        [nameof(PlayAnimation3DCMD)] = () => new PlayAnimation3DCMD(),
        [nameof(PlayCharacterEffectCmd)] = () => new PlayCharacterEffectCmd(),
        [nameof(PlayEffectCMD)] = () => new PlayEffectCMD(),
        [nameof(PlaySoundCmd)] = () => new PlaySoundCmd(),
        [nameof(PreLoadAssetsCmd)] = () => new PreLoadAssetsCmd(),
        [nameof(SetAssetStateCMD)] = () => new SetAssetStateCMD(),
        [nameof(SetCameraCmd)] = () => new SetCameraCmd(),
        [nameof(SetCameraZoomCmd)] = () => new SetCameraZoomCmd(),
        [nameof(SetCharacterCMD)] = () => new SetCharacterCMD(),
        [nameof(SetDirectionCMD)] = () => new SetDirectionCMD(),
        [nameof(SetPositionCMD)] = () => new SetPositionCMD(),
        [nameof(SetUICMD)] = () => new SetUICMD(),
        [nameof(ShakeCameraCmd)] = () => new ShakeCameraCmd(),
        [nameof(ShowArtworkCMD)] = () => new ShowArtworkCMD(),
        [nameof(ShowCMD)] = () => new ShowCMD(),
        [nameof(ShowCharacterCMD)] = () => new ShowCharacterCMD(),
        [nameof(ShowDecisionCMD)] = () => new ShowDecisionCMD(),
        [nameof(ShowMessageCMD)] = () => new ShowMessageCMD(),
        [nameof(ShowTextCMD)] = () => new ShowTextCMD(),
        [nameof(StartDialogueCmd)] = () => new StartDialogueCmd(),
        [nameof(StartPuzzleCmd)] = () => new StartPuzzleCmd(),
        [nameof(TriggerCutsceneCMD)] = () => new TriggerCutsceneCMD(),
        [nameof(TurnDirectionCMD)] = () => new TurnDirectionCMD(),
        [nameof(WaitCmd)] = () => new WaitCmd(),
    };

    /// <summary>
    /// These are the exact spellings that Create accepts.
    /// </summary>
    public static IEnumerable<string> Names => Commands.Keys;

    /// <summary>Reads data of each kind once, on any thread, so that the first scene begins without a halt.</summary>
    public static void Practise()
    {
        foreach (var create in Commands.Values)
        {
            // An empty JSON object is enough to have the data type read, with its defaults left in
            // place. The command is dropped afterwards and never started, so it has no list
            // service here: a Setup that used ListService would fail.
            create().Setup("{}", cutsceneId: 0);
        }
    }

    /// <summary>None for a name that there is no command of.</summary>
    public static BaseCmd? Create(string name) => Commands.TryGetValue(name, out var create) ? create() : null;
}
