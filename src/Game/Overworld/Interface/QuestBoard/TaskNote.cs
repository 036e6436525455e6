/*
 * Shows one task on a sheet of paper, or a message that there is none. The constructor builds both
 * contents on top of each other, and Show leaves just one of them active. QuestBoard calls Show
 * from ShowCheapest; until the first call neither content has been chosen.
 */
namespace Pelorin.UI.MainUI;

/// <summary>A paper pinned to the shelf: what there is to do next, and what it costs.</summary>
internal sealed class TaskNote
{
    private static readonly TextStyle Handwriting = new() { Size = 32, Color = Looks.OnCream, LineHeight = 1.15f };

    private readonly UiNode offer;
    private readonly Image picture;
    private readonly Label text;
    private readonly UiNode price;
    private readonly Label cost;
    private readonly Label free;
    private readonly UiNode nothing;

    public TaskNote(UiNode paper, Action clicked)
    {
        paper.LocalRotation = 1.2f;
        paper.Add(new Image(Art.Find("interface/panels/note")));
        // The button belongs to the paper and not to the offer, so a tap is also answered while
        // there is no task.
        var button = paper.Add(new Button { Colors = new() { Pressed = Color.FromHex("#EFE6DA") } });
        button.Clicked += clicked;
        PLButton.AddTo(button, opensPopup: true);

        offer = new UiNode("offer", paper).Stretch();
        var frame = offer.Place("frame", -104, 0, 142, 150);
        frame.Add(new Image(Art.Find("interface/panels/mint")));
        picture = new UiNode("picture", frame).Stretch(8).Add(new Image { KeepsAspect = true });
        text = offer.Place("text", 75, 32, 198, 104).Add(new Label { Style = Handwriting, SmallestSize = 27 });
        // Groups the star and the number, so that Show can swap both for the word in the same
        // place with one switch.
        price = new UiNode("price", offer).Stretch();
        price.Place("star", 38, -52, 58, 58).Add(new Image(Art.Find("currency/star")));
        cost = price.Place("cost", 98, -54, 70, 50).Add(new Label { Style = Handwriting with { Size = 40 }, Wraps = false });
        free = offer.Place("free", 75, -52, 176, 50).Add(new Label { Style = Handwriting with { Size = 40, Color = Looks.Accent }, SmallestSize = 27, Wraps = false });
        // The translation component supplies this text, which is why Show only switches the label
        // on or off.
        free.Node.Add(new Pelorin.Utility.TmpTranslation("ui_free"));

        nothing = new UiNode("nothing", paper).Stretch();
        nothing.Place("paw", -104, -4, 110, 110).Add(new Image(Art.Find("effects/paw")) { KeepsAspect = true, Color = Looks.OnCream, Alpha = 0.25f });
        var news = nothing.Place("text", 76, 0, 200, 150).Add(new Label { Style = Handwriting, SmallestSize = 27 });
        news.Node.Add(new Pelorin.Utility.TmpTranslation("ui_no_tasks"));
        // Hangs on the paper itself, and so stays whichever content is active.
        paper.Place("pin", -104, 88, 40, 40).Add(new Image(Art.Find("interface/pin")));
    }

    public void Show(Task? next)
    {
        offer.Active = next != null;
        nothing.Active = next == null;
        // Without a task the old picture and texts remain, but out of sight, as their parent is
        // inactive.
        if (next != null)
        {
            picture.Sprite = Art.Find("TaskIcons/" + next.TaskImage);
            text.Text = LocaUtilities.GetTranslation($"task_{next.Id}");
            cost.Text = $"× {next.TaskCost}";
            // A cost of 3 shows the star with "× 3"; a cost of 0 hides both and shows the free
            // label instead.
            price.Active = next.TaskCost > 0;
            free.Node.Active = !price.Active;
        }
    }
}
