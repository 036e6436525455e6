/*
 * Builds the piggy bank popup: a tray with the pig, the savings and a gauge, and below it a text
 * and the buy button. The two helpers add their rows to the tray in the order they are called.
 * Labels and gauge stay without content here and are kept in fields to be filled later, so
 * BuildLayout has to come first.
 */
namespace Pelorin.UI.Popups;

public sealed partial class PiggyBankPopup
{
    private static readonly TextStyle Number = new() { Size = 46, Color = Looks.OnCream, Weight = FontWeight.ExtraBold };

    private Label headerText = null!;
    private Label infoText = null!;
    private Label minimumText = null!;
    private Label maximumText = null!;
    private Label currentText = null!;
    private Image gauge = null!;
    private PLButton buyButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        var tray = frame.AddInset();
        var pig = (UiNode)tray.AddPicture(new(430), Art.Find("piggy-bank/pig")).Node;
        // At 1.2 seconds the pig is 2.5 percent wider and lower; it ends at the scale it began
        // with, so the loop doesn't jump.
        pig.Add<AnimationMachine>().AddState(
            "breathing", new Clip(2.4f).Loop().Scale(pig, (0, Vector2.One), (1.2f, new(1.025f, 0.975f)), (2.4f, Vector2.One)));
        AddSavings(tray);
        AddGauge(tray);
        frame.TurnPage();
        infoText = frame.AddText(48);
        buyButton = frame.AddMainButton(Buy);
    }

    private void AddSavings(PopupSection tray)
    {
        var row = tray.AddRow(spacing: 12);
        row.AddPicture(new(110), Art.Find("currency/diamond"));
        currentText = new UiNode("current", row.Card).Add(new Label
        {
            Style = new() { Size = 104, BottomColor = Color.FromHex("#D8F4FF"), Outline = Looks.OutlineOf(ButtonColor.Teal) },
            Wraps = false,
        });
    }

    /// <summary>From what is always in it to what it can hold.</summary>
    private void AddGauge(PopupSection tray)
    {
        // The children are added as minimum, track, maximum, which is why AddEnd is called on both
        // sides of the track.
        var row = tray.AddRow(spacing: 20);
        minimumText = AddEnd();
        var track = new UiNode("gauge", row.Card) { Size = new(430, 44) };
        track.Add(new Image(Art.Find("interface/controls/track")));
        // Stretched over the whole track and filled towards the right, so the fill grows from the
        // minimum's side.
        gauge = new UiNode("fill", track).Stretch().Add(new Image(Art.Find("interface/controls/fill-green")) { FillDirection = FillDirection.ToRight });
        maximumText = AddEnd();

        Label AddEnd() => new UiNode("end", row.Card).Add(new Label { Style = Number, Wraps = false });
    }
}
