namespace Vostrel.Modules.Configuration;

/// <summary>Tells those who want to know how the search for newer sheets went.</summary>
public sealed partial class ConfigModule
{
    /// <summary>Raised once with each search.</summary>
    public event Action<ConfigServerHandlerArgs>? ConfigDownloadHandler;

    private static ServerFailReasons ReasonFor(WebReply reply) => reply.Failure switch
    {
        WebFailure.None => ServerFailReasons.NoConfigsAvailable,
        WebFailure.TimedOut => ServerFailReasons.ConnectionTimeOut,
        WebFailure.ErrorStatus when ContentRequest.ReadError(reply) is { Code: 0 } => ServerFailReasons.ApiTokenInvalid,
        _ => ServerFailReasons.Various,
    };

    private void Report(DownloadType file, WebReply reply, bool success) =>
        ConfigDownloadHandler?.Invoke(new(file, success, success ? default : ReasonFor(reply), reply.FailureText));
}
