/*
 * Shows the name tag on the speech box. Build creates it once with the box; Setup then colours it,
 * moves it to the speaker's side and writes the translated name.
 */
namespace Pelorin.Overworld.Dialogues.UInterface;

/// <summary>The name of the one who speaks, in a colour of his own and on his side of the box.</summary>
public sealed class DialogueHeader : Component
{
    /// <summary>So many cutscenes it takes until the player knows the dog.</summary>
    private const int CutscenesWithStrangeDog = 3;

    private static readonly Color Others = Color.FromHex("#2D9C97");

    /// <summary>
    /// Whoever is not listed gets the colour in Others.
    /// </summary>
    private static readonly Dictionary<CharacterId, Color> NametagColors = new()
    {
        [CharacterId.RivodaCasual] = Color.FromHex("#FF688C"),
        [CharacterId.RivodaCoat] = Color.FromHex("#FF688C"),
        [CharacterId.Dog] = Color.FromHex("#E8912F"),
        [CharacterId.Doerte] = Color.FromHex("#8C64BE"),
        [CharacterId.Notary] = Color.FromHex("#426EC2"),
        [CharacterId.Luise] = Color.FromHex("#FF6A00"),
        [CharacterId.Max] = Color.FromHex("#1E9ADE"),
        [CharacterId.Marille] = Color.FromHex("#E62E2E"),
        [CharacterId.Arnold] = Color.FromHex("#2E9023"),
        [CharacterId.Richard] = Color.FromHex("#22BAAA"),
    };

    private Image npcNameBackground = null!;
    private Label npcNameText = null!;

    public static DialogueHeader Build(UiNode box)
    {
        var tag = new UiNode("name", box) { Size = new(330, 78) };
        var text = new UiNode("text", tag).Stretch(24, 4, 24, 8);
        return tag.Add(new DialogueHeader
        {
            npcNameBackground = tag.Add(new Image(Art.Find("interface/dialogue/name-tag"))),
            npcNameText = text.Add(new Label { SmallestSize = 28, Wraps = false }),
        });
    }

    /// <summary>
    /// DialogueBox calls this only when a line starts while the box is closed. In an open box the
    /// tag keeps the former name, side and colour.
    /// </summary>
    public void Setup(CharacterId speakerId, NPCImage? portrait)
    {
        var color = NametagColors.GetValueOrDefault(speakerId, Others);
        // Only a speaker on the right gets 1; without a portrait, or with one still outside, the
        // tag goes to the left.
        var side = portrait?.OwnPosition == SpeakerPosition.Right ? 1 : 0;
        var tag = (UiNode)Node;
        // Mirrored about the middle: with a width of 330 the offset is 44 + 165 = 209, positive
        // from the left corner and negative from the right.
        tag.AnchorTo(side, 1).AnchoredPosition = new((side == 0 ? 1 : -1) * (44 + tag.Width / 2), 3);
        npcNameBackground.Color = color;
        npcNameText.Style = new() { Size = 46, BottomColor = Color.Lerp(Color.White, color, 0.12f), Outline = Color.Lerp(color, Color.Black, 0.5f) };
        npcNameText.Text = LocaUtilities.GetTranslation(IsStranger(speakerId) ? $"character_{speakerId}_unknown" : $"character_{speakerId}");
    }

    /// <summary>
    /// With 3 finished cutscenes the dog is still a stranger; from 4 on it has its name. For the
    /// others the account is not even asked.
    /// </summary>
    private static bool IsStranger(CharacterId id) =>
        id == CharacterId.Dog && ServiceManager.GetService<PlayerAccountService>().GetFinishedCutscenes().Count <= CutscenesWithStrangeDog;
}
