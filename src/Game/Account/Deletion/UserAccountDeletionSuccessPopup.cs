namespace Vostrel.Services.UserAccountDeletion;

/// <summary>There is nothing left to play with.</summary>
public sealed class UserAccountDeletionSuccessPopup : BasePopup<BasePopupData>;
