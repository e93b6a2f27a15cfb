using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Promotions;

/// <summary>Lets the promotions of one priority show themselves on a map.</summary>
public sealed class PromotionPriorityHandler(IContext context, PromotionAutoShowPriority priority) : ModalPriorityHandlerBase
{
    private static readonly ProcessValue<bool> s_isSilenced = new(false);

    private readonly PromotionManager _promotionManager = context.Resolve<PromotionManager>();
    private readonly PromotionAutoShowPriority _promotionAutoShowPriority = priority;
    private ScreenType _currentScreen;

    /// <summary>A promotion's actions may open a page or nothing at all.</summary>
    public override bool NonGenericModalIsExpected => true;

    /// <summary>Keeps promotions from opening by themselves, for automated play that is about something else.</summary>
    internal static bool IsSilenced
    {
        get => s_isSilenced.Value;
        set => s_isSilenced.Value = value;
    }

    public override bool ShouldShow(ScreenType currentScreen)
    {
        _currentScreen = currentScreen;
        return !IsSilenced && _promotionManager.ShouldAutoShow(currentScreen, _promotionAutoShowPriority);
    }

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _promotionManager.AutoShow(_currentScreen, _promotionAutoShowPriority);
        successCallback(true);
        yield break;
    }
}
