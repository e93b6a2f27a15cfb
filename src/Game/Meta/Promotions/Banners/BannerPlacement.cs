namespace Tilewind.Meta.Promotions.Banners;

/// <summary>The modals in which promotion banners appear.</summary>
public enum BannerPlacement
{
    None = 0,
    OutOfMoves = 1,
    OutOfLives = 2,
}
