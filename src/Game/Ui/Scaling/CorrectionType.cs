namespace Tilewind.Ui.Scaling;

/// <summary>How <see cref="SafeAreaCorrection"/> keeps its element inside the safe area.</summary>
public enum CorrectionType
{
    /// <summary>Moves the element by the inset of one edge.</summary>
    Translate = 0,

    /// <summary>Anchors the element to the safe area.</summary>
    Expand = 1,

    /// <summary>As <see cref="Expand"/>, but the element reaches down to the bottom edge of the screen.</summary>
    ExpandFromTopOnly = 2,
}
