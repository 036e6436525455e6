/*
 * Builds the question's card and keeps the parts whose text or visibility depends on the data.
 * BuildLayout has to run before OnBeforeOpen, which fills these fields and calls ShowIcon and
 * ShowDog; until then they are null in spite of their types.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AllowCancelPopup
{
    private Label headerText = null!;
    private Label contentText = null!;
    private Image iconImage = null!;
    private PLButton allowButton = null!;
    private PLButton cancelButton = null!;
    private Button closeButton = null!;
    private UiNode dogHeadHappy = null!;
    private UiNode dogHeadSad = null!;
    private UiNode[] dogHeadPaws = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        // Both dogs are built at the same place, and ShowDog leaves at most one of them active.
        // The head's height counts active figures only, so without a dog the card keeps no room
        // for one above it.
        dogHeadHappy = frame.AddDog("eyes-happy", "muzzle-laugh");
        dogHeadSad = frame.AddDog("eyes-sad", "muzzle-sad");
        headerText = frame.AddRibbon();
        dogHeadPaws = frame.AddPaws();
        closeButton = frame.AddCloseButton(OnClickClose);
        iconImage = frame.AddPicture(new(180));
        iconImage.Node.Add(new ObjectPunchScale
        {
            AutoStartDelay = 0.6f,
            StartScale = Vector2.One,
            StartFade = 1,
            PunchScale = new(0.14f),
            PunchSeconds = 0.6f,
            Vibrato = 7,
            Elasticity = 0,
            PauseSeconds = 0.7f,
        });
        contentText = frame.AddText();
        var buttons = frame.AddRow();
        cancelButton = buttons.AddButton(ButtonColor.Coral, OnClickCancel);
        allowButton = buttons.AddButton(ButtonColor.Green, OnClickAllow);
    }

    private void ShowIcon(string? name)
    {
        // Without a name the picture is switched off and its sprite left as it was.
        iconImage.Node.Active = !string.IsNullOrEmpty(name);
        if (iconImage.Node.Active)
        {
            iconImage.Sprite = Art.Find("Icons/" + name!);
        }
    }

    private void ShowDog(DogHeadType mood)
    {
        dogHeadHappy.Active = mood == DogHeadType.Happy;
        dogHeadSad.Active = mood == DogHeadType.Sad;
        foreach (var paw in dogHeadPaws)
        {
            // The paws belong to either head, so only None hides them.
            paw.Active = mood != DogHeadType.None;
        }
    }
}
