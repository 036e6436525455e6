namespace Vostrel.Services.UserAccountDeletion;

/// <summary>What is said in one language to a player who wants to go.</summary>
public sealed class LanguageEntry
{
    /// <summary>Two small letters.</summary>
    public string Langcode { get; set; } = "";

    public string PopupHeaderText { get; set; } = "";

    public string DefaultPopupText { get; set; } = "";

    /// <summary>For accounts that are also good for the makers' other games.</summary>
    public string PortalPopupText { get; set; } = "";

    public string ConfirmationText { get; set; } = "";

    public string DefaultButtonText { get; set; } = "";

    public string PortalButtonText { get; set; } = "";

    /// <summary>On the button in the settings that leads here.</summary>
    public string DeleteButtonText { get; set; } = "";

    public string DeletionSuccessfulText { get; set; } = "";

    public string DeletionErrorText { get; set; } = "";
}
