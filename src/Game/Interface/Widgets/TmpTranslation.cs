namespace Pelorin.Utility;

/// <summary>Writes the text of a key on the label of its node, as soon as there are texts.</summary>
public sealed class TmpTranslation(string key) : Component
{
    protected override void Created()
    {
        var texts = ServiceManager.GetService<LocalizationService>();
        if (texts.IsInitialized)
        {
            Show();
        }
        else
        {
            texts.EventLocalizationInitialized += Show;
        }
    }

    protected override void Destroyed() => ServiceManager.GetService<LocalizationService>().EventLocalizationInitialized -= Show;

    private void Show() => Node.Get<Label>()!.Text = LocaUtilities.GetTranslation(key);
}
