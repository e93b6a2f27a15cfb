using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Store;

/// <summary>The banners of a screen, one beside the other.</summary>
public sealed class BannerContainer : QzvComponent, IBannerContainer
{
    [Authored]
    internal Transform? _root;

    public int BannerItemsCount { get; private set; }

    public void Clear()
    {
        _root.OrNull()?.RemoveAllActiveChilden();
        BannerItemsCount = 0;
    }
}
