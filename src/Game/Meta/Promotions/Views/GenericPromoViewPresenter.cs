/*
 * Shows one promotion at a time inside a reusable modal frame. OnShow switches on the loading
 * holder; Setup then clears the previous copy, places a copy of the new template under
 * _modalPrefabRoot and hands it the frame's close action. OnHide removes the copy. Setup belongs
 * after OnShow, as only SetupView switches the loading holder off.
 */
using System.Numerics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>An empty frame that holds a copy of a promotion's modal template while it shows.</summary>
public sealed class GenericPromoViewPresenter : ModalsViewPresenter, IGenericPromoViewPresenter
{
    [Authored]
    internal Transform _modalPrefabRoot = null!;

    [Authored]
    internal SceneObject _loadingHolder = null!;

    private PromotionView? _promotionView;

    public void Setup(Promotion? promotion)
    {
        RemoveView();
        if (promotion?.GetModalPrefab()?.Get<PromotionView>() is not { } template)
        {
            EngineLog.Error("Received empty modal prefab", this);
            TriggerOnCloseClicked();
            return;
        }

        _promotionView = SetupView(template);
        _promotionView.Setup(promotion, TriggerOnCloseClicked);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _loadingHolder.SetActive(true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        RemoveView();
    }

    private PromotionView SetupView(PromotionView template)
    {
        _loadingHolder.SetActive(false);
        PromotionView view = Templates.Copy(template, _modalPrefabRoot, active: true);
        ((UiRect)view.Transform).AnchoredPosition = Vector2.Zero;
        view.Transform.LocalScale = Vector3.One;
        // Set for each view, so a frame that last held an unclosable promotion gets its close
        // button back.
        CloseButton?.Interactable = view.CanBeClosed;
        return view;
    }

    private void RemoveView()
    {
        // The tap is logged while the copy still exists. The null below keeps a second call, such
        // as OnHide followed by Setup, from logging again.
        _promotionView.OrNull()?.LogTapEvent();
        _promotionView.OrNull()?.SceneObject.Destroy();
        _promotionView = null;
    }
}
