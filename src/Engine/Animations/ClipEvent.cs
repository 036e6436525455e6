/*
 * Ties an action to a time in seconds; two are equal when both parts are.
 */
namespace Vostrel.Engine.Animations;

internal readonly record struct ClipEvent(float Seconds, Action Action);
