using Tilewind.Core.Extensions;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Widgets.Carousels;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>The banner carousel of a modal. It reports each banner as shown once for each fill.</summary>
/// <remarks>A fill does not remove the banners of the one before; the modal calls <see cref="Clear"/> when it hides.</remarks>
public sealed class BannerContainer : PagedCarousel, IBannerContainer
{
    [Authored]
    internal BannerPlacement _bannerPlacement;

    [Authored]
    internal int _targetBannersNumber = 4;

    private readonly HashSet<int> _reportedPages = [];
    private List<Banner> _cachedBannerList = [];

    public int TargetBannersNumber => _targetBannersNumber;

    public BannerPlacement Placement => _bannerPlacement;

    public IReadOnlyList<Banner> Banners => _cachedBannerList;

    public int BannerItemsCount => _cachedBannerList.Count;

    public void AddBanners(IReadOnlyList<Banner> banners)
    {
        _reportedPages.Clear();
        _cachedBannerList = [.. banners.OrderBy(static banner => banner.SortOrder)];
        foreach (Banner banner in _cachedBannerList)
            Templates.Copy(banner.Prefab, _root, active: true).Get<BannerView>()!.Setup(banner);

        ShowPages(BannerItemsCount);

        // A single page has nowhere to turn to.
        (_paginationView as Component).SetActiveSafe(BannerItemsCount > 1);
    }

    public void Clear()
    {
        RemovePages();
        _cachedBannerList = [];
    }

    protected override void PageChanged(int pageIndex)
    {
        base.PageChanged(pageIndex);
        if (_cachedBannerList.ElementAtOrDefault(pageIndex) is not { } banner || !_reportedPages.Add(pageIndex))
            return;

        string family = DauInteractions.TapOnBanner.GetAnalyticsName(_bannerPlacement) + DauInteractions.Banners.Shown;
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.Banners.CategoryName, family, banner.Promotion?.Uid, 0));
    }
}
