/*
 * Declares an empty service type with no members beyond IService.
 */
namespace Vostrel.Services.PlayerStats;

public sealed class PLPlayerStatService : IService;
