/*
 * Connects the use button of a wild-card modal to the collection and hands the lifted button to
 * the view. Setup has to be called before each showing, because hiding drops the button; OnShow
 * then subscribes and passes it on, and OnUse spends a wild card from its position in the scene.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The base of the wild-card button's two modals, with the lifted button and the use button.</summary>
public abstract class WildCardModalControllerBase<TView> : BaseModalsController<TView>
    where TView : class, IWildCardModalViewPresenter
{
    private WildCardButtonWidget? _wildCardButtonWidget;

    protected ICollectionManager Collection { get; private set; } = null!;

    public void Setup(WildCardButtonWidget button) => _wildCardButtonWidget = button;

    public void EnableUseButton() => DoWhenReady(() => View!.EnableUseButton());

    public void DisableUseButton() => DoWhenReady(() => View!.DisableUseButton());

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        Collection = context.Resolve<ICollectionManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Drops an earlier subscription first, so that showing twice without a hide does not spend
        // two cards on one tap.
        Unsubscribe();
        View!.OnUseButton += OnUse;
        if (_wildCardButtonWidget is { } button)
            View.ShowWildCardIconWithEffect(button);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        _wildCardButtonWidget = null;
    }

    protected virtual void Unsubscribe() => View?.OnUseButton -= OnUse;

    /// <summary>
    /// Needs the button from Setup: OnShow tolerates a missing one, this does not.
    /// </summary>
    protected virtual void OnUse() => Collection.UseWildCard(_wildCardButtonWidget!.Transform);
}
