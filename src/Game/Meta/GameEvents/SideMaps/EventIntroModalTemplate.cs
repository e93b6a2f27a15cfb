/*
 * Builds the scene of the side map intro modal and wires its parts into the presenter's fields.
 * The clock and the "all won" plate share one place, and the presenter's Refresh shows one of
 * them.
 */
using System.Numerics;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.SideMaps;

[Template("EndOfContentIntroModal")]
internal static class EventIntroModalTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<EventIntroModalViewPresenter>("GAMEEVENT_VOYAGE_NAME", new(960, 1260), (view, panel) =>
        {
            view._headerText = LookModals.TitleOf(panel);
            view._image = ui.FramedEventPicture(panel, "Picture", new(832, 594), new(0, 206));
            view._clockHolder = ui.Object(panel, "Clock", Vector2.Zero, new(0, -96));
            view._clockText = ui.Countdown(view._clockHolder, "TimeLeft", 280);
            // Keeps the parent of the plate's text, so that switching it off hides the plate
            // together with the words.
            view._headerDescriptionText =
                ui.Plate(panel, "AllWon", "ALL_LEVELS_WON_TITLE", 560, new(0, -96)).Transform.Parent!.SceneObject;
            view._infoText = ui.Paragraph(panel, "Info", "", TextStyle.Lead, new(820, 220), new(0, -254));
            view._playStartButton = ui.MainButton(panel, "Play", "COMPETITION_PLAY", at: new(0, -466));
            view._startButtonFloatingTextAnchor = ui.Object(panel, "FloatingTextAnchor", Vector2.Zero, new(0, -336)).Transform;
        });
}
