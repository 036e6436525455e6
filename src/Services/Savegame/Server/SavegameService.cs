/*
 * Starts the connection to the savegame server and gets the player an account there. OnRegister
 * reads the settings, OnAllRegistered builds the WebRequestHandler and sends the first ping, and
 * Initialize waits for its outcome before it loads or creates the user. They have to run in that
 * order, since each uses what the one before has set. The online state they share is updated by
 * WebRequestHandler with each reply or failure.
 */
using System.Collections;

namespace Vostrel.Services.Savegame;

/// <summary>The way to the savegame server: who the player is there, and whether it can be reached.</summary>
public sealed partial class SavegameService : Component, IInitializeableService, IPlayerDataProvider<UserId>,
    IPlayerDataProvider<PaymentId>, IPlayerDataProvider<SupportId>
{
    private bool useDevServer;
    private SavegameData savegameData = new();

    public event Action? EventInitialized;

    public event Action<GameInfoResponseData>? EventGameInfoLoaded;

    public SavegameSettings Settings { get; private set; } = new();

    public string ApiKey { get; private set; } = "";

    public string ApiVersion { get; private set; } = "";

    /// <summary>Everything that is saved. A support session puts another player's in its place.</summary>
    public SavegameData SavegameData
    {
        get => savegameData;
        // Both references must point to the same object, or UserData would work on other data than
        // is saved. Needs OnRegister to have run, as UserData is null until then.
        set => savegameData = UserData.SavegameData = value;
    }

    public UserDataHandler UserData { get; private set; } = null!;

    public WebRequestHandler WebRequestHandler { get; private set; } = null!;

    public GameInfoResponseData? GameInfo { get; private set; }

    /// <summary>The server knows the player.</summary>
    public bool UserCreated { get; private set; }

    /// <summary>The settings name a server, so other devices may save the same account.</summary>
    public bool IsShared => ServerUrl.Length > 0;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Initializing SavegameService";

    public int Priority => (int)GameInitializingPriorities.SavegameService;

    UserId IPlayerDataProvider<UserId>.Value => new(UserData.SgId);

    PaymentId IPlayerDataProvider<PaymentId>.Value => new(UserData.PaymentId);

    SupportId IPlayerDataProvider<SupportId>.Value => new(UserData.SupportKey);

    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    private string ServerUrl => useDevServer ? Settings.DevUrl : Settings.LiveUrl;

    public void OnRegister()
    {
        Settings = Runtime.Platform.Settings.Read<SavegameSettings>("Savegame");
        UserData = new UserDataHandler(Runtime.Platform.Preferences, Runtime.Platform.Program.Identifier, savegameData);
        Init(Settings.ApiKeyLive, useDevServer: false, Settings.ApiVersion);
    }

    /// <summary>Chooses the server; has no effect once all services are registered.</summary>
    public void Init(string apiKey, bool useDevServer, string apiVersion)
    {
        // Call it after OnRegister, which sets the live values through this method and would
        // overwrite earlier ones.
        ApiKey = apiKey;
        ApiVersion = apiVersion;
        this.useDevServer = useDevServer;
    }

    public void OnAllRegistered()
    {
        // Comes before the network check, because UseOwnServer may override the reachability that
        // the check reads.
        WebRequestHandler = new WebRequestHandler(this, IsShared ? ServerUrl : UseOwnServer(), ApiKey, ApiVersion);
        UserConnectionCheck();
        ConnectionCheck();
    }

    public IEnumerator Initialize()
    {
        // Ends on a failed ping too, as UpdateOnlineStatus sets the flag either way, so a missing
        // server can't hold up the start for good.
        while (!onlineCheckComplete)
        {
            yield return null;
        }

        // Not waited for: GameInfo may still be null once the service is initialized, and stays so
        // if the request fails.
        GetInfoData();
        if (V2Upgrader.RequireUpgrade)
        {
            yield return new V2Upgrader(this).TryUpgradeToV2();
        }

        if (!LoadUser())
        {
            yield return CreateNewUser();
        }

        // Needed for players who were already known, as CreateNewUser sets this only for new
        // accounts.
        UserCreated = !string.IsNullOrEmpty(UserData.SgId);
        if (!UserCreated && !OnlineState)
        {
            ServiceLogger.Log(this, "User Creation failed, trying again when online", ServiceLogger.LogTypes.Warning);
            // Runs on beside the start, so the game can be played without an account until the
            // server is back.
            Run(CreateNewUserWhenOnline());
        }

        IsInitialized = true;
        EventInitialized?.Invoke();
    }

    protected override void Quitting() => (Runtime.Platform.Web.Transport as OwnServer)?.Close();

    public void GetInfoData()
    {
        var request = new GameInfoRequest();
        request.EventRequestSuccess += info =>
        {
            // Set before the event, so that its handlers can read the property too.
            GameInfo = info;
            EventGameInfoLoaded?.Invoke(info);
        };
        WebRequestHandler.AddRequest(request);
    }
}
