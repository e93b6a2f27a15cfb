/*
 * Builds the scene objects of the assets loading modal and hands the view the widgets it drives,
 * so the view need not search for them. The root then gets its own canvas with a raised order.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Loading;

[Template("AssetsLoadingModal")]
internal static class AssetsLoadingModalTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root =
            ui.Modal<AssetsLoadingModalViewPresenter>("ASSETS_LOADING_TITLE", new Vector2(900, 860), (view, panel) =>
        {
            ui.Icon(panel, "Picture", "mate", 250, new Vector2(0, 190));
            ui.Paragraph(panel, "Message", "ASSETS_LOADING_MESSAGE", TextStyle.Lead, new Vector2(740, 110), new Vector2(0, 0));
            view._progressBar = ui.Bar(panel, "Progress", 700, new Vector2(0, -110), text: "0%");
            // The percentage is the text inside the bar; inactive children are searched too, so a
            // hidden one is found.
            view._progressText = view._progressBar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
            LookButton go = ui.Button(panel, "GoButton", "GENERIC_OK", new Vector2(460, 140), new Vector2(0, -270));
            view._goButton = go;
            // The view swaps the text id when its mode changes, so it needs the localized
            // component.
            view._goButtonText = go.Label!.SceneObject.Get<LocalizedTextPro>()!;
        });

        // During a change of screen the modal has to be seen above the cover.
        root.Add<UiCanvas>(canvas => (canvas.OverridesOrder, canvas.Order) = (true, CanvasOrder.Curtain + 1));
        return root;
    }
}
