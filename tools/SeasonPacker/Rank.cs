namespace Pelorin.SeasonPacker;

/// <summary>The two presents of a rank, for everybody and in the golden basket.</summary>
internal sealed record Presents(Reward Free, Reward Golden)
{
    /// <param name="line">Where it stands.</param>
    /// <param name="text">Such as "SoftCurrency 100 | Hammer 1".</param>
    public static Presents Parse(ContentLine line, string text) => text.Split('|') is [var free, var golden]
        ? new(ParseOne(line, free), ParseOne(line, golden))
        : throw line.Fault("A rank has two presents, with | between them.");

    private static Reward ParseOne(ContentLine line, string text)
    {
        if (text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var kind, var amount]
            || !int.TryParse(amount, out var number) || number <= 0 || !Enum.TryParse<RewardType>(kind, out var type))
        {
            throw line.Fault($"\"{text.Trim()}\" is no present. One is written \"Hammer 1\".");
        }

        return type == RewardType.Lifes
            ? throw line.Fault("Players who have all their lives couldn't take any.")
            : new Reward(type, number, DisplayType.SmallItem);
    }
}

/// <summary>A step of the ladder that all seasons share.</summary>
/// <param name="Presents">None where each season has its own.</param>
internal sealed record Rank(ContentLine Line, int Points, Presents? Presents)
{
    private const string Own = "season";

    /// <summary>From lines such as "1  3  SoftCurrency 100 | Hammer 1".</summary>
    public static IReadOnlyList<Rank> ReadAll(string file)
    {
        var ranks = new List<Rank>();
        foreach (var line in ContentLine.ReadAll(file))
        {
            var parts = line.Rest.Split(' ', 2, StringSplitOptions.TrimEntries);
            if (line.Word != $"{ranks.Count + 1}")
            {
                throw line.Fault($"Rank {ranks.Count + 1} comes here.");
            }

            if (parts.Length < 2 || !int.TryParse(parts[0], out var points) || points <= 0)
            {
                throw line.Fault("Behind the rank stand its points and its presents.");
            }

            ranks.Add(new(line, points, parts[1] == Own ? null : Presents.Parse(line, parts[1])));
        }

        return ranks;
    }
}
