/*
 * Looks up the translation of a key and writes it to the label on the same node, once at the start
 * and again after each event of the localization service. Started subscribes and Destroyed takes
 * the handlers off again, so the service doesn't hold on to a destroyed component.
 */
namespace Vostrel.Services.Translation;

/// <summary>Keeps the text beside it in the player's language.</summary>
public sealed class TextTranslator : Component
{
    private LocalizationService? service;
    private Label? label;

    /// <summary>
    /// Read only when Translate runs, so a key set later shows after the next event.
    /// </summary>
    public string TranslationKey { get; set; } = "";

    protected override void Started()
    {
        service = ServiceManager.FindService<LocalizationService>();
        if (service is null)
        {
            return;
        }

        label = Node.Get<Label>();
        service.EventLocalizationInitialized += Translate;
        service.EventLanguageChanged += Translate;
        // The service may have been initialized before this component started; if not, this call
        // does nothing and the event brings the text.
        Translate();
    }

    protected override void Destroyed()
    {
        if (service is not null)
        {
            service.EventLocalizationInitialized -= Translate;
            service.EventLanguageChanged -= Translate;
        }
    }

    private void Translate()
    {
        if (label is not null && service is { IsInitialized: true })
        {
            label.Text = LocaUtilities.GetTranslation(TranslationKey);
        }
    }
}
