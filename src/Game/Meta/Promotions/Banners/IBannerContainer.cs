namespace Tilewind.Meta.Promotions.Banners;

/// <summary>A carousel that the <see cref="BannerManager"/> fills.</summary>
public interface IBannerContainer
{
    /// <summary>The most banners that it is given.</summary>
    int TargetBannersNumber { get; }

    BannerPlacement Placement { get; }

    /// <summary>The banners that show, in their order.</summary>
    IReadOnlyList<Banner> Banners { get; }

    void AddBanners(IReadOnlyList<Banner> banners);

    void Clear();
}
