using Pelorin.UI.Popups;

namespace Pelorin.Tests.Ui;

public sealed class PopupLookTests
{
    private readonly PopupStage stage = new();

    [Fact]
    public void Questions()
    {
        stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new()
        {
            HeaderText = "Leaving already?",
            ContentText = "The animals will miss you.",
            AllowText = "Stay",
            CancelText = "Quit",
            AllowAction = () => { },
            CancelAction = () => { },
            DogHeadType = DogHeadType.Sad,
            Icon = "Heart",
            ShowCloseButton = true,
        });
        stage.Look("question");
    }
}
