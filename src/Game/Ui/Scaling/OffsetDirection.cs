namespace Tilewind.Ui.Scaling;

/// <summary>The screen edge that a translated element keeps clear of.</summary>
public enum OffsetDirection
{
    Top = -1,
    Bottom = 1,
}
