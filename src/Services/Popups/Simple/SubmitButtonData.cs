/*
 * Looks its caption up once, when made; a Text set later replaces it.
 */
namespace Vostrel.Services.Popups;

/// <summary>The way on.</summary>
public sealed class SubmitButtonData : BasePopupButtonData
{
    public SubmitButtonData() => Text = LocaUtilities.GetTranslation("btn_submit");
}
