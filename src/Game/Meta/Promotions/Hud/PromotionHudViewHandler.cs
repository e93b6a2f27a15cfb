using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>The side button of one promotion. It takes the slot and the taps, and hosts the promotion's own view.</summary>
public sealed class PromotionHudViewHandler : GenericHudComponent
{
    [Authored]
    internal TutorialElementsHighlighter? _tutorialElementsHighlighter;

    /// <summary>Shown until the view is set up.</summary>
    [Authored]
    internal SceneObject _loadingHandler = null!;

    [Authored]
    internal Transform _root = null!;

    private PromotionManager _promotionManager = null!;
    private Promotion _promotion = null!;
    private PromotionHudView? _view;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus? Notifier => null;

    protected override bool ShouldShowTimer { get; set; }

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => _view is not null && _promotion.ActiveScreens.Contains(GetCurrentScreenType());

    protected override InterruptionData InterruptionButtonAction =>
        new() { Action = ButtonAction, ShouldInterruptPredicate = ShouldInterrupt };

    public void Setup(Promotion promotion)
    {
        (_promotion, _view) = (promotion, null);
        _loadingHandler.SetActive(true);
        SceneObject.SetActive(false);
    }

    /// <param name="template">Has a <see cref="PromotionHudView"/> on its root.</param>
    public void SetupPrefab(SceneObject template)
    {
        _view = Templates.Copy(template.Get<PromotionHudView>()!, _root, active: true);
        _view.Setup(_promotion);
        if (_view._overrideElementType.Length > 0)
            _tutorialElementsHighlighter?.ElementType = _view._overrideElementType;

        SlotUid = _view.SceneObject.Get<ISlotProvider>()!.SlotUid;
        ((UiRect)Transform).SizeDelta = ((UiRect)_view.Transform).SizeDelta;
        _loadingHandler.SetActive(false);
        Transform.MoveToFront();
        RefreshVisibility();
    }

    public void Refresh() => _view?.Refresh();

    protected override void OnInit(IContext context) => _promotionManager = context.Resolve<PromotionManager>();

    protected override void OnShow() => Refresh();

    protected override void OnHide()
    {
    }

    protected override void ButtonAction()
    {
        _promotionManager.InvokeHudActions(_promotion);
        Refresh();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _view = null;
    }

    /// <summary>A tap cuts the map's flow short only for a promotion that the flow has not just shown.</summary>
    private bool ShouldInterrupt() => !_promotionManager.LastShownPromotions.Contains(_promotion);
}
