/*
 * Turns the written notation of a tune into a flat list of timed notes, all within the
 * constructor. It walks the form entry by entry and each part bar by bar, and AddBar runs once for
 * the melody and once for each backing line of a bar. The count of finished bars serves as the
 * clock: it places the notes of the current bar, and at the end it gives the length of the tune.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>All notes of a tune with their times.</summary>
public sealed class TuneScore
{
    private const string Held = "-";
    private const string Rest = ".";
    private const string OwnNote = "x";
    private const float OffBeatVolume = 0.8f;

    /// <summary>The share of a note's length for which a sustained instrument holds it before it decays.</summary>
    private const float HeldShare = 0.8f;

    private readonly Tune _tune;
    private readonly string _file;
    private readonly List<TuneNote> _notes = [];
    private int _bars;

    /// <exception cref="ContentException">The tune names something that does not exist, or a bar has a wrong length.</exception>
    public TuneScore(Tune tune, string file)
    {
        _tune = tune;
        _file = file;
        if (tune.BeatsPerMinute <= 0 || tune.StepsPerBeat <= 0 || tune.StepsPerBar <= 0 || Words(tune.Form).Length == 0)
            throw Mistake("A tune needs a form, and a tempo and steps above 0");

        // An entry is a part's name, or a name and an instrument that replaces the part's lead:
        // "chorus:flute" plays the part "chorus" with "flute".
        foreach (string[] entry in Words(tune.Form).Select(entry => entry.Split(':')))
        {
            TunePart part = tune.Parts.GetValueOrDefault(entry[0]) ?? throw Mistake($"There is no part {entry[0]}");
            AddPart(part, lead: entry.ElementAtOrDefault(1) ?? part.Lead);
        }
    }

    public IReadOnlyList<TuneNote> Played => _notes;

    public float Seconds => _bars * _tune.StepsPerBar * StepSeconds;

    private float StepSeconds => 60 / _tune.BeatsPerMinute / _tune.StepsPerBeat;

    private static string[] Words(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private void AddPart(TunePart part, string lead)
    {
        string[] chords = Words(part.Chords);
        if (chords.Length != part.Melody.Count)
            throw Mistake($"'{part.Chords}' has {chords.Length} chords for {part.Melody.Count} bars of melody");

        // Zip would silently drop bars if the counts differed, hence the check before it.
        foreach ((string name, string melody) in chords.Zip(part.Melody))
        {
            Chord chord = Chord.Read(name) ?? throw Mistake($"There is no chord {name}");
            AddBar(lead, melody, (step, _) => [NumberOf(step)]);
            foreach ((string instrument, string pattern) in part.Backing)
                AddBar(instrument, pattern, (step, ownNote) => FromChord(chord, step, ownNote));

            // Raised only after the melody and the backing are added, as all lines of a bar must
            // start at the same time.
            _bars++;
        }
    }

    private void AddBar(string instrumentName, string line, Func<string, int, IEnumerable<int>> notesOfStep)
    {
        SoundLayer instrument = _tune.Instruments.GetValueOrDefault(instrumentName)
            ?? throw Mistake($"There is no instrument {instrumentName}");
        string[] steps = Words(line);
        if (steps.Length != _tune.StepsPerBar)
            throw Mistake($"'{line}' has {steps.Length} steps instead of {_tune.StepsPerBar}");

        int ownNote = NumberOf(instrument.Note);
        for (int step = 0; step < steps.Length; step++)
        {
            if (steps[step] is Held or Rest)
                continue;

            // A note lasts its own step and the "-" steps right after it. In "E5 - G5 . C6 - - -",
            // E5 has length 2, G5 1 and C6 4; with steps of 0.25 s, C6 is held for 4 * 0.25 * 0.8
            // = 0.8 s. Holding ends with the bar, so a "-" at its start is silent.
            int length = 1 + steps.Skip(step + 1).TakeWhile(next => next == Held).Count();
            SoundLayer sound = instrument.Hold > 0 ? instrument with { Hold = length * StepSeconds * HeldShare } : instrument;
            // Odd steps come late by Swing, a share of a step: with 8 steps to a bar and a swing
            // of 0.5, step 3 of the second bar starts 8 + 3 + 0.5 = 11.5 steps into the tune.
            float at = (_bars * steps.Length + step + step % 2 * _tune.Swing) * StepSeconds;
            float volume = step % _tune.StepsPerBeat == 0 ? 1 : OffBeatVolume;
            _notes.AddRange(notesOfStep(steps[step], ownNote).Select(note => new TuneNote(sound, note - ownNote, at, volume)));
        }
    }

    private IEnumerable<int> FromChord(Chord chord, string step, int ownNote)
    {
        if (step == OwnNote)
            return [ownNote];

        return step.All(digit => digit is >= '1' and <= '9')
            ? step.Select(digit => chord.NoteAt(digit - '0', ownNote))
            : throw Mistake($"'{step}' is neither {OwnNote} nor notes of the chord");
    }

    private int NumberOf(string note) => Notes.Number(note) ?? throw Mistake($"There is no note {note}");

    private ContentException Mistake(string message) => new(_file, message);
}
