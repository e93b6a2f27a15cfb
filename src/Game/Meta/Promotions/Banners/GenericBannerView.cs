namespace Tilewind.Meta.Promotions.Banners;

/// <summary>A banner whose tap runs its click action: for a promotion, the banner actions.</summary>
public sealed class GenericBannerView : BannerView
{
    [Authored]
    internal string _titleLocalizationUid = "";

    protected override string TitleLocalizationUid => _titleLocalizationUid;

    public override bool ShouldBeShown() => true;

    protected override void OnSetup()
    {
    }

    protected override void ActionButtonHandler() => InvokeBannerClickAction();
}
