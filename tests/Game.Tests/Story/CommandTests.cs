/*
 * Puts the command names of CommandCatalogue, one at a time, into the short cutscene 90 and plays
 * it on a StoryStage, with bad data in one test and good data in another. PlayAlone sets the
 * command between two waits and PlayInDialogue into an open dialogue; both hand their list to
 * Play, which writes, renews, plays and watches. The commands of one test share a stage, so what
 * one leaves behind is still there for the next.
 */
namespace Pelorin.Tests.Story;

/// <summary>No command holds the player up, whatever a sheet says.</summary>
public sealed class CommandTests : IDisposable
{
    /// <summary>
    /// One object serves all commands of the good run, so it holds the fields of many at once.
    /// CutsceneId 91 is the one that the stage field writes, and CutsceneIds names 90, the cutscene
    /// that is playing.
    /// </summary>
    private const string Sound = """
        {
          "IsWaitingCmd": true, "Character": 2, "AssetId": 105, "WaypointId": 101, "CharacterSpeed": 2, "CameraId": 1, "EffectPointId": 1,
          "AssetState": 1, "State": 1, "VariationId": 1, "Transition": 1, "EffectName": "hearts", "Animation": "Wag", "animationName": "Happy",
          "AssetName": "intro-1", "Direction": 90, "Speed": 3, "Position": 1, "DialogueId": 1, "TextId": 1, "MessageId": 1, "WaitTime": 0.5,
          "TextEffect": 1, "FadeTime": 0.3, "FadeInTime": 0.3, "FadeOutTime": 0.3, "MoveTime": 0.5, "ZoomValue": 10, "ZoomSpeed": 0.5,
          "ShakeStrength": 0.2, "ShakeTime": 0.5, "ColorValueParsed": "[0,0,0,0.2]", "CutsceneId": 91, "CutsceneIds": [90], "SoundClip": 11,
          "NewTextSpeedMultiplier": 3, "SetUI": false, "SetCharacters": false, "Environment": 1, "ChapterId": 0, "StorylineId": 0
        }
        """;

    /// <summary>
    /// A command that goes on with another cutscene finds its target in 91, which only waits 0.1 s.
    /// xUnit makes a new instance for each row, so each kind of bad data begins on a fresh stage.
    /// </summary>
    private readonly StoryStage stage = new StoryStage().Write(91, [], ("WaitCmd", new { WaitTime = 0.1 })).Start();

    public void Dispose() => stage.Dispose();

    /// <summary>Each stands between others that need it to end.</summary>
    [Theory]
    [InlineData("nothing", "{}")]
    [InlineData("nothing but waits", """{ "IsWaitingCmd": true }""")]
    [InlineData("unknown things", """
        {
          "IsWaitingCmd": true, "Character": 99, "AssetId": 9999, "WaypointId": 9999, "CharacterSpeed": 1, "CameraId": 9999, "EffectPointId": 9999,
          "EffectName": "../../etc/passwd", "Animation": "?", "animationName": "?", "AssetName": "..", "Scene": "Nowhere", "CutsceneId": 9999,
          "CutsceneIds": [], "Environment": 99, "StorylineId": 99, "ColorValueParsed": "red", "Bone": 77
        }
        """)]
    [InlineData("endless times", """
        {
          "IsWaitingCmd": true, "Character": 2, "AssetId": 105, "WaypointId": 101, "CharacterSpeed": 0.0001, "CameraId": 1, "EffectPointId": 1, "EffectName": "hearts",
          "WaitTime": 1e30, "FadeTime": 1e30, "FadeInTime": 1e30, "FadeOutTime": 1e30, "MoveTime": 1e30, "ZoomValue": 1e30, "ZoomSpeed": 1e30,
          "ShakeStrength": 1e30, "ShakeTime": 1e30, "Speed": 1e-9, "Direction": 2000000000, "ColorValueParsed": "[0,0,0,1]", "CutsceneId": 90, "CutsceneIds": []
        }
        """)]
    [InlineData("values below zero", """
        {
          "IsWaitingCmd": true, "Character": -2, "AssetId": 105, "VariationId": 77, "State": -1, "AssetState": 9, "Transition": -5, "CharacterSpeed": -1,
          "WaypointId": 101, "WaitTime": -1, "FadeTime": -1, "FadeInTime": -1, "FadeOutTime": -1, "MoveTime": -1, "ZoomValue": -9, "ZoomSpeed": -1, "Position": 9,
          "ShakeTime": -1, "Speed": -1, "SoundClip": -1, "Environment": -1, "ChapterId": -4, "NewTextSpeedMultiplier": -2, "CutsceneId": -1, "CutsceneIds": []
        }
        """)]
    [InlineData("no data", "null")]
    [InlineData("no JSON", "{ \"IsWaitingCmd\": ")]
    public void EndsWithBadData(string kind, string data)
    {
        foreach (var name in CommandCatalogue.Names)
        {
            // The seconds are dropped: with bad data it only counts that the player is free
            // afterwards.
            PlayAlone(name, data);
            StoryStage.AssertPlayerIsFree($"{name} with {kind}");
        }
    }

    [Fact]
    public void AStrangerHoldsUpNoDialogue()
    {
        // Character 2 is already in the dialogue when the stranger, 99, is moved. The
        // EndDialogueCmd behind it must still be reached.
        PlayInDialogue("MoveSpeakerCmd", """{ "IsWaitingCmd": true, "Character": 99, "Position": 1 }""");
        StoryStage.AssertPlayerIsFree("a speaker whom nobody knows");
    }

    [Fact]
    public void EndsInTimeAndWithoutComplaintWithGoodData()
    {
        // The four names taken out here are still played by EndsWithBadData, which goes through
        // the full catalogue.
        foreach (var name in CommandCatalogue.Names.Except([nameof(StartPuzzleCmd), nameof(AssetAnimationCMD), nameof(AttachAssetCMD), nameof(AdvanceStorylineCmd)]))
        {
            // Faults gather on the shared stage. Without this, the fault of one command would be
            // blamed on those after it.
            stage.Faults.Clear();
            var seconds = PlayInDialogue(name, Sound);
            // The 12 s are for the whole cutscene, with the opening of the dialogue, the entry of
            // the speaker and the closing.
            Assert.True(seconds < 12, $"{name} takes {seconds} s.");
            Assert.True(stage.Faults.Count == 0, $"{name}: {string.Join('\n', stage.Faults)}");
            StoryStage.AssertPlayerIsFree(name);
        }
    }

    private double PlayAlone(string name, string data) => Play(("WaitCmd", "{}"), (name, data), ("WaitCmd", "{}"));

    /// <summary>
    /// The character is placed before the dialogue opens and stands in it before the command under
    /// test comes. The last command is waited for, so that the dialogue is closed before the next
    /// round begins.
    /// </summary>
    private double PlayInDialogue(string name, string data) => Play(
        ("SetCharacterCMD", """{ "Character": 2 }"""),
        ("SetPositionCMD", """{ "Character": 2, "WaypointId": 104 }"""),
        ("StartDialogueCmd", """{ "IsWaitingCmd": true, "DialogueId": 1 }"""),
        ("MoveSpeakerCmd", """{ "IsWaitingCmd": true, "Character": 2, "Position": 2 }"""),
        (name, data),
        ("EndDialogueCmd", """{ "IsWaitingCmd": true }"""));

    private double Play(params (string Name, object Data)[] commands)
    {
        // Each call writes over cutscene 90, so Renew has to come after Write and before Play.
        stage.Write(90, [], commands).Renew(90);
        stage.Play(90);
        return stage.Watch();
    }
}
