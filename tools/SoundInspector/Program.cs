using Pelorin.SoundBaker;
using Pelorin.SoundBaker.Mastering;
using Pelorin.SoundInspector;

if (args is not [var sounds, var pictures])
{
    Console.Error.WriteLine("usage: SoundInspector SOUNDS PICTURES   measures baked sounds and draws a sheet for each family");
    return 1;
}

Directory.CreateDirectory(pictures);
foreach (var family in Catalogue.Effects)
{
    var clips = family.Keys.Select(name => (Name: name.ToString(), Sound: WavReader.Read(Path.Combine(sounds, $"{name}.wav")))).ToList();
    foreach (var (name, sound) in clips)
        Console.WriteLine($"{family.Name,-13} {name,-28} {Figures.Of(sound)}");
    Sheet.Draw(Path.Combine(pictures, $"{family.Name}.png"), clips);
}

return 0;
