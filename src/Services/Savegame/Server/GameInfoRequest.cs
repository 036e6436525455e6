/*
 * Asks for the game's data with a GET, so no body is sent.
 */
namespace Vostrel.Services.Savegame.GameInfo;

public sealed class GameInfoRequest() : BaseRequest<GameInfoResponseData>("/api/game/info", WebRequestMethod.Get, payload: null);
