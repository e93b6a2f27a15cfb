namespace Tilewind.Ui.CustomLayout;

/// <summary>A <see cref="ChildAlignment"/> split into its two axes.</summary>
public readonly record struct ChildAlignments(ChildHorAlignment HorAlignment, ChildVerAlignment VerAlignment);
