/*
 * Saves preferences through one Preferences object and reads them back through a fresh one, so
 * that what is checked comes from disk. Open makes such an object on the folder of the test. Some
 * tests then overwrite the file with garbage to see which older version is taken instead.
 */
using Vostrel.Engine.Storage;

namespace Vostrel.Engine.Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    private readonly string path = Directory.CreateTempSubdirectory("vostrel-preferences-").FullName;

    /// <summary>
    /// This property hides System.IO.File within the class, which is why the tests write that name
    /// in full.
    /// </summary>
    private string File => Path.Combine(path, "preferences.json");

    public void Dispose() => Directory.Delete(path, recursive: true);

    private Preferences Open() => new(new DataFolder(path));

    [Fact]
    public void ValuesOutliveTheProgramFromTheFlushOn()
    {
        var preferences = Open();
        preferences.SetText("name", "Möhre \"3\"\n");
        preferences.SetText("empty", "");
        preferences.SetInt("lives", int.MinValue);
        preferences.SetFloat("volume", 0.1f);
        preferences.Flush();
        // Set after the flush, this 5 must not show up in the object opened next.
        preferences.SetInt("lives", 5);

        var later = Open();
        Assert.Equal("Möhre \"3\"\n", later.GetText("name"));
        Assert.Equal(int.MinValue, later.GetInt("lives"));
        Assert.Equal(0.1f, later.GetFloat("volume"));
        Assert.Equal((true, ""), (later.Has("empty"), later.GetText("empty")));
        Assert.Equal((false, ""), (later.Has("other"), later.GetText("other")));
        // A text is no number, so the fallback of 7 is returned.
        Assert.Equal((7, 0), (later.GetInt("name", 7), later.GetInt("volume")));
    }

    [Fact]
    public void DeletedValuesStayAway()
    {
        var preferences = Open();
        preferences.SetInt("a", 1);
        preferences.SetInt("b", 2);
        preferences.Delete("a");
        preferences.Flush();
        Assert.Equal((false, true), (Open().Has("a"), Open().Has("b")));

        preferences.DeleteAll();
        preferences.Flush();
        Assert.False(Open().Has("b"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"lives\":")]
    [InlineData("[1,2]")]
    [InlineData("\0\0\0\0\0\0\0\0")]
    public void GarbageGivesWayToTheVersionBeforeItAlsoAfterTheNextSave(string garbage)
    {
        // Two saves are needed: the second leaves 2 in the file and 1 as the version before it.
        foreach (var lives in (int[])[1, 2])
        {
            var preferences = Open();
            preferences.SetInt("lives", lives);
            preferences.Flush();
        }

        System.IO.File.WriteAllText(File, garbage);
        var recovered = Open();
        Assert.Equal(1, recovered.GetInt("lives"));

        recovered.SetInt("lives", 3);
        recovered.Flush();
        System.IO.File.WriteAllText(File, garbage);
        // Still 1: saving 3 must not have put the garbage in the place of the good older version.
        Assert.Equal(1, Open().GetInt("lives"));
    }

    [Fact]
    public void ABurstOfQuickSavesDoesNotUseUpTheVersionThatIsSafelyOnDisk()
    {
        var preferences = Open();
        preferences.SetInt("stars", 1);
        preferences.Flush();

        for (var stars = 2; stars < 10; stars++)
        {
            preferences.SetInt("stars", stars);
            // These saves replace the file but not the fallback. After the file is spoilt, 1 comes
            // back, the last value flushed to disk, and not 8.
            preferences.Flush(toDisk: false);
        }

        Assert.Equal(9, Open().GetInt("stars"));
        System.IO.File.WriteAllText(File, "lost in a power cut");
        Assert.Equal(1, Open().GetInt("stars"));
    }
}
