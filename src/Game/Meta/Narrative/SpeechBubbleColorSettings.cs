/*
 * Ties one palette to its message and tag tints.
 */
namespace Tilewind.Meta.Narrative;

public sealed record SpeechBubbleColorSettings(
    SpeechBubbleColorPalette ColorPalette,
    Tint MessageTextColor,
    Tint TagBackgroundColor,
    Tint TagShadowColor,
    Tint TagOutlineColor);
