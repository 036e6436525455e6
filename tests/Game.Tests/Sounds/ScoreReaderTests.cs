/*
 * Writes small scores to a temporary file and reads them back with ScoreReader, checking the notes
 * that come out and the messages for faulty text. The test class is created anew for each case, so
 * the file is never shared, and Dispose removes it.
 */
extern alias SoundBaker;

using Pelorin.Faults;
using SoundBaker::Pelorin.SoundBaker.Music;

namespace Pelorin.Tests.Sounds;

public sealed class ScoreReaderTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void ASectionTakesOverWhatItDoesNotWriteAnew()
    {
        var score = Read("section A", "  chords C | G/E", "  bass 1*8", "  solo E5*4 -*3 C5! | ~*2 G4?*6", "section B like A", "  solo -*8", "play A B A");

        Assert.Equal(3, score.Sections.Count);
        // Counted in eighths: E5 fills 0 to 4, the rest leads to 7, and C5 gets one eighth plus
        // two from the tie across the bar, which makes 3. G4 follows at 10. The marks ! and ? turn
        // the strength of 1 into 1.2 and 0.55.
        Assert.Equal([new(0, 4, "E5", 1), new(7, 3, "C5", 1.2), new(10, 6, "G4", 0.55)], score.Sections[0].Parts["solo"]);
        Assert.Empty(score.Sections[1].Parts["solo"]);
        // The single written bar of bass fills both bars of chords, and section B inherits it.
        Assert.Equal([0, 8], score.Sections[1].Parts["bass"].Select(note => note.Start));
    }

    [Theory]
    [InlineData("no chord H", 2, "section A", "  chords H", "  bass 1*8", "play A")]
    [InlineData("7 eighths", 3, "section A", "  chords C", "  solo E5*7", "play A")]
    [InlineData("can't play 'H5'", 3, "section A", "  chords C", "  solo H5*8", "play A")]
    [InlineData("trumpet can't play", 3, "section A", "  chords C", "  trumpet E5*8", "play A")]
    [InlineData("no section B", 3, "section A", "  chords C", "play A B")]
    [InlineData("not a number", 1, "tempo fast")]
    [InlineData("what is played", 2, "section A", "  chords C")]
    public void AFaultIsNamedWithItsLine(string fault, int line, params string[] text)
    {
        var message = Assert.Throws<Fault>(() => Read(text)).Message;

        Assert.Contains(fault, message);
        Assert.StartsWith($"{file}({line}): error", message);
    }

    private Score Read(params string[] text)
    {
        File.WriteAllLines(file, text);
        return new ScoreReader(file).Read();
    }
}
