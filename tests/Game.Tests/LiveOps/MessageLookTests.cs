/*
 * Opens each kind of message popup with shipped and with extreme content and hands it to the
 * stage's Look under a name. ShippedLetters takes the letters from the game's own assets and shows
 * each as its kind demands; WhatServersMaySend makes up news, a gift and a campaign. The Show
 * methods open a popup and look at it at once, and CloseAll clears the stage before the next one.
 */
using Vostrel.FullscreenPopups;
using Letter = Vostrel.Services.Backend.Letter;
using PaymentEventData = Vostrel.FullscreenPopups.PaymentEventData;

namespace Pelorin.Tests.LiveOps;

/// <summary>Everything that friends of the clinic and servers send, at every shape of window.</summary>
public sealed class MessageLookTests
{
    /// <summary>
    /// The test framework makes a new instance for each test, so the two tests do not share a
    /// stage.
    /// </summary>
    private readonly PopupStage stage = new();

    [Fact]
    public void ShippedLetters()
    {
        // Read from the assets, so a letter added there is looked at without a change here.
        foreach (var letter in JsonText.Read<List<Letter>>(stage.Game.Runtime.Platform.Assets.Get<string>("Configs/Letters")!)!)
        {
            switch (letter.Kind)
            {
                case LetterKind.Letter:
                    // A letter may do without a picture: Art.Find may give null here, while a
                    // postcard needs its texture.
                    Show(new NewsPopupData { Header = letter.Title, Description = letter.Text, Sprite = Art.Find(letter.Picture) }, letter.Id);
                    break;
                case LetterKind.Gift:
                    // The letter names only a package. What is in it comes from the reward
                    // service, and a package without rewards fails here.
                    var goods = StartedGame.Get<RewardService>().GetRewardsWithCost(letter.Package)!.Rewards;
                    StartedGame.Get<RewardService>().OpenRewardPopup(goods, RewardPopupSource.Gift, headerKey: letter.Title, contentKey: letter.Text);
                    stage.Look(letter.Id);
                    break;
                case LetterKind.Postcard:
                    Show(new PaymentEventData { EventId = letter.Id, BackgroundTexture = Art.Find(letter.Picture)!.Texture, ForceConfirmation = true });
                    break;
            }

            // Without this the next popup would open on top of this one.
            CloseAll();
        }
    }

    [Fact]
    public void WhatServersMaySend()
    {
        Show(new NewsPopupData { Header = "The clinic has a new roof", Description = "Come and see.", Url = "https://clinic.example", UrlIdentifier = "To our page" }, "news");
        CloseAll();
        // Twenty times 65 characters, so 1300 in all: far more than a popup holds at a glance. The
        // long gift uses the same text.
        var story = string.Concat(Enumerable.Repeat("The clinic has a new roof, and everybody has helped to build it. ", 20));
        Show(new NewsPopupData { Header = "A long story", Description = story, Sprite = Art.Find("mail/soup"), Url = "https://clinic.example", UrlIdentifier = "To our page" }, "long-news");
        CloseAll();
        StartedGame.Get<RewardService>().OpenRewardPopup([new(RewardType.Hammer, 1, DisplayType.SmallItem)], RewardPopupSource.Gift, headerKey: "Thank you!", contentKey: story);
        stage.Look("long-gift");
        CloseAll();
        // Has what postcards leave out: a timer with <TIME> in its text, a colour behind the
        // picture, an icon and a texture for the button. The end is three days ahead, so there is
        // time to show.
        Show(new PaymentEventData
        {
            EventId = "campaign",
            BackgroundTexture = Art.Find("mail/powerups")!.Texture,
            BackgroundColor = Color.FromHex("#B7E4F0"),
            ShowTimer = true,
            TranslatedText = "Ends in <TIME>",
            EventEndDate = TestClock.UtcNow.AddDays(3),
            EventIcon = Art.Find("mail/soup")!.Texture,
            ButtonTexture = Art.Find("mail/soup")!.Texture,
        });
    }

    private void Show(NewsPopupData news, string name)
    {
        stage.Popups.OpenPopup<PLNewsPopup, NewsPopupData>(news);
        stage.Look(name);
    }

    private void Show(PaymentEventData campaign)
    {
        // The button gets its text here, because the campaign's own data does not hold it. The
        // look is named after the event's id.
        stage.Popups.OpenPopup<PaymentEventPopup, PaymentEventPopupData>(new(campaign, "popup_fullscreen_none_action".Translate()));
        stage.Look(campaign.EventId);
    }

    private void CloseAll()
    {
        // The pattern matches as long as the list is not empty and takes the last popup first. The
        // loop relies on ForceCloseInstant removing the popup at once; one that lingered would
        // keep it going forever.
        while (stage.Popups.GetActivePopups() is [.., var last])
        {
            last.ForceCloseInstant();
        }
    }
}
