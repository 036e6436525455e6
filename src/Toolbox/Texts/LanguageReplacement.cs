namespace Vostrel.Services.Languages;

/// <summary>Shows something else in some languages, such as a picture with a word in it.</summary>
public abstract class LanguageReplacement : Component
{
    private LanguageService? service;

    protected override void Started()
    {
        if (ServiceManager.HasService<LanguageService>())
        {
            service = ServiceManager.GetService<LanguageService>();
            service.EventLoadedLanguageData += TryApplyReplacement;
            service.EventUsedLanguageChanged += TryApplyReplacement;
        }
    }

    protected override void Destroyed()
    {
        if (service is not null)
        {
            service.EventLoadedLanguageData -= TryApplyReplacement;
            service.EventUsedLanguageChanged -= TryApplyReplacement;
        }
    }

    protected abstract void TryApplyReplacement();
}
