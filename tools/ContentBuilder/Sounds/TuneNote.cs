namespace Tilewind.ContentBuilder.Sounds;

/// <summary>One note of a tune.</summary>
/// <param name="Sound">The instrument, held as long as the note.</param>
/// <param name="Semitones">Above the instrument's own note.</param>
/// <param name="At">In seconds from the start of the tune.</param>
/// <param name="Volume">As a share of the instrument's.</param>
public readonly record struct TuneNote(SoundLayer Sound, int Semitones, float At, float Volume);
