/*
 * Builds the scene objects of the video modal and hands them to its WatchVideoAdViewPresenter.
 * Each of the four states is an object of its own under the panel, made by AddState and stored in
 * one of the view's lists, from which the view's Setup later picks what to show. The window and
 * the button hang on the panel itself, so a change of state does not hide them.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Services.Ads;

[Template("WatchVideoAdModal")]
internal static class WatchVideoAdTemplate
{
    private static readonly Vector2 s_picturePlace = new(0, 150);

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<WatchVideoAdViewPresenter>("AD_MODAL_TITLE", new(900, 900), (view, panel) =>
        {
            ui.SunnyWindow(panel, new(760, 340), s_picturePlace);

            SceneObject ready = AddState(ui, panel, "Ready", WatchVideoAdViewPresenter.DEFAULT_DESCRIPTION);
            // The two icons stand side by side, at (-130, 150) and (130, 150).
            ui.Icon(ready, "Video", "video", 230, s_picturePlace - new Vector2(130, 0));
            ui.Icon(ready, "Gift", "gift", 230, s_picturePlace + new Vector2(130, 0));
            // AddState has already switched the object off, so the search has to include inactive
            // objects.
            view._readyDescriptionText = ready.GetInChildren<LocalizedTextPro>(includeInactive: true)!;
            view._availableState = [ready];

            SceneObject loading = AddState(ui, panel, "Loading", "AD_MODAL_LOADING_STATE_TEXT");
            ui.Icon(loading, "Wheel", "pinwheel", 230, s_picturePlace).SceneObject.Add<TurningWheel>();
            view._preloadingState = [loading];

            SceneObject missing = AddState(ui, panel, "NotAvailable", "AD_MODAL_UNAVAILABLE_STATE_TEXT");
            ui.Icon(missing, "Video", "video", 250, s_picturePlace).Style = DrawStyle.Grey;
            view._unavailableState = [missing];

            SceneObject cooldown = AddState(ui, panel, "Cooldown", "AD_MODAL_COOLDOWN_STATE_TEXT");
            // Raised to (0, 190) to leave room for the time at (0, 40).
            ui.Icon(cooldown, "Video", "video", 210, s_picturePlace + new Vector2(0, 40));
            view._cooldownTimeText = ui.TimePlate(cooldown, "Time", "", 280, s_picturePlace - new Vector2(0, 110));
            view._cooldownState = [cooldown];

            view._takeMeButton = ui.MainButton(panel, "WatchButton", "AD_MODAL_WATCH", 480, new(0, -300));
            view._buttonAnimator = view._takeMeButton.SceneObject.Get<IdleBreath>()!;
        });

    private static SceneObject AddState(UiBuilder ui, SceneObject panel, string name, string textId)
    {
        SceneObject state = ui.Object(panel, name);
        ui.Paragraph(state, "Text", textId, TextStyle.Lead with { Size = 42 }, new(740, 170), new(0, -118));
        // Hidden from the start, so no state shows until the view's Setup picks one.
        state.SetActive(false);
        return state;
    }
}
