using Tilewind.Match3.Render.Awards;

namespace Tilewind.Match3.Render;

public interface IMatch3SpecialVoiceoversPlayer
{
    /// <summary>Plays a random voice-over of this kind, and shows its text unless that is skipped.</summary>
    void Play(M3SpecialVoiceovers voiceover, bool skipText, out string textId);
}
