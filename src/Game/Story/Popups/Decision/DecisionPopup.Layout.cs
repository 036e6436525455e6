/*
 * Builds the popup in which one variation of a Thing is chosen, and redraws its changing parts.
 * BuildLayout makes the buttons and the empty row; ShowPage fills that row with the items of the
 * current page. It ends with ShowSelection, which passes selectedId to those items and sets
 * whether the place button can be pressed. The arrows go through Turn, and the items get
 * HandleNewSelection as their callback.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Pelorin.UI.Popups;

public sealed partial class DecisionPopup
{
    private readonly List<DecisionItem> items = [];
    private PopupSection row = null!;
    private PLButton placeButton = null!;
    private Button cancelButton = null!;
    private Button leftButton = null!;
    private Button rightButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.StandAtBottom();
        cancelButton = frame.AddCloseButton(OnClickClose);
        row = frame.AddRow(spacing: 34);
        leftButton = AddArrow(frame, "arrow-left", 0, () => Turn(-1));
        rightButton = AddArrow(frame, "arrow-right", 1, () => Turn(1));
        placeButton = frame.AddMainButton(OnPlaceButtonClicked);
    }

    private static Button AddArrow(PopupFrame frame, string icon, float side, Action clicked)
    {
        var button = frame.Looks.RoundButton(ButtonColor.Teal).Build(frame.Card, icon, new(110));
        // Keeps the arrow out of the card's layout, so that its anchor decides where it stands:
        // side 0 is the left edge, 1 the right.
        button.Node.Add(new LayoutElement { IsIgnored = true });
        ((UiNode)button.Node).AnchorTo(side, 0.62f).AnchoredPosition = Vector2.Zero;
        new UiNode("icon", button.Face).Stretch(6).Add(new Image(Find($"icons/{icon}")) { KeepsAspect = true });
        PLButton.AddTo(button);
        button.Clicked += clicked;
        return button;
    }

    private static Sprite? Find(string name) => Runtime.Platform.Assets.Get<Sprite>("interface", name);

    private void ShowPage()
    {
        // Nodes and list are emptied together, or ShowSelection would go on toggling items whose
        // nodes are destroyed.
        row.Card.DestroyChildren();
        items.Clear();
        // Ids begin at 1, because a selectedId of 0 means that nothing is chosen. With 6 to a
        // page, page 0 covers ids 1 to 6 and page 1 covers 7 to 12, cut off before
        // Variations.Count.
        var first = 1 + page * NumberPerPage;
        for (var id = first; id < Math.Min(first + NumberPerPage, Thing.Variations.Count); id++)
        {
            // An empty variation gets no item but still uses up its id, so a page can show fewer
            // than NumberPerPage.
            if (Thing.Variations[id].Length > 0)
            {
                items.Add(DecisionItem.Build(row, Thing, id, PriceOf(id), HandleNewSelection));
            }
        }

        leftButton.Node.Active = rightButton.Node.Active = PageCount > 1;
        ShowSelection();
    }

    private void ShowSelection()
    {
        foreach (var item in items)
        {
            item.ToggleSelected(selectedId);
        }

        placeButton.Button.Interactable = selectedId != 0;
    }

    /// <summary>A moment for the player to enjoy it.</summary>
    private void Celebrate()
    {
        Spotlight.Celebrate(Thing);
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.StarReceive, SoundBus.SFX, volume: 0.8f);
    }
}
