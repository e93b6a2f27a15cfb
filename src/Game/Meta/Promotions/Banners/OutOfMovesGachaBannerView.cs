/*
 * Shows the out-of-moves wheel banner in a free or a paid look. The look is worked out at setup
 * and again on late frames, so it follows the countdown while the banner is open. A tap runs the
 * click action that was given with the banner.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.PrizeWheel.Views;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Opens the out-of-moves prize wheel. Its ribbon and colours tell whether the next spin is free.</summary>
public sealed class OutOfMovesGachaBannerView : BannerView
{
    [Authored]
    internal GachaThemeableView _gachaThemeableView = new();

    [Authored]
    internal GachaThemePreset _paidGachaThemePreset = WheelLook.Paid;

    [Authored]
    internal GachaThemePreset _freeGachaThemePreset = WheelLook.Free;

    private GachaManager? _gachaManager;

    protected override string TitleLocalizationUid => "GACHA_WHEEL_NEW_DESC";

    public override bool ShouldBeShown() => true;

    public void ApplyPaid() => _gachaThemeableView.Apply(_paidGachaThemePreset);

    public void ApplyFree() => _gachaThemeableView.Apply(_freeGachaThemePreset);

    protected override void InitWithContextInternal(IContext context)
    {
        base.InitWithContextInternal(context);
        // The manager may be missing; the banner then shows the paid look.
        _gachaManager = context.Resolve<GachaManager?>(allowNull: true);
    }

    protected override void OnSetup() => RefreshRibbon();

    protected override void OnLateFrame() => RefreshRibbon();

    protected override void ActionButtonHandler() => InvokeBannerClickAction();

    private void RefreshRibbon()
    {
        // Rounding goes to the nearest whole, and a half goes to the even one: 0.5 left gives 0
        // and counts as free, 0.6 gives 1 and counts as paid.
        bool isFree = _gachaManager is not null && Math.Round(_gachaManager.GetTimeLeftUntilFreeRoll(GachaType.OutOfMoves)) < 1;
        ShowRibbon(isFree);
        if (isFree)
            ApplyFree();
        else
            ApplyPaid();
    }
}
