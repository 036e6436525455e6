namespace Vostrel.Services.Languages;

/// <summary>Shows something else in some languages, such as a picture with a word in it.</summary>
public abstract class LanguageReplacement : Component
{
    private LanguageService? service;

    protected override void Started()
    {
        service = ServiceManager.FindService<LanguageService>();
        service?.EventLoadedLanguageData += TryApplyReplacement;
        service?.EventUsedLanguageChanged += TryApplyReplacement;
    }

    protected override void Destroyed()
    {
        service?.EventLoadedLanguageData -= TryApplyReplacement;
        service?.EventUsedLanguageChanged -= TryApplyReplacement;
    }

    protected abstract void TryApplyReplacement();
}
