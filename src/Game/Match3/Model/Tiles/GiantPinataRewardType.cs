/*
 * Lists the boosters a giant pinata can give, or none.
 */
namespace Tilewind.Match3.Model.Tiles;

public enum GiantPinataRewardType
{
    Propeller = 0,
    LineBreaker = 1,
    Bomb = 2,
    ColorBomb = 3,
    None = 4,
}
