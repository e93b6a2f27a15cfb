namespace Tilewind.Match3.Model.Levels;

/// <summary>The stages of a level. Each one is harder than the one before.</summary>
public enum Stage
{
    Good = 0,
    Better = 1,
    Best = 2,
    Complete = 3,
}
