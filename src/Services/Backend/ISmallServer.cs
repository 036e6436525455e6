namespace Vostrel.Services.Backend;

/// <summary>One of the servers behind <see cref="OwnServer"/>.</summary>
internal interface ISmallServer
{
    /// <summary>None where it doesn't know the route: then the next server is asked.</summary>
    WebAnswer? Answer(string route, byte[]? body);
}
