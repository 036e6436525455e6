/*
 * Builds a row once and shows its rank each time the row is given new data. Build is what the row
 * generator calls; Display later stores the data and calls ShowRank, which reads it from there.
 */
namespace Pelorin.UI.Popups;

public sealed partial class SeasonpassPopupRow
{
    /// <summary>
    /// Also sets the list's element height, the offset of the progress path and the scroll
    /// distance, so they all follow a change here.
    /// </summary>
    public const float Height = 300;

    private Image medal = null!;
    private Image emptyMedal = null!;
    private Label tierText = null!;
    private Button unlockButton = null!;
    private UiNode plusIcon = null!;

    public static SeasonpassPopupRow Build(UiNode list)
    {
        var node = new UiNode("row", list);
        var plate = node.Place("rank", 0, 0, 124, 130);
        var medal = new UiNode("medal", plate).Stretch().Add(new Image());
        medal.Node.Add(new SeasonpassSingleSpriteSetter("medal"));
        // The initializers run from top to bottom and later nodes lie over earlier ones, so the
        // number must stay below the empty plate here. Disabled is white because a reached rank
        // disables the button and should keep its colours.
        var row = new SeasonpassPopupRow
        {
            FreeEntry = SeasonpassEntry.Build(node.Place("free", -236, 0, 300, 276), isGolden: false),
            PremiumEntry = SeasonpassEntry.Build(node.Place("premium", 236, 0, 300, 276), isGolden: true),
            medal = medal,
            emptyMedal = new UiNode("empty", plate).Stretch().Add(new Image(Art.Find("interface/plates/empty"))),
            tierText = plate.Place("number", 0, 4, 92, 70).Add(new Label { Style = new() { Size = 54 }, SmallestSize = 30, Wraps = false }),
            plusIcon = plate.Place("plus", 44, -44, 52, 52),
            unlockButton = plate.Add(new Button { Colors = new() { Pressed = Color.FromHex("#DDD0C4"), Disabled = Color.White } }),
        };
        row.plusIcon.Add(new Image(Art.Find("interface/badges/green")));
        Icon.AddTo(row.plusIcon, "plus", inset: 5);
        row.unlockButton.Clicked += row.OnClick;
        PLButton.AddTo(row.unlockButton, opensPopup: true);
        return node.Add(row);
    }

    private void ShowRank()
    {
        // Rows are reused for other ranks, so each state is set both ways.
        medal.Node.Active = data.IsTierReached;
        emptyMedal.Node.Active = !data.IsTierReached;
        tierText.Text = $"{data.Tier}";
        tierText.Style = tierText.Style with { Outline = data.IsTierReached ? SeasonLook.Of(Season.SeasonName).Dark : Color.FromHex("#6A5648") };
        unlockButton.Interactable = !data.IsTierReached;
        plusIcon.Active = !data.IsTierReached;
    }
}
