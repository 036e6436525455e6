/*
 * Fills the ServiceManager: one set of services for the whole run, a few late ones, and one set
 * for each kind of scene that has its own. Created calls RegisterGlobalServices before it connects
 * handlers to any service, and RegisterLateServices once it has started the initialisation.
 * RegisterLocalServices runs for each loaded scene and picks a set by the scene's name. Local
 * services go through RegisterLocalService, which notes them down so that UnregisterLocalServices
 * can remove them before the scene changes; those registered directly with the manager are not
 * noted and stay.
 */
namespace Pelorin;

/// <summary>Which services there are, and in which order they hear of everything.</summary>
public sealed partial class Bootstrap
{
    /// <summary>
    /// ListenToAccount, ChooseSavegameServer and the rest of Created fetch services from this set
    /// straight afterwards, so whatever they use has to be registered here, not late or with a
    /// scene.
    /// </summary>
    private static void RegisterGlobalServices()
    {
        ServiceManager.Register<LocalizationService>();
        ServiceManager.Register<LanguageService>();
        ServiceManager.Register<LoadingScreenService>();
        ServiceManager.Register<FadeOverlayService>();
        // BackKeyIsFree asks for this one and for TutorialService in whatever scene Escape is
        // released, so neither can be local.
        ServiceManager.Register<IntroService>();
        ServiceManager.Register<LoadingService>();
        ServiceManager.Register<SerializationService>();
        // Hands its result to a callback, as IntroService uses it for the story pictures, while
        // PelorinResourceService further down returns its result at once.
        ServiceManager.Register<ResourceService>();
        // In DevMode, ChooseSavegameServer points this one at the developers' server before the
        // initialisation begins.
        ServiceManager.Register<SavegameService>();
        ServiceManager.Register<TimeService>();
        ServiceManager.Register<SavegameNotificationService>();
        // FatalError saves through this one after a failure in any scene, so it must not go away
        // with one.
        ServiceManager.Register<SaveLoadService>();
        ServiceManager.Register<PelorinResourceService>();
        ServiceManager.Register<PLNewsService>();
        ServiceManager.Register<SeasonpassService>();
        ServiceManager.Register<UpdateService>();
        ServiceManager.Register<SavegamePaymentService>();
        ServiceManager.Register<PLLocationService>();
        ServiceManager.Register<PLPaymentService>();
        ServiceManager.Register<BuffService>();
        ServiceManager.Register<PLSupportSessionService>();
        ServiceManager.Register<CutscenePreviewService>();
        ServiceManager.Register<ArtworkOverlayService>();
        ServiceManager.Register<PLExceptionService>();
        ServiceManager.Register<PLPopupService>();
        // Its EventBeforeSceneChange is what clears out the local services, so it has to outlive
        // them.
        ServiceManager.Register<PelorinSceneService>();
        ServiceManager.Register<CurrencyService>();
        ServiceManager.Register<ConfigWrapper>();
        ServiceManager.Register<TutorialService>();
        ServiceManager.Register<PlayerAccountService>();
        ServiceManager.Register<RewardService>();
        ServiceManager.Register<OfflineTimeSimulationService>();
        ServiceManager.Register<PlayerLifeSerialService>();
        ServiceManager.Register<PlayerLifeService>();
        ServiceManager.Register<PLGameStatsService>();
        ServiceManager.Register<StarterPackagesService>();
        ServiceManager.Register<PLPlayerStatService>();
        ServiceManager.Register<MobilePushNotificationsService>();
        ServiceManager.Register<AdjustService>();
        ServiceManager.Register<FirebaseService>();
        ServiceManager.Register<GooglePlayConsentService>();
        ServiceManager.Register<EngineAnalyticsConsentService>();
        ServiceManager.Register<SDKConsentService>();
        ServiceManager.Register<UserAccountDeletionService>();
    }

    /// <summary>They take part in the first initialisation pass, but meet the others only with the first scene.</summary>
    private static void RegisterLateServices()
    {
        // IntroService looks this one up anew at each use instead of keeping it, so it can be
        // registered later than IntroService.
        ServiceManager.Register<PLAudioService>();
        ServiceManager.Register<AddressableAssetCacheService>();
        ServiceManager.Register<AnimalTreatmentService>();
        ServiceManager.Register<ContentProgressService>();
    }

    private void RegisterLocalServices(string sceneName)
    {
        // A scene without a case here gets nothing of its own and has only the global and late
        // services. A new scene that needs more must get a case, and its set must use
        // RegisterLocalService, or its services would stay behind when the scene is left.
        switch (sceneName)
        {
            case SceneNames.Environment:
                RegisterOverworldServices();
                break;
            case SceneNames.Minigame:
                RegisterLevelServices();
                break;
            case SceneNames.Editor:
                RegisterEditorServices();
                break;
            case SceneNames.LevelEditor:
                RegisterLevelEditorServices();
                break;
        }
    }

    /// <summary>
    /// MainUIService is in the level set too, and CmdListService and StorylineService are in both
    /// editor sets. Going from here to a level therefore removes one MainUIService and registers
    /// another, so nobody should hold on to the old one across the change.
    /// </summary>
    private void RegisterOverworldServices()
    {
        RegisterLocalService<CmdListService>();
        RegisterLocalService<StorylineService>();
        RegisterLocalService<TaskService>();
        RegisterLocalService<DialogueService>();
        RegisterLocalService<StoryChallengeService>();
        RegisterLocalService<GiftingService>();
        RegisterLocalService<FirstPaymentBonusService>();
        RegisterLocalService<DailyLoginRewardService>();
        RegisterLocalService<PaymentEventService>();
        RegisterLocalService<PaymentEventHelperService>();
        RegisterLocalService<HotDealsService>();
        RegisterLocalService<CharacterAudioService>();
        RegisterLocalService<PathService>();
        RegisterLocalService<EnvironmentService>();
        RegisterLocalService<StartPopupService>();
        RegisterLocalService<OverworldCameraService>();
        RegisterLocalService<CharacterBonesService>();
        RegisterLocalService<CharacterService>();
        RegisterLocalService<UIAudioService>();
        RegisterLocalService<BlackScreenService>();
        RegisterLocalService<SideMenuService>();
        RegisterLocalService<MainUIService>();
        RegisterLocalService<DialogueInterfaceService>();
        RegisterLocalService<OverworldTrackedUIService>();
        RegisterLocalService<EvaluationService>();
        RegisterLocalService<ClinicVisitService>();
    }

    private void RegisterLevelServices()
    {
        RegisterLocalService<LevelConfigService>();
        RegisterLocalService<BubbleFactoryService>();
        RegisterLocalService<GameService>();
        RegisterLocalService<BubbleSpawnService>();
        RegisterLocalService<LevelService>();
        RegisterLocalService<BubbleService>();
        // PrepareFeatures takes the presence of this one as the sign that a level is being played,
        // and then leaves an unfinished level alone. Registered in another set, it would keep that
        // scene from settling such a level.
        RegisterLocalService<EndScreenService>();
        RegisterLocalService<BubbleFadeService>();
        RegisterLocalService<BoosterService>();
        RegisterLocalService<SoapBubbleService>();
        RegisterLocalService<MultiplierCellService>();
        RegisterLocalService<ConveyorBeltService>();
        RegisterLocalService<PadlockAndKeyService>();
        RegisterLocalService<FlowerShelfService>();
        RegisterLocalService<CarpetCellService>();
        RegisterLocalService<TimeScaleService>();
        RegisterLocalService<CoinService>();
        RegisterLocalService<FireworkService>();
        RegisterLocalService<BubbleConnectionService>();
        RegisterLocalService<PowerupService>();
        RegisterLocalService<BorderService>();
        RegisterLocalService<LineDrawerService>();
        RegisterLocalService<BubbleSoundService>();
        RegisterLocalService<EffectTextService>();
        RegisterLocalService<LastChanceService>();
        RegisterLocalService<AvatarService>();
        RegisterLocalService<LevelBackgroundService>();
        RegisterLocalService<MainUIService>();
        RegisterLocalService<InterfaceService>();
        RegisterLocalService<ObjectiveService>();
    }

    private void RegisterEditorServices()
    {
        RegisterLocalService<CmdListService>();
        RegisterLocalService<StorylineService>();
        RegisterLocalService<TaskService>();
        RegisterLocalService<LevelConfigDataService>();
    }

    /// <summary>
    /// Shares CmdListService, StorylineService and LevelConfigDataService with the other editor,
    /// but has no TaskService, so code used by both can't count on that one.
    /// </summary>
    private void RegisterLevelEditorServices()
    {
        RegisterLocalService<CmdListService>();
        RegisterLocalService<StorylineService>();
        RegisterLocalService<LevelConfigDataService>();
        RegisterLocalService<BubbleTurnOptionService>();
        RegisterLocalService<BoosterToggleService>();
        RegisterLocalService<GridService>();
        RegisterLocalService<EditorHandService>();
        RegisterLocalService<BubbleSpecificConfigService>();
        RegisterLocalService<LevelMetaDataService>();
        RegisterLocalService<GeneratorConfigService>();
        RegisterLocalService<PowerupToggleService>();
        RegisterLocalService<TutorialConfigCreatorService>();
        RegisterLocalService<ObjectiveCreatorService>();
        RegisterLocalService<LevelDataContainerService>();
        // This one and the two after it are services like the rest, whatever their names say:
        // RegisterLocalService accepts only an IService, and they leave with the scene.
        RegisterLocalService<LevelBackground>();
        RegisterLocalService<EditorBar>();
        RegisterLocalService<FaultLine>();
    }
}
