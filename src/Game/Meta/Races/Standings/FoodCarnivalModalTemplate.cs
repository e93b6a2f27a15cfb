/*
 * Builds the streak modal: a frame, a banner with the street, dish and stage button, and a
 * leaderboard with goal bars. It fills the fields that the presenter reads, so those have to be
 * set before the modal is used.
 */
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Races.Standings;

[Template("FoodEventCompetitionModal")]
internal static class FoodCarnivalModalTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Modal<FoodCarnivalModalViewPresenter>(
        "RACE_STREAK_NAME", RaceModalLook.TallSize, (view, panel) =>
        {
            SceneObject banner = ui.RaceBanner(ui.RaceFrame(view, panel));
            // The street is decoration, so it must not catch presses.
            ui.Image(banner, "Street", LookPictures.Find("foodcarnival_street")).CatchesPointer = false;
            view._eventPictureRenderer = ui.EventPicture(banner, "Dish", new(130), new(0, -4));

            view._stageInfoButton = ui.IconButton(banner, "Stage", "race-stage", 124, new(-362, -30));
            // The button's own object serves as the holder, so hiding the holder also removes the
            // button and its number.
            view._stageHolder = view._stageInfoButton.SceneObject;
            view._stageNumber = [ui.StageNumber(view._stageHolder)];
            // Only target and direction are fixed here; the presenter supplies the text on each
            // click.
            view._overlayDialogConfig =
                new OverlayDialogConfig { TargetTransform = view._stageHolder.Transform, Direction = BubbleDirection.Bottom };

            ui.GoalLeaderboard<FoodCarnivalPlayerView, FoodCarnivalPrizeWidget>(view, panel, "chest");
        });
}
