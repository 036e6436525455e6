namespace Assets.Scripts.UI;

/// <summary>The column of things at the side of the clinic, each for an offer or an event that runs now. Knows only their order.</summary>
public sealed partial class SideMenuService : Component, IService, IUpdating
{
    /// <summary>From top to bottom. Each is made anew with every visit to the clinic, when all services are there.</summary>
    private static readonly Func<SideMenuBadge>[] Order =
    [
        static () => new SeasonpassBadge(),
        static () => new AnimalTreatmentBadge(),
        static () => new StoryChallengeBadge(),
        static () => new FirstPaymentBadge(),
        static () => new HotDealBadge(),
        static () => new StarterPackageBadge(),
        static () => new PiggyBankBadge(),
        static () => new BuffBadge(BuffType.DoubleCoins),
        static () => new BuffBadge(BuffType.DoubleStars),
        static () => new BuffBadge(BuffType.AutomaticStartPowerups),
    ];

    private readonly List<SideMenuBadge> badges = [];

    internal IReadOnlyList<SideMenuBadge> Badges => badges;

    public void OnAllRegistered()
    {
        foreach (var make in isBuilt ? Order : [])
        {
            TryAdd(make);
        }

        UpdateScrollBehaviour();
        ServiceManager.GetService<PelorinSceneService>().OnSceneChangeFadeInComplete += StartWobble;
    }

    public void OnUnRegister()
    {
        ServiceManager.GetService<PelorinSceneService>().OnSceneChangeFadeInComplete -= StartWobble;
        wobble.Kill();
        badges.ForEach(badge => badge.StopListening());
        badges.Clear();
    }

    /// <summary>A package was bought, or there is a new one.</summary>
    public void SetStarterPackageAvailable(bool state) => Find<StarterPackageBadge>()?.IsShown = state;

    /// <summary>A won level has put something into the piggy bank.</summary>
    public void HandlePiggyBankIncrease() => Find<PiggyBankBadge>()?.HandleIncrease();

    public T? Find<T>() where T : SideMenuBadge => badges.OfType<T>().FirstOrDefault();

    void IUpdating.Update()
    {
        foreach (var badge in badges)
        {
            badge.CountDown();
        }
    }

    /// <summary>A feature that fails has no badge, but the player still gets into the clinic.</summary>
    private void TryAdd(Func<SideMenuBadge> make)
    {
        try
        {
            var badge = make();
            badge.Node.Parent = content;
            badge.ShownChanged += OnBadgesChanged;
            badges.Add(badge);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "making a badge of the side menu");
        }
    }

    private void OnBadgesChanged()
    {
        wobble.Restart();
        UpdateScrollBehaviour();
    }
}
