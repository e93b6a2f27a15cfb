using Tilewind.App.Contexts;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Ui;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>The picture of a promotion's side button, with its countdown and the badge of one never displayed.</summary>
public class PromotionHudView : ContextedUiBehaviour, ISlotProvider
{
    /// <summary>The name under which tutorials find the button; empty keeps the usual one.</summary>
    [Authored]
    internal string _overrideElementType = "";

    [Authored]
    internal TimerPromotionView? _timer;

    [Authored]
    internal SceneObject _staticNotifier = null!;

    private PromotionManager _promotionManager = null!;
    private Promotion _promotion = null!;

    [Authored]
    public string SlotUid { get; set; } = "offer";

    public void Setup(Promotion promotion)
    {
        _promotion = promotion;
        LazyInit();
        Refresh();
    }

    public virtual void Refresh()
    {
        _timer?.Setup(_promotion);
        _staticNotifier.SetActive(_promotionManager.PromotionShowedCountTotal(_promotion.Uid) == 0);
    }

    protected override void InitWithContextInternal(IContext context) => _promotionManager = context.Resolve<PromotionManager>();
}
