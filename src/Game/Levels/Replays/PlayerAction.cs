namespace Tilewind.Levels.Replays;

/// <summary>The kind of a replay record. The numbers are stored.</summary>
public enum PlayerAction : byte
{
    SingleTap = 0,
    DoubleTap = 1,
    Swap = 2,
    Booster = 3,
    SuperBoost = 4,
    AddedMoves = 5,
    VerticalBooster = 6,
    HorizontalBooster = 7,
    SuperDiscoBall = 8,
}
