/*
 * Pairs a buff with its seconds left, where 0 tells toggle listeners it's over.
 */
namespace Pelorin.Manager;

public readonly record struct BuffCountdown(BuffType Type, int SecondsLeft);
