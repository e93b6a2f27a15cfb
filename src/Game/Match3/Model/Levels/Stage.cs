namespace Tilewind.Match3.Model.Levels;

/// <summary>How far the player has brought a level; every stage makes it harder.</summary>
public enum Stage
{
    Good = 0,
    Better = 1,
    Best = 2,
    Complete = 3,
}
