/*
 * Accepts a player's referer, support key and role without recording them.
 */
namespace Vostrel.Services.GameStats;

public sealed class LoggingHandler
{
    public void LogPlayer(string? referer, string supportKey, int role)
    {
    }
}
