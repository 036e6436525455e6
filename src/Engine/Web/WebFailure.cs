namespace Vostrel.Engine.Web;

public enum WebFailure
{
    None,

    /// <summary>No server was reached, or it hung up half-way.</summary>
    NoReply,

    TimedOut,

    /// <summary>The server answered that it couldn't or wouldn't; the body may say more.</summary>
    ErrorStatus,

    /// <summary>The game no longer wanted the reply.</summary>
    Aborted,
}
