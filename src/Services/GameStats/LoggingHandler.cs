namespace Vostrel.Core.Stats;

/// <summary>Tells the statistics what happens. As long as they don't run, it is told to nobody.</summary>
public sealed class LoggingHandler
{
    private GameStats? stats;
    private string playerId = "";
    private int userLevel;

    public int PlayerRole { get; internal set; }

    public string? SupportKey { get; internal set; }

    /// <summary>Where the player comes from.</summary>
    public string? Referer { get; internal set; }

    private static string PlayerLoggedKey => $"{Runtime.Current.Platform.Program.Identifier}_player_logged";

    internal bool IsRunning => stats is not null;

    internal bool KnowsPlayer => !string.IsNullOrEmpty(SupportKey) && playerId.Length > 0;

    /// <summary>Goes along with whatever is sent.</summary>
    public void LogPlayer(string? referer, string supportKey, int role) => (Referer, SupportKey, PlayerRole) = (referer, supportKey, role);

    public void EditPlayerRole(int role, bool forced)
    {
        PlayerRole = role;
        Add(new EditPlayerRoleRequest(new() { Role = role }), forced);
    }

    public void LogLevel(int value, bool forced) => Add(new LogLevelRequest(new() { Value = value }), forced);

    /// <param name="value">How much of it.</param>
    /// <param name="currencyValue">What it cost or brought.</param>
    /// <param name="currencyId">Of what, 0 for nothing.</param>
    /// <param name="action">3 letters at least; neither this nor the next two may hold blanks or dots.</param>
    /// <param name="target">What it was done to.</param>
    /// <param name="item">Which one.</param>
    /// <param name="forced">Changes nothing, here and below.</param>
    public void Log(int value, int currencyValue, int currencyId, string action, string target, string item, bool forced) =>
        Add(
            new LogRequest(new()
            {
                Value = value,
                CurrencyValue = currencyValue,
                CurrencyId = currencyId,
                Action = action,
                Target = target,
                Item = item,
            }),
            forced);

    /// <param name="packageIdentifier">The product's id in the store.</param>
    /// <param name="packageType">"starter" or "default".</param>
    /// <param name="paymentStore">Which store it is.</param>
    /// <param name="paidCurrencyIsoCode">Such as EUR.</param>
    /// <param name="coinsValue">Premium currency, with the bonus.</param>
    public void LogPayment(
        string packageIdentifier, string packageType, string paymentStore, string paidCurrencyIsoCode, int coinsValue, bool forced) =>
        Add(
            new LogPaymentRequest(new()
            {
                Identifier = packageIdentifier,
                Type = packageType,
                Store = paymentStore,
                Currency = paidCurrencyIsoCode,
                Coins = coinsValue,
            }),
            forced);

    public void LogTutorial(
        int tutorialnumber, string tutorialname, int tutorialstep, int userlevel, int usersoftcurrency, int userhardcurrency, bool forced) =>
        Add(
            new LogTutorialRequest(new()
            {
                TutorialNumber = tutorialnumber,
                TutorialName = tutorialname,
                TutorialStep = tutorialstep,
                UserSoftCurrency = usersoftcurrency,
                UserHardCurrency = userhardcurrency,
            }),
            forced,
            userlevel);

    /// <param name="currencies">Amounts by the number of their currency.</param>
    public void LogCurrency(Dictionary<int, int> currencies, bool forced) =>
        Add(new LogCurrencyUpdateRequest(new() { Currency = currencies }), forced);

    public void LogAchievement(string name, int level, bool forced) =>
        Add(new LogAchievementRequest(new() { Name = name, Level = level }), forced);

    public void LogCustom(string key, int value, bool forced) => Add(new LogCustomRequest(new() { Key = key, Value = value }), forced);

    /// <summary>Whether the server has confirmed this player in this run.</summary>
    public bool CheckPlayerLogged() => playerId.Length > 0 && GameStatsPrefs.Get(PlayerLoggedKey, "") == playerId;

    public void PlayerLoggedByServer()
    {
        GameStatsPrefs.Set(PlayerLoggedKey, playerId, autoReplace: true);
        stats?.OneTimeLogs();
    }

    internal void Init(string player, int level, GameStats owner) => (playerId, userLevel, stats) = (player, level, owner);

    internal void Close() => stats = null;

    internal void LogLanguage() =>
        Add(new LogLanguageRequest(new() { Language = LanguageService.SystemLanguage.ToString().ToLowerInvariant() }));

    internal void LogDevice()
    {
        var device = Runtime.Current.Platform.Device;
        Add(new LogDeviceRequest(new()
        {
            Model = device.Model,
            OperatingSystem = device.OperatingSystem,
            Platform = device.SystemFamily.ToString(),
            Type = device.Kind.ToString(),
        }));
    }

    internal void LogRegion()
    {
        if (Runtime.Current.Platform.Device.Region is { Length: > 0 } region)
        {
            Add(new LogRegionRequest(new() { Region = region }));
        }
    }

    /// <summary>What stands before and behind the records of each batch.</summary>
    internal (IRequest Player, IRequest Session) DescribeSession()
    {
        var start = stats!.SessionStartTime;
        var end = stats.SessionEndTime is { } ended && ended >= start ? ended : GameStats.Now.AddSeconds(1);
        return (
            Sign(new LogPlayerRequest(new() { Referer = Referer, SupportKey = SupportKey, Role = PlayerRole })),
            Sign(new LogSessionRequest(new() { Start = start.ToUnixTimeMilliseconds(), End = end.ToUnixTimeMilliseconds() })));
    }

    private void Add(IRequest request, bool forced = false, int? level = null) => stats?.AddRequest(Sign(request, forced, level));

    private IRequest Sign(IRequest request, bool forced = false, int? level = null)
    {
        var record = request.GetContent()!;
        record.PlayerId = playerId;
        record.UserLevel = level ?? userLevel;
        record.IsForced = forced;
        return request;
    }
}
