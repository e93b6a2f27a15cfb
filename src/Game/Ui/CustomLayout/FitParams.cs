namespace Tilewind.Ui.CustomLayout;

/// <summary>The room that a group needs besides its elements.</summary>
public readonly record struct FitParams(float Spacing, float Top, float Bottom, float Left, float Right);
