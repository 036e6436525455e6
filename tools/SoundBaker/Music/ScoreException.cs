/*
 * Puts file, line and message into one line of error text.
 */
namespace Pelorin.SoundBaker.Music;

internal sealed class ScoreException(string file, int line, string message) : Exception($"{file}({line}): error SCORE: {message}");
