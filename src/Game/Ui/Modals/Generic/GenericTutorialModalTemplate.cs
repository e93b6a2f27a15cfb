/*
 * Builds the tutorial modal as an empty page, a continue button and a loading cover, and stores
 * them in the view, which fills the page later.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>A tall panel with a button at its foot. The page brings its own ribbon.</summary>
[Template("GenericTutorialModal")]
internal static class GenericTutorialModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<GenericTutorialViewPresenter>("", TutorialPages.Size, (view, panel) =>
        {
            SceneObject page = ui.Object(panel, "Page");
            LookButton button = ui.MainButton(panel, "ContinueButton", "GENERIC_MODAL_CONTINUE", at: new(0, -560));
            // Continuing clicks the close button, so both ways out take the same path.
            button.Calling(view, static owner => owner.CloseButton!.Click());
            view._contentRoot = page.Transform;
            view._contentModeHolders = [page, button.SceneObject];
            view._loadingModeHolders = [ui.LoadingCover(panel)];
        }, at: new(0, -20));
}
