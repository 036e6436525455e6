/*
 * Either fetches missing texts from a server or bakes the texts of all languages into one JSON
 * file each. Baking reads every language first, because each is checked against the complete one,
 * and writes only when no fault is reported.
 */
using Pelorin.TextPacker;

if (args is ["fetch", var settings, var release, var folder])
{
    return await TextServer.Fetch(settings, release, folder);
}

if (args is not ["bake", var source, var output, var cache])
{
    Console.Error.WriteLine("""
        usage: TextPacker bake TEXTS OUTPUT CACHE   packs the texts of each language into one file, with those that other tools have left in folders beside CACHE
               TextPacker fetch SETTINGS.json 1.4 FOLDER   gets the newest texts of a release that are missing, in the language that the folder is named by
        """);
    return 2;
}

var languages = Directory.GetDirectories(ToolArgument.Folder(source)).Order(StringComparer.Ordinal)
    .Select(folder => Language.Read(folder, Path.Combine(cache, ".."))).ToList();
var astray = SourceFiles.In(source, "*.txt").Select(file => new Fault(file, 1, "Each language has a folder of its own, such as texts/en."));
if (Fault.Report([.. astray, .. languages.SelectMany(language => language.FindFaults(languages))]))
{
    return 1;
}

// Comes after the check, so faulty texts leave the earlier output untouched. Clearing it keeps no
// file of a language that is gone.
foreach (var earlier in Directory.GetFiles(output))
{
    File.Delete(earlier);
}

languages.ForEach(language => language.WriteTo(output));
Console.WriteLine($"Texts: {string.Join(", ", languages.Select(language => $"{language.Code} {language.Texts.Count}"))}");
return 0;
