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
        Counter.Text = count > 0 ? Write(type, count) : "";
    }

    /// <summary>What of it is not done yet.</summary>
    public void ShowMissing(ObjectiveProgress objective)
    {
        Setup(objective.Data);
        Counter.Text = Write(objective.Data.ObjectiveType, objective.Missing);
    }

    /// <summary>Of points, the picture alone doesn't say what is counted.</summary>
    private static string Write(ObjectiveType type, int count)
    {
        var number = TextConversion.CreateStringWithThousandSeparator(count);
        return type == ObjectiveType.Highscore ? $"{number}\n<size=60%>{LocaUtilities.GetTranslation("objective_highscore_ui")}</size>" : number;
    }

    private static (Sprite? Picture, int Count) Read(ObjectiveType type, string data)
    {
        switch (type)
        {
            case ObjectiveType.Bubble:
                var pieces = ObjectiveJson.ReadPieces(data);
                return (PieceArt.Find(new BubbleTypeWithColor(pieces.BubbleColor, pieces.BubbleType), hitsLeft: 1), pieces.Count);
            case ObjectiveType.Icon:
                var icons = ObjectiveJson.ReadIcons(data);
                return (PictureOf(icons.IconType), icons.Count);
            case ObjectiveType.Carpet:
                return (Art.Find("level/goals/carpet"), ObjectiveJson.ReadNumber(data));
            case ObjectiveType.SoapBubble:
                return (Art.Find("level/goals/any-soap"), 0);
            default:
                return (Art.Find("level/goals/score"), ObjectiveJson.ReadNumber(data));
        }
    }

    private static Sprite? PictureOf(IconTypes icon) => icon switch
    {
        IconTypes.Dynamite => Art.Find("level/powerups/dynamite"),
        IconTypes.ColorBomb => Art.Find("level/powerups/color-bomb-any"),
        IconTypes.CrossColorChanger => Art.Find("level/powerups/paint-any"),
        _ => Art.Find("level/obstacles/key"),
    };
}
