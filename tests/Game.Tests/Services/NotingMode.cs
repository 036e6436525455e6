/*
 * Turns gestures into lines of text in a list that the caller owns, so that modes with different
 * names can share it and the order between them stays visible.
 */
using System.Numerics;

namespace Pelorin.Tests.Framework.Input;

/// <summary>Writes down every gesture but those that only tell that something is held.</summary>
internal sealed class NotingMode(string name, List<string> notes) : IInputMode
{
    public bool Paused { get; set; }

    public void OnStart() => Note("start");

    public void OnEnd() => Note("end");

    public void OnPause() => Note("pause");

    public void OnContinue() => Note("continue");

    public void OnPress(Vector2 position) => Note("press");

    /// <summary>
    /// Y is left out, so moves that differ in Y alone read the same.
    /// </summary>
    public void OnMove(Vector2 position) => Note($"move {position.X}");

    public void OnClick(Vector2 position) => Note("click");

    public void OnRelease(Vector2 position) => Note($"release {position.X}");

    public void OnZoom(float amount) => Note($"zoom {amount:0}");

    public void OnRotate(float degrees) => Note($"rotate {degrees:0}");

    /// <summary>
    /// Trimming keeps an empty name from leaving a space in front.
    /// </summary>
    private void Note(string what) => notes.Add((name + " " + what).Trim());
}
