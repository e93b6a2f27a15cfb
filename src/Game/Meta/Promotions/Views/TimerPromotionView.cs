/*
 * Computes the seconds left until a promotion expires and sets up a timer component with them.
 * LazyInit has to come first, because it resolves both managers that the sum needs.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>The countdown to a promotion's end, in modals, side buttons, banners and tiles. Hidden if there is no end.</summary>
public sealed class TimerPromotionView : ContextedUiBehaviour
{
    [Authored]
    internal SceneObject? _timerHolder;

    [Authored]
    internal UITimerComponent? _timer;

    private TimeManager _timeManager = null!;
    private PromotionManager _promotionManager = null!;

    public void Setup(Promotion? promotion)
    {
        LazyInit();
        if (promotion is not { IsExpirable: true } || _timer is null)
        {
            // Also taken when the template has no timer component, so no empty holder stays
            // visible.
            _timerHolder.SetActiveSafe(false);
            return;
        }

        _timerHolder.SetActiveSafe(true);
        double remaining = promotion.GetExpirationTime(_timeManager, _promotionManager) - _timeManager.CurrentTimeStamp();
        // The cast drops the fraction before one is added: 90.4 seconds left set the timer to 91.
        _timer.SetupTime(_timeManager, (long)remaining + 1);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _timeManager = context.Resolve<TimeManager>();
        _promotionManager = context.Resolve<PromotionManager>();
    }
}
