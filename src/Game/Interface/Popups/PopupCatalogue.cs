/*
 * Fills a template catalogue with factories that build popups in code. AddTo only hands over
 * delegates, so a popup and its nodes come into being when a delegate is called: PopupFrame.Build
 * then makes the popup, its stage and its card, and runs its BuildLayout. Each path begins with
 * Folder and ends in the class name, unless another name is given. Renaming a popup class
 * therefore changes its path too, and a lookup by the old one no longer matches.
 */
using Vostrel.FullscreenPopups;

namespace Pelorin.UI.Popups;

/// <summary>
/// All popups of the game by the names of their templates. A new one is a class derived from <see cref="PopupBase"/>, with
/// its looks in <c>BuildLayout</c>, its contents in <c>OnBeforeOpen</c>, and a line in here.
/// </summary>
internal static class PopupCatalogue
{
    public const string Folder = "Prefabs/Interface/Popup";

    public static void AddTo(TemplateCatalogue templates)
    {
        Add<AllowCancelPopup>();
        Add<AnimalTreatmentAlbumPopup>();
        Add<AnimalTreatmentGameOverPopup>();
        Add<AnimalTreatmentLostPopup>();
        Add<AnimalTreatmentStartPopup>();
        Add<AnimalTreatmentTeaserPopup>();
        Add<AnimalTreatmentTutorialPopup>();
        Add<AnimalTreatmentWonPopup>();
        Add<BoosterOfferPopup>();
        Add<BoosterPopup>();
        Add<BuyLifePopup>();
        Add<BuyTurnsPopup>();
        Add<CheatPopup>();
        Add<ConnectionErrorPopup>();
        Add<CreateLevelDataPopup>();
        Add<DailyLoginBonusPopup>();
        Add<DecisionPopup>();
        Add<EndPopup>();
        Add<ErrorPopup>();
        Add<ErrorTextPopup>();
        Add<EvaluationPopup>();
        Add<FirstPaymentBonusPopup>();
        Add<HotDealsPopup>();
        Add<LootboxPopup>();
        Add<NoPaymentPopup>();
        Add<PaymentWaitPopup>();
        Add<PiggyBankPopup>();
        Add<PaymentEventPopup>();
        Add<PLNewsPopup>();
        Add<Popup>();
        Add<PremiumShopPopup>();
        Add<RewardPopup>();
        Add<SDKAndroidDefaultPopup>();
        Add<SeasonpassBuyRankPopup>();
        // Its path ends in the constant of the class instead of the type name.
        Add<SeasonpassBuyTrackPopup>(SeasonpassBuyTrackPopup.DiamondTemplate);
        Add<SeasonpassEndPopup>();
        Add<SeasonpassPopup>();
        Add<SeasonpassStartPopup>();
        Add<SettingsPopup>();
        Add<SimplePopup>();
        Add<StarterPackagePopup>();
        Add<StorePopup>();
        Add<StoryChallengeLostPopup>();
        Add<StoryChallengeStartPopup>();
        Add<StoryChallengeWonPopup>();
        Add<StorylinePopup>();
        Add<TaskPopup>();
        Add<TransferPopup>();
        Add<TutorialPopup>();
        Add<UserAccountDeletionErrorPopup>();
        Add<UserAccountDeletionRequestPopup>();
        Add<UserAccountDeletionSuccessPopup>();
        // One class stands under a path for each enum name, so a new enum member gets its path
        // without a line in here.
        foreach (var type in Enum.GetNames<ContentProgressType>())
        {
            Add<ContentFinishedPopup>($"{type}Popup");
        }

        foreach (var (kind, look) in StartPopupLook.ByKind)
        {
            // The look has to be set before Build, which already runs BuildLayout. Each round of
            // the loop has its own look, so the delegates don't share one.
            templates.Add($"{Folder}/LevelStartPopup{kind}", () => PopupFrame.Build(new StartPopup { Look = look }));
        }

        // Without a name, StorePopup gets "Prefabs/Interface/Popup/StorePopup".
        void Add<T>(string? name = null) where T : PopupBase, new() =>
            templates.Add($"{Folder}/{name ?? typeof(T).Name}", PopupFrame.Build<T>);
    }
}
