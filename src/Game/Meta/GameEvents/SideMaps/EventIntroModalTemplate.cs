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
            view._image =
                ui.EventPicture(ui.Recess(panel, "Frame", new(856, 616), new(0, 216)).SceneObject, "Picture", new(840, 600));
            view._clockHolder = ui.Object(panel, "Clock", Vector2.Zero, new(0, -96));
            view._clockText = ui.Countdown(view._clockHolder, "TimeLeft", 280);
            view._headerDescriptionText =
                ui.Plate(panel, "AllWon", "ALL_LEVELS_WON_TITLE", 560, new(0, -96)).Transform.Parent!.SceneObject;
            view._infoText = ui.Paragraph(panel, "Info", "", TextStyle.Lead, new(820, 230), new(0, -268));
            view._playStartButton = ui.MainButton(panel, "Play", "COMPETITION_PLAY", at: new(0, -486));
            view._startButtonFloatingTextAnchor = ui.Object(panel, "FloatingTextAnchor", Vector2.Zero, new(0, -356)).Transform;
        });
}
