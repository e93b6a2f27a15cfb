namespace Tilewind.Meta.Store;

/// <summary>What a prize wheel gives.</summary>
public enum GachaPrizeType
{
    Moves = 16,
    NoPrize = 32,
}
