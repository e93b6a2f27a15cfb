/*
 * Names the sounds for speech bubbles with and without a character.
 */
namespace Tilewind.Meta.Narrative;

public static class NarrativeSounds
{
    public const string Bubble = "SpeechBubbleShow";
    public const string BubbleWithCharacter = "SpeechBubbleWithCharacterShow";
}
