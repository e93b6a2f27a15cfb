/*
 * Numbers the possible origins of a tile, from level loading and spawners to matches and boosters.
 */
namespace Tilewind.Match3.Model.Tiles;

/// <summary>What created a tile.</summary>
public enum Creator
{
    None = 0,
    Cheat = 1,
    Spawner = 2,
    Match = 3,
    EndGame = 4,
    Loaded = 5,
    SpecialCombination = 6,
    SpecialTile = 7,
    Item = 8,
    LevelEditor = 9,
    ColorBombCombo = 10,
    Propeller = 11,
}
