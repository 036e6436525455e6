namespace Pelorin.UI.Popups;

/// <summary>A letter from a friend of the clinic, or news from the makers of the game.</summary>
public sealed partial class PLNewsPopup : PopupBase<NewsPopupData>
{
    protected override void OnBeforeOpen()
    {
        headerText.Text = Data.Header;
        contentText.Text = Data.Description;
        content.Show(contentText.TextSize.Y);
        content.Node.Active = Data.Description.Length > 0;
        urlButton.Text = Data.UrlIdentifier;
        urlButton.Node.Active = Data.Url != null;
        picture.Show(Data.Sprite);
    }

    private void OpenUrl() => Data.DelegateOpenNewsUrl?.Invoke(Data);
}
