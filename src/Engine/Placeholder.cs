/*
 * Declares an empty static class, with no members or behaviour.
 */
namespace Vostrel.Engine;
internal static class Placeholder;
