/*
 * Maps each expression to picture names, in one table for people and one for animals. Face uses
 * the number of the expression as the index, so rows must keep the order of NPCAnimationTrigger,
 * and a new expression needs a row in both tables.
 */
namespace Pelorin.Overworld;

/// <summary>The pictures of an expression. Who talks changes between the two mouths.</summary>
internal readonly record struct FaceLook(string Eyes, string Mouth, string OtherMouth)
{
    public const string ShutEyes = "eyes-closed";
    public const string ShutMouth = "mouth-smile";

    /// <summary>In the order of the expressions.</summary>
    public static readonly FaceLook[] People =
    [
        new("eyes-neutral", "mouth-neutral", "mouth-open"),
        new("eyes-happy", "mouth-open", "mouth-smile"),
        new("eyes-sad", "mouth-sad", "mouth-oh"),
        new("eyes-excited", "mouth-laugh", "mouth-grin"),
        new("eyes-smiling", "mouth-smile", "mouth-open"),
        new("eyes-surprised", "mouth-oh", "mouth-neutral"),
        new("eyes-thoughtful", "mouth-side", "mouth-oh"),
        new("eyes-eager", "mouth-grin", "mouth-open"),
    ];

    /// <summary>
    /// Animals get by with fewer pictures: rows 4 and 7 are equal, so those two expressions show
    /// the same face.
    /// </summary>
    public static readonly FaceLook[] Animals =
    [
        new("eyes-open", "mouth-smile", "mouth-open"),
        new("eyes-happy", "mouth-open", "mouth-smile"),
        new("eyes-sad", "mouth-sad", "mouth-open"),
        new("eyes-wide", "mouth-open", "mouth-smile"),
        new("eyes-open", "mouth-open", "mouth-smile"),
        new("eyes-wide", "mouth-sad", "mouth-open"),
        new("eyes-aside", "mouth-smile", "mouth-open"),
        new("eyes-open", "mouth-open", "mouth-smile"),
    ];

    /// <summary>
    /// Compares the name of the picture, so renaming "eyes-happy" means changing it here too.
    /// </summary>
    public bool CanBlink => Eyes != "eyes-happy";
}
