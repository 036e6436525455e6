using System.Diagnostics;
using Pelorin.SoundBaker;
using Pelorin.SoundBaker.Mastering;

if (args is not [var folder])
{
    Console.Error.WriteLine("usage: SoundBaker FOLDER   writes every sound of the game into the folder");
    return 1;
}

var clock = Stopwatch.StartNew();
Directory.CreateDirectory(folder);
Parallel.ForEach(Catalogue.Effects.SelectMany(family => family), effect =>
{
    var random = new Random((int)effect.Key);
    WavWriter.Write(Path.Combine(folder, $"{effect.Key}.wav"), Master.Finish(effect.Value(random)));
});
Console.WriteLine($"Sounds baked in {clock.Elapsed.TotalSeconds:0.0} s.");
return 0;
