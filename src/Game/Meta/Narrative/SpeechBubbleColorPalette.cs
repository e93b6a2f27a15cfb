/*
 * Names the colour schemes that a SpeechBubbleColorSettings record can describe.
 */
namespace Tilewind.Meta.Narrative;

public enum SpeechBubbleColorPalette
{
    Blue = 0,
    Red = 1,
}
