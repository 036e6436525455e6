namespace Vostrel.Services.UserAccountDeletion;

/// <param name="Header">On the ribbon.</param>
/// <param name="Description">What will be gone.</param>
/// <param name="Confirmation">What the player ticks first.</param>
/// <param name="Button">On the button that does it.</param>
/// <param name="OnClickAccept">Called when the player means it.</param>
public sealed record UserAccountDeletionRequestPopupData(
    string Header, string Description, string Confirmation, string Button, Action OnClickAccept) : IPopupData;
