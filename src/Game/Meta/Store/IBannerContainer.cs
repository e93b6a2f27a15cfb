namespace Tilewind.Meta.Store;

/// <summary>A place for banners on a screen.</summary>
public interface IBannerContainer
{
    int BannerItemsCount { get; }

    void Clear();
}
