namespace Tilewind.Levels.OutOfMoves;

/// <summary>The picture of a booster that comes with more moves.</summary>
[AuthoredRecord]
public struct RewardIconPair
{
    /// <summary>The booster's id.</summary>
    [Authored]
    public string Name;

    [Authored]
    public Sprite? Sprite;
}
