namespace Pelorin.CutscenePacker;

/// <summary>Reads what follows after the words that a line begins with.</summary>
internal delegate (string Name, BaseCmdData Data) Reader(Words words, Clinic clinic);

/// <summary>What lines can begin with, and which commands they become.</summary>
internal sealed class Vocabulary : Dictionary<string, Reader>
{
    public (string Name, BaseCmdData Data) Read(Words words, Clinic clinic)
    {
        var phrase = Keys.OrderByDescending(phrase => phrase.Length).FirstOrDefault(phrase => words.TryAll(phrase.Split(' ')));
        var command = phrase is null ? throw words.Fault($"Nobody knows what \"{words.Rest}\" means.") : this[phrase](words, clinic);
        return CommandCatalogue.Names.Contains(command.Name)
            ? command
            : throw words.Fault($"The game would skip this: {command.Name} is missing in {nameof(CommandCatalogue)}.");
    }
}
