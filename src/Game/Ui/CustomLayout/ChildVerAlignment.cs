namespace Tilewind.Ui.CustomLayout;

/// <summary>The vertical part of a <see cref="ChildAlignment"/>.</summary>
public enum ChildVerAlignment : byte
{
    Upper = 0,
    Middle = 1,
    Lower = 2,
}
