using Pelorin.SoundBaker;
using Pelorin.SoundBaker.Mastering;
using Pelorin.SoundInspector;

if (args is not [var sounds, var pictures])
{
    Console.Error.WriteLine("usage: SoundInspector SOUNDS PICTURES   measures baked sounds and draws a sheet for each family");
    return 1;
}

Directory.CreateDirectory(pictures);
var sheet = new Sheet(Path.Combine(sounds, "../fonts/OpenSans-Regular.ttf"));
foreach (var family in Catalogue.Effects)
{
    var clips = family.Keys.Select(name => (Name: name.ToString(), Sound: WavReader.Read(Path.Combine(sounds, $"{name}.wav")))).ToList();
    foreach (var (name, sound) in clips)
        Console.WriteLine($"{family.Name,-13} {name,-28} {Figures.Of(sound)}");
    sheet.Draw(Path.Combine(pictures, $"{family.Name}.png"), clips);
}

var music = new[] { "Inside", "Outside", "Puzzle" }.Select(name => (name, WavReader.Read(Path.Combine(sounds, $"{name}.wav")))).ToList();
foreach (var (name, sound) in music)
    Console.WriteLine($"{"Music",-13} {name,-28} {Figures.Of(sound)}");
sheet.Draw(Path.Combine(pictures, "Music.png"), music);
return 0;
