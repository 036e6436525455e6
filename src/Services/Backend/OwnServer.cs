namespace Vostrel.Services.Backend;

/// <summary>
/// What the game talks to where no server is named: several small ones within the game, which know one player. Requests to
/// other addresses go where they went before.
/// </summary>
internal sealed class OwnServer : IWebTransport
{
    /// <summary>No machine can have this name, so no request ever leaves this one.</summary>
    public const string Address = "http://own-server.invalid";

    private readonly IWebTransport others;
    private readonly OwnServerAccount account;
    private readonly ISmallServer[] servers;

    private OwnServer(Platform platform)
    {
        others = platform.Web.Transport;
        account = new(platform.Data, platform.Device.Clock);
        var letters = new LetterBox(account, platform);
        servers =
        [
            new SavegameServer(account, letters, platform),
            new NewsServer(letters),
            new CampaignServer(letters, platform.Device.Clock),
            new PictureServer(platform.Assets),
        ];
    }

    /// <summary>Once, before any service asks for anything.</summary>
    public static void PutInPlace(Platform platform) => platform.Web.Transport = new OwnServer(platform);

    /// <summary>The server that the settings name, or else this one.</summary>
    public static string Or(string address) => address.Length > 0 ? address : Address;

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        request.Address.StartsWith(Address, StringComparison.Ordinal)
            ? Task.FromResult(Answer(request))
            : others.Send(request, cancellation);

    /// <summary>Accounts of other servers have a key.</summary>
    public bool HasCreated(UserDataHandler user) => string.IsNullOrEmpty(user.SignKey) && user.SgId == account.SgId;

    /// <summary>The player wants to be forgotten, perhaps by another server.</summary>
    public void Forget() => account.Delete();

    /// <summary>The game ends.</summary>
    public void Close() => account.WriteFile();

    private WebAnswer Answer(WebRequest request)
    {
        var route = request.Address[Address.Length..].TrimEnd();
        return servers.Select(server => server.Answer(route, request.Body)).FirstOrDefault(answer => answer != null) ?? new(404, []);
    }
}
