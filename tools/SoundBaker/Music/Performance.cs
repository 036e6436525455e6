/*
 * Turns a Score into one stereo loop. Play goes through sections, parts and notes; each note gets
 * a force and a time, and Mix lays its sound into both dry and room. At the end the echo of room
 * joins dry, and Wrap folds the tail over the start. Both buffers only fill up, so an instance can
 * play its score once. Random is drawn in the order of the loops, so an added note changes the
 * draws of those after it.
 */
namespace Pelorin.SoundBaker.Music;

/// <summary>Plays a score as people would: never twice the same, louder towards the middle of a phrase, a little loose in time.</summary>
internal sealed class Performance(Score score, Random random)
{
    private const int PhraseBars = 4;
    private const double LooseSeconds = 0.005;
    private const double StrumSeconds = 0.014;
    private const double RoomSeconds = 1.6;
    private const double TailSeconds = 5;

    /// <summary>
    /// A beat is two eighths: at tempo 100 an eighth lasts 0.3 s.
    /// </summary>
    private readonly double eighthSeconds = 30 / score.Tempo;
    /// <summary>
    /// Mix only reads these sounds, so one can be laid down many times; a change to one would be
    /// heard in its later repeats.
    /// </summary>
    private readonly Dictionary<(string, int, int, int), Sound> played = [];
    private readonly Sound dry = new(Length(score) + TailSeconds);
    private readonly Sound room = new(Length(score) + TailSeconds);

    public Sound Play()
    {
        var start = 0;
        foreach (var section in score.Sections)
        {
            foreach (var (player, notes) in section.Parts)
            {
                foreach (var note in notes)
                {
                    Play(section, start, player, note);
                }
            }

            start += section.Length;
        }

        var echo = Room.Echo(room, RoomSeconds, brightness: 0.45);
        return Wrap(dry.Add(echo, at: 0.015, level: 0.6));
    }

    private static double Length(Score score) => score.Sections.Sum(section => section.Length) * 30 / score.Tempo;

    private void Play(Section section, int sectionStart, string name, Note note)
    {
        var force = note.Force * Arc(note.Start) * Beat(note.Start) * (0.93 + 0.14 * random.NextDouble());
        // Loose can put the first note before zero; Add then holds it at zero.
        var at = Seconds(sectionStart + note.Start) + Loose();
        if (name == Band.Drummer)
        {
            Mix(Band.Strokes[note.Name](random, force), at, level: 1, pan: 0.1, echo: 0.12);
            return;
        }

        var player = Band.Players[name];
        var seconds = note.Length * eighthSeconds;
        foreach (var tone in note.Name.Split('+'))
        {
            var semitone = Pitch(section, note, tone, player);
            var sound = Sounding(name, player, semitone, force, seconds);
            Mix(sound, at + player.LateSeconds, player.Level * force, player.Pan, player.Room);
            at += StrumSeconds * (0.8 + 0.4 * random.NextDouble());
        }
    }

    private static int Pitch(Section section, Note note, string tone, Player player)
    {
        var lowest = Semitone(player.Lowest);
        var chord = section.ChordAt(note.Start);
        // The > looks at the chord in force when the note ends; at the end of a section that is
        // the section's own first chord.
        return tone switch
        {
            "o" => chord.OtherBass(lowest),
            ">" => StepBelow(section.ChordAt((note.Start + note.Length) % section.Length).Tone(1, lowest)),
            [>= '1' and <= '9'] => chord.Tone(tone[0] - '0', lowest),
            _ => Semitone(tone),
        };
    }

    private Sound Sounding(string name, Player player, int semitone, double force, double seconds)
    {
        // Touch changes the colour of a note in a few steps; its level follows in full.
        var touch = Math.Clamp((int)(force * 6), 2, 7);
        // Lengths share a key in steps of 0.05 s: 0.31 and 0.34 both give 6, and the sound of
        // whichever came first serves both.
        var key = (name, semitone, touch, (int)(seconds * 20));
        if (!played.TryGetValue(key, out var sound))
        {
            // Force 1 gives touch 6: the note is played at 0.75, then scaled by 0.93. Dividing by
            // touch leaves the level to Mix.
            played[key] = sound = player.Note(Hz(semitone), touch / 8.0, seconds).Shape(_ => 8.0 / touch * 0.7);
        }

        return sound;
    }

    private void Mix(Sound sound, double at, double level, double pan, double echo)
    {
        dry.Add(sound, at, level, pan);
        room.Add(sound, at, level * echo, pan * 0.5);
    }

    /// <summary>
    /// Swing is the share of a beat that comes before its second eighth. At 0.6, time 3 has beat 1
    /// and within 1, which gives 2 + 1.2 = 3.2 eighths; at 0.5 it stays 3.
    /// </summary>
    private double Seconds(double eighths)
    {
        var beat = Math.Floor(eighths / 2);
        var within = eighths - beat * 2;
        var swung = within < 1 ? within * 2 * score.Swing : 2 * score.Swing + (within - 1) * 2 * (1 - score.Swing);
        return (beat * 2 + swung) * eighthSeconds;
    }

    /// <summary>
    /// The sum of two draws makes small shifts likelier than large ones, up to 10 ms either way.
    /// </summary>
    private double Loose() => (random.NextDouble() + random.NextDouble() - 1) * LooseSeconds * 2;

    private double Arc(double start)
    {
        // Arc is 0.82 at the start and reaches 1 about 1.7 bars into the four. The start counts
        // from the section, so a new section begins a new phrase.
        var share = start / score.EighthsPerBar % PhraseBars / PhraseBars;
        return 0.82 + 0.18 * Math.Sin(Math.PI * Math.Pow(share, 0.8));
    }

    private double Beat(double start) => (start % score.EighthsPerBar) switch
    {
        0 => 1.06,
        var time when time % 2 == 0 => 1,
        _ => 0.9,
    };

    /// <summary>What rings on after the end is heard over the beginning, so the loop has no seam.</summary>
    private Sound Wrap(Sound music)
    {
        var loop = new Sound(Length(score));
        for (var i = 0; i < music.Length; i++)
        {
            loop.Left[i % loop.Length] += music.Left[i];
            loop.Right[i % loop.Length] += music.Right[i];
        }

        return loop;
    }
}
