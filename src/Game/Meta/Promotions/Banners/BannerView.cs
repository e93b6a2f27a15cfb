using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Sits on the root of a banner's template and decides what it shows and what a tap does.</summary>
public abstract class BannerView : ContextedUiBehaviour
{
    [Authored]
    internal int _sortOrder;

    [Authored]
    internal LocalizedTextPro? _title;

    [Authored]
    internal SceneObject? _titleHolder;

    [Authored]
    internal SaleRibbon? _saleRibbon;

    [Authored]
    internal UiButton[] _actionButtons = [];

    /// <summary>A text id; empty for no ribbon.</summary>
    [Authored]
    internal string _saleRibbonText = "";

    [Authored]
    internal BannerPlacement[] _specifiedPlacements = [];

    /// <summary>A carousel lists the lowest first.</summary>
    public int SortOrder => _sortOrder;

    /// <summary>The carousels that may show the banner; empty for all.</summary>
    public IReadOnlyList<BannerPlacement> SpecifiedPlacements => _specifiedPlacements;

    protected Banner Banner { get; private set; } = null!;

    protected BannerManager BannerManager { get; private set; } = null!;

    /// <summary>Read after <see cref="OnSetup"/>; empty for no title.</summary>
    protected abstract string TitleLocalizationUid { get; }

    /// <summary>Whether the banner should be shown. It is called on the template, before any copy exists.</summary>
    public abstract bool ShouldBeShown();

    public void Setup(Banner banner)
    {
        LazyInit();
        Banner = banner;
        OnSetup();
        if (TitleLocalizationUid.Length > 0)
            _title?.SetTextId(TitleLocalizationUid);

        _titleHolder.SetActiveSafe(TitleLocalizationUid.Length > 0);
        _saleRibbon?.SetTitle(_saleRibbonText);
        _actionButtons.ReplaceOnClick(OnTapped);
    }

    /// <summary>Resolves a service without keeping it, since a template outlives the context.</summary>
    protected static T Service<T>() => Context!.Resolve<T>();

    protected override void InitWithContextInternal(IContext context) => BannerManager = context.Resolve<BannerManager>();

    protected abstract void OnSetup();

    /// <summary>Runs at a tap, after that was logged.</summary>
    protected abstract void ActionButtonHandler();

    protected void ShowRibbon(bool isShown) => _saleRibbon.SetActiveSafe(isShown);

    protected void InvokeBannerClickAction() => Banner.ClickAction?.Invoke();

    private void OnTapped()
    {
        BannerManager.LogBannerClickedAnalytics(Banner.Promotion?.Uid);
        ActionButtonHandler();
    }
}
