/*
 * Holds the bubble colours by palette and looks them up for a bubble that is about to show.
 */
using Tilewind.Core.Components;

namespace Tilewind.Meta.Narrative;

/// <summary>The colours of the dialogs' bubbles.</summary>
public sealed class GlobalNarrativeSettings : QzvComponent
{
    /// <summary>
    /// The first entry with a palette wins, so a second one for the same palette has no effect.
    /// </summary>
    [Authored]
    internal List<SpeechBubbleColorSettings> _colorSettingsList = [];

    /// <exception cref="System.ComponentModel.InvalidEnumArgumentException">No entry has that palette.</exception>
    public SpeechBubbleColorSettings GetSettings(SpeechBubbleColorPalette colorPalette) =>
        _colorSettingsList.Find(colors => colors.ColorPalette == colorPalette)
        ?? throw new System.ComponentModel.InvalidEnumArgumentException(
            $"{colorPalette} color palette is not found in narrative settings");
}
