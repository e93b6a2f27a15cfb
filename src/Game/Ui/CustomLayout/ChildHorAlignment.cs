namespace Tilewind.Ui.CustomLayout;

/// <summary>The horizontal part of a <see cref="ChildAlignment"/>.</summary>
public enum ChildHorAlignment : byte
{
    Left = 0,
    Center = 1,
    Right = 2,
}
