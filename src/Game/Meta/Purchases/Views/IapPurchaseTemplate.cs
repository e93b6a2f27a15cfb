/*
 * Builds the purchase modal: a dimmer on the root, and above it a content object that holds the
 * spinner, the success panel and the failure panel. Build fills the presenter's fields, while
 * AddResult makes the frame that both panels share and AddSuccess adds the picture slots. The
 * buttons get no click action here; the presenter sets it in SetupCustomViews.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Views;

[Template("IapPurchaseModal")]
internal static class IapPurchaseTemplate
{
    private static readonly Vector2 s_panel = new(880, 940);
    /// <summary>
    /// The centre of the picture area, shared by the window, the product's picture and the failure
    /// icons.
    /// </summary>
    private static readonly Vector2 s_picture = new(0, 140);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        var view = root.Add<IapPurchaseViewPresenter>();
        UiImage dimmer = ui.Dimmer(root);
        SceneObject content = ui.Object(root, "Content");
        // Copies of custom views are placed under the same object as the default panels.
        view._customViewsRoot = content.Transform;
        // The spinner is a sibling of the panels, so hiding it leaves them and the root's dimmer
        // alone.
        view._dimmerHolder = ui.Icon(content, "Spinner", "pinwheel", 200).SceneObject;
        view._dimmerHolder.Add<TurningWheel>();
        view._defaultSuccessView = AddSuccess(ui, ui.Object(content, "Success"), "IAP_SUCCESS_DESC");
        view._defaultFailedView = AddResult<IapPurchaseFailedView>(
            ui, ui.Object(content, "Failed"), "IAP_FAILED_TITLE", "IAP_FAILED_DESC", "GENERIC_OK");
        SceneObject failed = view._defaultFailedView.SceneObject;
        // The two icons stand on either side of the picture's centre: this one at (-140, 116), the
        // warning at (140, 140).
        ui.Icon(failed, "Guide", "guide", 310, s_picture + new Vector2(-140, -24));
        ui.Floating(failed, "Icon", "warning", 200, s_picture + new Vector2(140, 0));
        // Both panels start switched off; the presenter turns one on when the result is known.
        view._defaultSuccessView.ForceHide();
        view._defaultFailedView.ForceHide();
        UiGroup group = content.Add<UiGroup>();
        root.Add<ModalMotion>(motion => (motion._dimmer, motion._panel) = (dimmer, group));
        return root;
    }

    /// <summary>
    /// Takes its message as a parameter, so another template can build a success view with its own
    /// text.
    /// </summary>
    public static IapPurchaseSuccessView AddSuccess(UiBuilder ui, SceneObject holder, string messageId)
    {
        var view = AddResult<IapPurchaseSuccessView>(ui, holder, "IAP_SUCCESS_TITLE", messageId, "GENERIC_MODAL_CONTINUE");
        // Both slots fill the same 320 square, because the view shows only one of them for a
        // product.
        view._icon = ui.LoadedIcon(holder, "Icon", 320, s_picture);
        view._iconPrefab = ui.LoadedTemplate(holder, "IconTemplate", new Vector2(320), s_picture);
        return view;
    }

    private static TView AddResult<TView>(UiBuilder ui, SceneObject holder, string titleId, string messageId, string buttonId)
        where TView : IapPurchaseResultView, new()
    {
        SceneObject panel = ui.Panel(holder, "Panel", s_panel).SceneObject;
        ui.SunnyWindow(panel, new(760, 400), s_picture);
        ui.Paragraph(panel, "Message", messageId, TextStyle.Lead, new(740, 130), new(0, -145));
        UiButton button = ui.MainButton(panel, "Button", buttonId, at: new(0, -315));
        button.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        ui.Ribbon(panel, titleId);
        // The component sits on the holder, not the panel, so Show and ForceHide also switch
        // whatever is added to the holder later.
        return holder.Add<TView>(view => view._button = button);
    }
}
