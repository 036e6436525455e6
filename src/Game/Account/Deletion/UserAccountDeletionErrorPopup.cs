namespace Vostrel.Services.UserAccountDeletion;

/// <summary>The player still has everything, and may go on playing.</summary>
public sealed class UserAccountDeletionErrorPopup : BasePopup<BasePopupData>;
