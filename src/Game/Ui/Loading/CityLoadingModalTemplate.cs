/*
 * Builds the modal that CityLoadingModalViewPresenter drives and hands it the widgets it later
 * updates: header, description, bar, percentage text and button. The text ids given here are the
 * presenter's ids for the unfinished state.
 */
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Loading;

[Template("CityLoadingModal")]
internal static class CityLoadingModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<CityLoadingModalViewPresenter>("GETTING_READY_DOTS", new(900, 900), (view, panel) =>
        {
            view._headerText = LookModals.TitleOf(panel);
            ui.Icon(panel, "Map", "map", 260, new(0, 190));
            UiText description = ui.Paragraph(
                panel, "Description", "CITY_LOADING_MODAL_BEING_PROCESSED", TextStyle.Lead, new(760, 150), new(0, -20));
            view._descriptionText = description.SceneObject.Get<LocalizedTextPro>()!;
            view._progressBar = ui.Bar(panel, "Bar", 700, new(0, -150));
            // The bar brings its own text as a child named "Text", so this look-up depends on that
            // name.
            view._progressText = view._progressBar.Transform.Find("Text")!.SceneObject.Get<UiText>()!;
            LookButton button = ui.MainButton(panel, "GoButton", "GO_NOW", at: new(0, -300));
            view._goButton = button;
            view._buttonText = button.Label!.SceneObject.Get<LocalizedTextPro>()!;
        });
}
