/*
 * Turns an objective's type and its data string into a picture and a number. Read picks the sprite
 * and parses the count, PieceOf works out which piece the data names, and Write formats the count
 * for the label. Setup shows the configured amount, while ShowMissing runs Setup first and then
 * replaces the number with what remains.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>What is to be collected, and how many of it.</summary>
public class ObjectiveUI : Component
{
    public required Image Picture { get; init; }

    public required Label Counter { get; init; }

    public void Setup(ObjectiveDataForConfig objective) => Setup(objective.ObjectiveType, objective.ObjectiveData);

    public void Setup(ObjectiveType type, string data)
    {
        var (picture, count) = Read(type, data);
        Picture.Sprite = picture;
        // A count of 0 leaves the label empty. Read returns 0 for soap, whose data holds a colour
        // and no amount.
        Counter.Text = count > 0 ? Write(type, count) : "";
        // Soap whose colour value lies at Pink or above also gets a film, so this test depends on
        // the order of BubbleColor.
        if (PieceOf(type, data) is { Type: BubbleType.SoapBubble, Color: >= BubbleColor.Pink })
        {
            var film = new UiNode("film", Picture.Node).Stretch(-2);
            film.Add(new Image(Art.Find("level/obstacles/soap-film")) { KeepsAspect = true });
            film.MoveToBack();
        }
    }

    /// <summary>What of it is not done yet.</summary>
    public void ShowMissing(ObjectiveProgress objective)
    {
        Setup(objective.Data);
        // Has to follow Setup, which writes the configured count into the same label.
        Counter.Text = Write(objective.Data.ObjectiveType, objective.Missing);
    }

    /// <summary>Of points, the picture alone doesn't say what is counted.</summary>
    private static string Write(ObjectiveType type, int count)
    {
        var number = TextConversion.CreateStringWithThousandSeparator(count);
        return type == ObjectiveType.Highscore ? $"{number}\n<size=75%>{LocaUtilities.GetTranslation("objective_highscore_ui")}</size>" : number;
    }

    private static (Sprite? Picture, int Count) Read(ObjectiveType type, string data)
    {
        switch (type)
        {
            case ObjectiveType.Bubble:
                return (PieceArt.Find(PieceOf(type, data), hitsLeft: 1), ObjectiveJson.ReadPieces(data).Count);
            case ObjectiveType.Icon:
                var icons = ObjectiveJson.ReadIcons(data);
                return (PictureOf(icons.IconType), icons.Count);
            case ObjectiveType.Carpet:
                return (Art.Find("level/goals/carpet"), ObjectiveJson.ReadNumber(data));
            case ObjectiveType.SoapBubble:
                return (PieceArt.Find(PieceOf(type, data)), 0);
            // Highscore lands here, as does any type without a case of its own, and the data is
            // read as a plain number.
            default:
                return (Art.Find("level/goals/score"), ObjectiveJson.ReadNumber(data));
        }
    }

    /// <summary>
    /// The var pattern in the first arm fits any result; it names the parsed pieces, so that one
    /// reading serves both colour and type.
    /// </summary>
    private static BubbleTypeWithColor PieceOf(ObjectiveType type, string data) => type switch
    {
        ObjectiveType.Bubble when ObjectiveJson.ReadPieces(data) is var pieces => new(pieces.BubbleColor, pieces.BubbleType),
        ObjectiveType.SoapBubble => new((BubbleColor)ObjectiveJson.ReadNumber(data), BubbleType.SoapBubble),
        _ => default,
    };

    private static Sprite? PictureOf(IconTypes icon) => icon switch
    {
        IconTypes.Dynamite => Art.Find("level/powerups/dynamite"),
        IconTypes.ColorBomb => Art.Find("level/powerups/color-bomb-any"),
        IconTypes.CrossColorChanger => Art.Find("level/powerups/paint-any"),
        _ => Art.Find("level/obstacles/key"),
    };
}
