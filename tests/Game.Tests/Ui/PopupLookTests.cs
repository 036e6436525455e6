/*
 * Opens general popups, a question with two answers and the two about a missing connection, and
 * lets the stage's Look draw them and check their texts. The constructor of the stage has brought
 * the game to its scene before a test opens anything.
 */
using Pelorin.UI.Popups;
using Vostrel.Engine.Application;
using Vostrel.Services.Translation.Utility;

namespace Pelorin.Tests.Ui;

/// <summary>Every popup with its longest usual texts, at every shape of window.</summary>
public sealed class PopupLookTests
{
    private readonly PopupStage stage = new();

    [Theory]
    [InlineData(DogHeadType.None)]
    [InlineData(DogHeadType.Happy)]
    [InlineData(DogHeadType.Sad)]
    public void Question(DogHeadType mood)
    {
        // The mood also picks the other parts: None has no icon but a close button, Happy has the
        // heart and no close button, Sad has both.
        stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
        {
            HeaderText = "popup_close_game_title".Translate(),
            ContentText = "popup_close_game_content".Translate(),
            AllowText = "popup_close_game_close_popup_button".Translate(),
            CancelText = "popup_close_game_close_game_button".Translate(),
            AllowAction = () => { },
            CancelAction = () => { },
            DogHeadType = mood,
            Icon = mood == DogHeadType.None ? null : "Heart",
            ShowCloseButton = mood != DogHeadType.Happy,
        });
        stage.Look($"question-{mood}".ToLowerInvariant());
    }

    [Fact]
    public void NoInternet()
    {
        Bootstrap.ShowNoInternetPopup();
        stage.Look("no-internet");
    }

    [Fact]
    public void ConnectionError()
    {
        // The network is cut before the popup opens, so it finds no connection from its first
        // frame.
        stage.Game.Runtime.Platform.Network.Override = Reachability.None;
        stage.Popups.OpenPopup<ConnectionErrorPopup>();
        stage.Look("connection-error");
    }
}
