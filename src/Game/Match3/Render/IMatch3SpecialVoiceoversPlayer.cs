namespace Tilewind.Match3.Render;

public interface IMatch3SpecialVoiceoversPlayer
{
    /// <summary>Plays by chance one of the moment's voice-overs, and shows its text unless told not to.</summary>
    void Play(M3SpecialVoiceovers voiceover, bool skipText, out string textId);
}
