/*
 * Builds the popup's header and close button and one card each for input, waiting and response,
 * and keeps them in fields. The rest of the class fills in the texts and shows one card at a time
 * through SetState. Those fields are null until BuildLayout has run, so it must come before the
 * popup opens.
 */
namespace Pelorin.UI.Popups;

public sealed partial class TransferPopup
{
    private Label headerText = null!;
    private Label inputContentText = null!;
    private Label waitContentText = null!;
    private Label responseContentText = null!;
    private Label responseFailContentText = null!;
    private InputField inputField = null!;
    private PLButton confirmButton = null!;
    private Button closeButton = null!;
    private UiNode inputState = null!;
    private UiNode waitState = null!;
    private UiNode responseState = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        closeButton = frame.AddCloseButton(OnClickClose);

        var input = frame.AddColumn();
        inputState = input.Card;
        inputContentText = input.AddText();
        inputField = (frame.Looks.Field with { Alignment = 0.5f }).Build(input.Card, "token", new(560, 120));
        // This also fires when the player merely leaves the field, so the handler submits only if
        // Enter went down.
        inputField.EditingEnded += OnEditingEnded;
        confirmButton = input.AddButton(ButtonColor.Green, OnInputEnded);

        var wait = frame.AddColumn();
        waitState = wait.Card;
        waitContentText = wait.AddText();
        wait.AddSpinner();

        var response = frame.AddColumn();
        responseState = response.Card;
        responseContentText = response.AddText(56);
        responseFailContentText = response.AddText(36);
    }
}
