namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

/// <summary>An event's own colours for the modal that introduces it. A transparent title colour leaves them all unused.</summary>
public readonly record struct EventGenericModalPaletteSettings(
    Tint TitleColor, Tint FrameOutlineColor, Tint FrameBackgroundBaseColor, ColorGradient FrameBackgroundGradient);
