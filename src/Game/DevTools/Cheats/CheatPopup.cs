/*
 * Shows the cheats that work right now as a list of buttons. BuildLayout makes the frame and an
 * empty list, and OnBeforeOpen fills it from the CheatManager. A tap leads through Run to
 * InvokeCheat.
 */
namespace Pelorin.CheatTool;

/// <summary>A button for each cheat that works in the scene.</summary>
public sealed class CheatPopup : PopupBase<CheatPopupData>, IUniquePopup
{
    private const float RowHeight = 76;

    private ScrollView list = null!;

    public override bool CloseOnBlockerClick => true;

    private static CheatManager? Cheats => Runtime.Find<CheatManager>();

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddRibbon().Text = "Cheats";
        frame.AddCloseButton(OnClickClose);
        var size = new Vector2(760, 1000);
        list = new Looks(Runtime.Platform.Assets).Scroll.BuildList(frame.AddPicture(size).Node, "list", size, 8);
    }

    protected override void OnBeforeOpen()
    {
        // The rows are made anew at each opening, since the active cheats change with the scene
        // and its services.
        list.Content.DestroyChildren();
        foreach (var cheat in Cheats?.ActiveCheats ?? [])
        {
            var row = new UiNode(cheat.Name, list.Content) { Size = new(0, RowHeight) };
            var tile = Tile.Build(row, "cheat", Vector2.Zero, new(RowHeight), picture: null, () => Run(cheat));
            ((UiNode)tile.Node).Stretch();
            tile.Text = cheat.Name;
            tile.AlignLeft();
        }
    }

    private void Run(Cheat cheat)
    {
        // A row exists only if a manager was found on opening, hence no null check.
        Cheats!.InvokeCheat(cheat);
        if (cheat.Marker.ClosePopup)
        {
            OnClickClose();
        }
    }
}
