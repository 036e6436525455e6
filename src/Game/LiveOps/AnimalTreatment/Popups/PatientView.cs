/*
 * Builds the room and the patient once, in the constructor; Show only swaps the sprite, so the
 * node and its breathing animation stay as they are.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>The corner of the treatment room in which a patient sits. It breathes.</summary>
internal sealed class PatientView
{
    private const float Height = 380;

    private readonly Image patient;

    public PatientView(PopupSection section)
    {
        Room = new UiNode("room", section.Card) { Size = new(100, Height) };
        Room.Add(new LayoutElement { FlexibleWidth = 1, PreferredHeight = Height });
        Room.Add(new Image(Art.Find("patients/room")));
        var node = new UiNode("patient", Room) { Size = new(Height + 40), Pivot = new(0.5f, 0) };
        // Pivot and anchor are both at the bottom centre, so each breath grows upwards and the
        // feet stay put.
        node.AnchorTo(0.5f, 0).AnchoredPosition = new(0, 4);
        patient = node.Add(new Image { KeepsAspect = true });
        node.Add<AnimationMachine>().AddState(
            "breathing", new Clip(2.6f).Loop().Scale(node, (0, 1), (1.1f, 1.022f), (2.6f, 1)));
    }

    public UiNode Room { get; }

    public void Show(Sprite? picture) => patient.Sprite = picture;
}
