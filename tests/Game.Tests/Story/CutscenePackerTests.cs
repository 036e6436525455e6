/*
 * Feeds small cutscene scripts to the reader of the cutscene packer and checks the faults, texts
 * and steps that come out. Each test writes numbered text files into a temporary folder of its
 * own, either with Read, which puts the lines in question into a sound pair of files, or with
 * Write, which makes one file at a time. Story.Read then takes the folder together with a Clinic
 * made from the baked content. The files must be written before that call, and Dispose removes the
 * folder.
 */
using Pelorin.CutscenePacker;

namespace Pelorin.Tests.Story;

/// <summary>Cutscenes that would leave the player in the dark stop the build, with the line that they go wrong in.</summary>
public sealed class CutscenePackerTests : IDisposable
{
    private static readonly string Baked = Path.Combine(AppContext.BaseDirectory, "content");
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("interface sideways", 6, "Nobody knows")]
    [InlineData("change Foyer/sofa to golden", 6, "no look \"golden\"")]
    [InlineData("camera to 99", 6, "99 is not the number of a camera point")]
    [InlineData("Dog walks to 101", 6, "where Dog stands")]
    [InlineData("Dog stands at 101", 6, "actors only")]
    [InlineData("wait 1 2", 6, "\"2\" has no meaning")]
    [InlineData("wait -1", 6, "-1")]
    [InlineData("Dog: Woof!", 6, "no dialogue")]
    [InlineData("dialogue\nDog happy: Woof!\nend dialogue", 7, "hasn't entered")]
    [InlineData("dialogue\nDog enters left", 8, "no end")]
    [InlineData("interface away", 7, "interface back")]
    [InlineData("actors only", 7, "everybody home")]
    [InlineData("to black", 6, "dark")]
    [InlineData("actors only\ngo on with 1 after 0 1", 8, "everybody home")]
    [InlineData("go on with 1", 1, "only one")]
    [InlineData("go on with 7", 6, "no cutscene 7")]
    public void TellsWhereTheFaultIs(string line, int faultyLine, string problem)
    {
        var faults = Read(line).Faults.Select(fault => fault.ToString());
        // One matching fault is enough, and others may stand beside it. Line number and problem
        // have to be in the same fault, but the name of the file isn't compared.
        Assert.Contains(faults, fault => fault.Contains($".txt({faultyLine}): ") && fault.Contains(problem));
    }

    [Fact]
    public void WhatHappensIsNotTakenForSettingsWhereNobodySaysPlay()
    {
        File.WriteAllText(Path.Combine(folder, "00-first.txt"), "task Begin\npicture foyer/sofa/old\n\nactors only\nDog stands at 104\nDog runs to 101\neverybody home\ninterface back");
        // Single is the point here: the four lines of action must not each bring a fault of their
        // own, only the one about the missing word.
        Assert.Contains("\"play\"", Assert.Single(CutscenePacker.Story.Read(folder, Clinic.Read(Baked, Baked)).Faults).Problem);
    }

    [Fact]
    public void NumbersWhatIsSaidAndClosesTheBoxBeforeSomebodyElseSpeaks()
    {
        var cutscene = Read("dialogue\nDog enters left\nMax enters right\nDog: Woof!\nDog sad: Woof?\nMax: Yes: woof!\nend dialogue").Cutscenes[0];
        // The T number runs on through the dialogue, so Max gets T3 and not T1. The mood in "Dog
        // sad" gets into neither key nor text, and only the first colon ends the name, which
        // leaves "Yes: woof!" whole. The first text is none of the spoken lines and is skipped.
        Assert.Equal(
            [("C0_D1_T1_SDog", "Woof!"), ("C0_D1_T2_SDog", "Woof?"), ("C0_D1_T3_SMax", "Yes: woof!")],
            cutscene.Texts.Skip(1).Select(text => (text.Key, text.Value)));
        // Dog's first line is followed by Dog, so the box stays open; his second is followed by
        // Max and the third by the end, so both close it.
        Assert.Equal(
            [false, true, true],
            cutscene.Steps.Select(step => step.Data).OfType<ShowTextCmdData>().Select(speech => speech.CloseSpeechBubbleAfterTextIsFinished));
    }

    /// <summary>Whichever the player sees last goes on; otherwise the third would play twice.</summary>
    [Theory]
    [InlineData(" after 1 2", 0)]
    [InlineData("", 1)]
    public void TwoCutscenesGoOnWithTheSameOneIfEachWaitsForTheOther(string condition, int faults)
    {
        // The first file unlocks 1 and 2, and both go on with 3. With " after 1 2" each names the
        // two as its condition and no fault is left; without it there is exactly one.
        Write("00-first", "unlocks 1, 2", "wait 1");
        Write("01-left", "", $"go on with 3{condition}");
        Write("02-right", "", $"go on with 3{condition}");
        Write("03-together", "", "wait 1");
        Assert.Equal(faults, CutscenePacker.Story.Read(folder, Clinic.Read(Baked, Baked)).Faults.Count);
    }

    [Fact]
    public void NoWayLeadsToACutsceneThatOnlyUnlocksItself()
    {
        // The empty setting means that the first file unlocks nothing, so only 01 itself names 1.
        Write("00-first", "", "wait 1");
        Write("01-second", "unlocks 1", "wait 1");
        Assert.Contains("No way leads here", Assert.Single(CutscenePacker.Story.Read(folder, Clinic.Read(Baked, Baked)).Faults).Problem);
    }

    private void Write(string name, string setting, string line) =>
        File.WriteAllText(Path.Combine(folder, $"{name}.txt"), $"task Begin\npicture foyer/sofa/old\n{setting}\nplay\n{line}\nnew tasks");

    /// <summary>
    /// Five lines stand before the tested text, and the first file unlocks 1, so that the second
    /// can be reached. Story needs its prefix, because the bare name would mean this namespace.
    /// </summary>
    private CutscenePacker.Story Read(string line)
    {
        File.WriteAllText(Path.Combine(folder, "00-first.txt"), $"task Begin\npicture foyer/sofa/old\nunlocks 1\nplay\nwait 1\n{line}\nnew tasks");
        File.WriteAllText(Path.Combine(folder, "01-second.txt"), "task Go on\npicture foyer/sofa/old\nplay\nnew tasks");
        return CutscenePacker.Story.Read(folder, Clinic.Read(Baked, Baked));
    }
}
