namespace Tilewind.Match3.Model.Matches;

/// <summary>The shape in which boosters are worth placing.</summary>
[Flags]
public enum Pattern
{
    None = 0,
    BoltVer = 1,
    BoltHor = 2,
    Bolt = BoltVer | BoltHor,
    Ver = BoltVer,
    Hor = BoltHor,
}
