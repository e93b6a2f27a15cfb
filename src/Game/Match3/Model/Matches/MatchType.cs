namespace Tilewind.Match3.Model.Matches;

public enum MatchType
{
    /// <summary>A straight line.</summary>
    Normal = 0,

    /// <summary>A block of two by two.</summary>
    Square = 1,
}
