/*
 * Measures the baked sounds family by family, then compares the families. Each family's clips are
 * read, printed as figures, drawn on one sheet and averaged into a timbre. The timbres are kept by
 * family name until the end, when the closest pairs are listed.
 */
using Pelorin.Faults;
using Pelorin.SoundBaker;
using Pelorin.SoundBaker.Mastering;
using Pelorin.SoundBaker.Measuring;
using Pelorin.SoundInspector;

if (args is not [var sounds, var pictures])
{
    Console.Error.WriteLine("usage: SoundInspector SOUNDS PICTURES   measures baked sounds and draws a sheet for each family");
    return 1;
}

sounds = ToolArgument.Folder(sounds);
Directory.CreateDirectory(pictures);
var sheet = new Sheet();
var timbres = new Dictionary<string, Timbre>();
foreach (var (family, names) in Catalogue.Effects.Select(family => (family.Name, family.Keys.AsEnumerable())).Append(("Music", Catalogue.Music)))
{
    // The list holds the sounds in memory, since the figures, the sheet and the timbre all go
    // through them.
    var clips = names.Select(name => (Name: name.ToString(), Sound: SoundReader.Read(sounds, name.ToString()))).ToList();
    foreach (var (name, sound) in clips)
    {
        Console.WriteLine($"{family,-13} {name,-28} {Figures.Of(sound)}");
    }

    sheet.Draw(Path.Combine(pictures, $"{family}.png"), clips);
    timbres[family] = Timbre.Average([.. clips.Select(clip => Timbre.Of(clip.Sound))]);
}

Console.WriteLine("\nThe families that sound most alike:");
// The ordinal comparison keeps A - B but drops B - A and A - A.
var pairs =
    from one in timbres
    from other in timbres
    where string.CompareOrdinal(one.Key, other.Key) < 0
    select (Names: $"{one.Key} - {other.Key}", Distance: one.Value.DistanceTo(other.Value));
foreach (var (names, distance) in pairs.OrderBy(pair => pair.Distance).Take(15))
{
    Console.WriteLine($"{distance,5:0.0} dB  {names}");
}

return 0;
