namespace Tilewind.Levels.Replays;

/// <summary>A special tile that the game placed for the player; the numbers are stored.</summary>
public enum AutoBoosterType : byte
{
    LineBreaker = 0,
    ColumnBreaker = 1,
    Bomb = 2,
    ColorBomb = 3,
    Propeller = 4,
    PropellerButler = 5,
    BombButler = 6,
    ColorBombButler = 7,
    LineBreakerButler = 8,
    ColumnBreakerButler = 9,
}
