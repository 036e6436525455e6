/*
 * Only Post makes WebRequestHandler send the payload as a body.
 */
namespace Vostrel.Services.Savegame;

public enum WebRequestMethod
{
    Post = 0,
    Get = 1,
}
