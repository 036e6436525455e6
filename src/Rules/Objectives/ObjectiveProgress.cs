namespace Pelorin.BubbleMinigame.Rules;

/// <summary>How much of an objective is left. Icons of collected things fly to its counter; the first one there reports it done.</summary>
public sealed class ObjectiveProgress
{
    private readonly BubbleTypeWithColor piece;
    private readonly IconTypes icon;

    internal ObjectiveProgress(ObjectiveDataForConfig data, int number)
    {
        Data = data;
        Number = number;
        switch (data.ObjectiveType)
        {
            case ObjectiveType.Highscore:
                RequiredScore = ObjectiveJson.ReadNumber(data.ObjectiveData);
                break;
            case ObjectiveType.Bubble:
                var pieces = ObjectiveJson.ReadPieces(data.ObjectiveData);

                // Of stones, bones and their like any will do, whatever colour the level gives them.
                piece = new(pieces.BubbleType.HasColor ? pieces.BubbleColor : BubbleColor.Random, pieces.BubbleType);
                CurrentCount = pieces.Count;
                break;
            case ObjectiveType.Carpet:
                CurrentCount = ObjectiveJson.ReadNumber(data.ObjectiveData);
                break;
            case ObjectiveType.Icon:
                (CurrentCount, icon) = ObjectiveJson.ReadIcons(data.ObjectiveData);
                break;
            case ObjectiveType.SoapBubble:
                piece = new((BubbleColor)ObjectiveJson.ReadNumber(data.ObjectiveData), BubbleType.SoapBubble);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(data), data, "There is no such objective.");
        }
    }

    public ObjectiveDataForConfig Data { get; }

    public ObjectiveType Type => Data.ObjectiveType;

    /// <summary>Its place among the level's objectives, which events name it by.</summary>
    public int Number { get; }

    /// <summary>What is still to collect. May fall below 0.</summary>
    public int CurrentCount { get; internal set; }

    public int RequiredScore { get; }

    public int CurrentScore { get; internal set; }

    /// <summary>Pieces or points that are still to come.</summary>
    public int Missing => Math.Max(0, Type == ObjectiveType.Highscore ? RequiredScore - CurrentScore : CurrentCount);

    public int IconsInFlight { get; internal set; }

    public bool IsFinished { get; internal set; }

    /// <summary>The piece to collect, if it is one; the colour <see cref="BubbleColor.Random"/> stands for any.</summary>
    public BubbleTypeWithColor Piece => piece;

    internal bool Wants(Piece candidate) => Type switch
    {
        ObjectiveType.Bubble or ObjectiveType.SoapBubble => Wants(candidate.Identity),
        ObjectiveType.Icon => candidate.Icon == icon,
        _ => false,
    };

    internal bool Wants(BubbleTypeWithColor identity) =>
        piece.Type == identity.Type && (piece.Color == BubbleColor.Random || piece.Color == identity.Color);
}
