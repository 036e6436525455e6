using System.Globalization;

namespace Assets.Scripts.UI.Popups;

/// <summary>
/// Asks how many stars the game is worth. Who gives few is led to the makers, who gives many to the store.
/// </summary>
public sealed partial class EvaluationPopup : PopupBase
{
    private const int None = -1;
    private const int FirstForStore = 2;

    /// <summary>The index of the last star that is lit; it stays when the popup closes.</summary>
    private int rating = None;

    /// <summary>Which of the four moods goes with the stars.</summary>
    private int Mood => rating == None ? 0 : rating / 2 + 1;

    protected override void OnBeforeOpen() => ShowRating();

    private void OnStarPressed(int starIndex)
    {
        rating = starIndex;
        ShowRating();
    }

    private void OnPressedRatingButton()
    {
        if (rating < FirstForStore)
        {
            SupportSite.OpenFeedback();
        }
        else
        {
            Runtime.Platform.Browser.Open(GameSettings.Current.StoreLinkPrefix + Bootstrap.AndroidId);
        }

        ServiceManager.GetService<PlayerAccountService>().SetRatingGiven(true);
    }

    private void ShowRating()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_evaluation_title");
        confirmButton.Text = LocaUtilities.GetTranslation("popup_evaluation_button_rating_" + rating.ToString(CultureInfo.InvariantCulture));
        speechText.Text = LocaUtilities.GetTranslation(
            "popup_evaluation_content_rating_" + (rating == None ? "no_selection" : Mood - 1));
        vet.Show(Faces[Mood]);
        confirmButton.Button.Interactable = rating != None;
        for (var i = 0; i < starToggles.Length; i++)
        {
            starToggles[i].SetSilently(rating >= i);
        }
    }
}
