/*
 * Chooses the pictures of eyes and mouth from an expression, two switches and two timers. Setters
 * and Live only change that state; Show then turns all of it into pictures, so the order in which
 * clips write the properties does not matter. Body.Live must pass the time on for blinking and
 * speaking to go on.
 */
namespace Pelorin.Overworld;

/// <summary>Eyes and mouth, which blink and speak by themselves.</summary>
public sealed class Face
{
    /// <summary>For clips.</summary>
    public static readonly Property<Face, NPCAnimationTrigger> ExpressionProperty = new(
        face => face.Expression, (face, expression) => face.Expression = expression);

    /// <summary>For clips.</summary>
    public static readonly Property<Face, bool> TalksProperty = new(face => face.Talks, (face, talks) => face.Talks = talks);

    /// <summary>For clips.</summary>
    public static readonly Property<Face, bool> SleepsProperty = new(face => face.Sleeps, (face, sleeps) => face.Sleeps = sleeps);

    private const float BlinkSeconds = 0.12f;
    private const float SyllableSeconds = 0.11f;

    private readonly PuppetPart eyes;
    private readonly PuppetPart mouth;
    private readonly FaceLook[] looks;
    private float untilBlink = Runtime.Current.Random.Range(0.5f, 5);
    private float untilSyllable;
    private bool movesMouth;

    internal Face(PuppetPart eyes, PuppetPart mouth, FaceLook[] looks)
    {
        (this.eyes, this.mouth, this.looks) = (eyes, mouth, looks);
        Show();
    }

    public NPCAnimationTrigger Expression
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public bool Talks
    {
        get;
        set
        {
            field = value;
            // Speech starts from the main mouth. The syllable timer also runs down in silence, so
            // after a pause the next Live usually changes the mouth at once.
            movesMouth = false;
            Show();
        }
    }

    public bool Sleeps
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    internal void Live(float seconds)
    {
        untilBlink -= seconds;
        // Below zero the eyes are shut, so the timer runs on to -0.12 before a new wait is drawn.
        if (untilBlink <= -BlinkSeconds)
        {
            untilBlink = Runtime.Current.Random.Range(1.5f, 5);
        }

        untilSyllable -= seconds;
        if (Talks && untilSyllable <= 0)
        {
            // Gives 0.077 to 0.176 seconds for each mouth.
            untilSyllable = SyllableSeconds * Runtime.Current.Random.Range(0.7f, 1.6f);
            movesMouth = !movesMouth;
        }

        Show();
    }

    private void Show()
    {
        // The table needs an entry for each expression, or this throws.
        var look = looks[(int)Expression];
        // Sleep shuts even eyes that cannot blink, as && binds before ||.
        eyes.Look = Sleeps || untilBlink <= 0 && look.CanBlink ? FaceLook.ShutEyes : look.Eyes;
        mouth.Look = Sleeps ? FaceLook.ShutMouth : Talks && movesMouth ? look.OtherMouth : look.Mouth;
    }
}
