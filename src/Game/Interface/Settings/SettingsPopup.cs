/*
 * Shows the stored settings on opening and writes each change straight back to the account. The
 * two switches also tell the audio service at once, while the quality level is only stored here
 * and QualityHandler applies it on the account's event. A second request to open it while it is
 * shown ends in the empty OnAttemptedReopen of IUniquePopup, so nothing is reloaded.
 */
namespace Pelorin.UI.Popups;

/// <summary>Music, sounds, quality, and everything that players rarely need. Each change counts at once.</summary>
public sealed partial class SettingsPopup : PopupBase, IUniquePopup
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    private static UserAccountDeletionService Deletion => ServiceManager.GetService<UserAccountDeletionService>();

    private static GameSettings Addresses => GameSettings.Current;

    protected override void OnBeforeOpen()
    {
        // Must come before the labels, because ShowQuality reads the level from the slider.
        SetupToggles();
        SetupLabels();
    }

    private static void ToggleBGM(bool isOn)
    {
        Account.SetSettingsBGMActive(isOn);
        Audio.SetBGM(isOn);
    }

    private static void ToggleSFX(bool isOn)
    {
        Account.SetSettingsSFXActive(isOn);
        Audio.SetSFX(isOn);
    }

    private void ChangeQuality(float value)
    {
        var level = (int)value;
        // Compares with the stored level, so a slider event that brings no new level neither
        // stores anything nor rewrites the label.
        if (level != Account.GetQualityLevel())
        {
            Account.SetHighQualityActive(level);
            ShowQuality();
        }
    }

    private static void Open(string address) => Runtime.Platform.Browser.Open(address);

    private static void OnTransferButtonPressed() => ServiceManager.GetService<PLPopupService>().OpenPopup<TransferPopup>();

    private void SetupToggles()
    {
        // Set silently, because otherwise showing the stored values would run the change handlers
        // as if the player had touched them.
        bgmToggle.SetSilently(Account.GetSettingsBGMActive());
        sfxToggle.SetSilently(Account.GetSettingsSFXActive());
        // Levels count from zero: with three of them the slider runs from 0 to 2.
        qualitySlider.Maximum = Runtime.Platform.Quality.Levels.Count - 1;
        qualitySlider.SetSilently(Account.GetQualityLevel());
    }

    private void SetupLabels()
    {
        titleText.Text = Translate("title");
        bgmText.Text = Translate("bgm");
        sfxText.Text = Translate("sfx");
        ShowQuality();
        supportButton.Text = Translate("support");
        transferButton.Text = Translate("transfer");
        dataButton.Text = Translate("data");
        dataPrivacyButton.Text = Translate("dataprivacy");
        termsButton.Text = Translate("terms");
        imprintButton.Text = Translate("imprint");
        deletionButton.Text = $"<u>{Deletion.Texts.DeleteButtonText}</u>";

        var user = ServiceManager.GetService<SavegameService>().UserData;
        factsText.Text = $"{Translate("support_id")}: {user.SupportKey}\t\t{Translate("user_id")}: {user.PaymentId}\n"
            + $"{Translate("cutscene_ids")}: {string.Join(',', Account.GetAvailableCutscenes())}\t\t"
            + $"{Translate("puzzle_id")}: {string.Join(',', Account.GetAvailableLevels())}\n{VersionText.Current}";
    }

    /// <summary>
    /// Takes the level from the slider, not from the account, so the slider must already hold a
    /// valid index. The level's own name is part of the translation key and is also handed over as
    /// the fallback text.
    /// </summary>
    private void ShowQuality()
    {
        var level = Runtime.Platform.Quality.Levels[(int)qualitySlider.Value].Name;
        qualityText.Text = $"{Translate("quality")}\n<size=36>{LocaUtilities.GetTranslationOr($"popup_settings_quality_{level}", level)}</size>";
    }

    private static string Translate(string name) => LocaUtilities.GetTranslation("popup_settings_" + name);
}
