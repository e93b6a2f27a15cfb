/*
 * Builds the scene of the collection event's modal and hands its parts to the presenter's fields.
 * Build lays out the panel from top to bottom, with AddPicture for the illustration and
 * AddProgress for the bar, the goal and the reward. Texts and pictures that depend on the
 * milestone start empty or with a default, and the presenter's Refresh fills them in.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.Collecting.Modal;

[Template("DailyCollectEventModal")]
internal static class DailyCollectTemplate
{
    private static readonly Vector2 s_picture = new(832, 440);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<DailyCollectGameEventViewPresenter>(
        DailyCollectGameEventViewPresenter.TileCollectTextLocId, new(960, 1240), (view, panel) =>
        {
            view._nameText = LookModals.TitleOf(panel);
            AddPicture(ui, view, panel);
            view._countdownText = ui.Countdown(panel, "Countdown", 260, new(0, 76));
            // Starts without text, since the presenter sets the id and arguments through the
            // localized text added to the same object.
            view._goalDescription = ui.Paragraph(panel, "Description", "", TextStyle.Lead, new(810, 140), new(0, -40))
                .SceneObject.Add<LocalizedTextPro>();
            AddProgress(ui, view, ui.Recess(panel, "Progress", new(832, 200), new(0, -226)).SceneObject);
            view._playButton = ui.MainButton(panel, "PlayButton", "GENERIC_PLAY_BUTTON", at: new(0, -462));
        });

    private static void AddPicture(UiBuilder ui, DailyCollectGameEventViewPresenter view, SceneObject panel)
    {
        view._tileEventSprite = LookPictures.Find("collect-beach");
        view._boosterEventSprite = LookPictures.Find("collect-sunset");
        view._eventImage = ui.FramedPicture(panel, "Picture", "collect-beach", s_picture, new(0, 306));
        SceneObject stage = view._eventImage.SceneObject;
        ui.Rays(stage, 900);
        // The items are created between the back and the front of the trunk, so that they seem to
        // lie inside it.
        ui.Icon(stage, "Lid", "trunk-back", 400, new(0, -30));
        // Both groups take the same places on the stage, and Refresh activates just one of them.
        view._tileEventItems = AddItems(ui, stage, "Tiles", "green", "red", "yellow", "blue");
        view._boosterEventItems = AddItems(ui, stage, "Boosters", "propeller", "bomb", "colorbomb", "linebreaker");
        ui.Icon(stage, "Trunk", "trunk-front", 400, new(0, -30));
        ui.Icon(stage, "Guide", "guide", 230, new(-300, -70));
        ui.Icon(stage, "Mate", "mate", 210, new(304, -92));
    }

    private static SceneObject AddItems(UiBuilder ui, SceneObject stage, string name, params string[] targets)
    {
        (Vector2 Place, float Angle)[] poses = [(new(-118, -14), 18), (new(-44, 56), 8), (new(116, -14), -16), (new(30, -8), -8)];
        SceneObject items = ui.Object(stage, name);
        // Zip stops at the shorter list, so a fifth target would be left out unless a pose is
        // added for it.
        foreach ((string target, (Vector2 place, float angle)) in targets.Zip(poses))
            ui.Icon(items, target, "dailycollect_target_" + target, 132, place).Transform.LocalAngle = angle;

        return items;
    }

    private static void AddProgress(UiBuilder ui, DailyCollectGameEventViewPresenter view, SceneObject recess)
    {
        view._progressBar = ui.Bar(recess, "Bar", 540, height: 70);
        // The bar brings its own text, which is searched for even among inactive children.
        view._progressText = view._progressBar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
        view._goalImage = ui.Icon(recess, "Goal", "", 146, new(-310, 0));
        // An enabled image without a sprite would be drawn as a white box, so it stays off until
        // its picture has loaded.
        view._goalImage.Enabled = false;

        SceneObject reward = ui.Object(recess, "RewardButton", new(160), new(310, 0));
        ui.TouchArea(reward);
        view._rewardButton = reward.Add<UiButton>();
        view._giftBoxPicture = ui.Icon(reward, "GiftBox", "icon_giftbox", 150).SceneObject;
        // A child of the gift box picture, so that it is hidden along with it.
        ui.Icon(view._giftBoxPicture, "Info", "info", 56, new(58, -52));
        view._rewardImage = ui.Icon(reward, "Reward", "", 146, new(0, 8));
        view._rewardImage.Enabled = false;
        // Sits under the reward image's object, so deactivating that object for a gift box hides
        // the amount as well.
        view._rewardAmountText =
            ui.Value(view._rewardImage.SceneObject, "Amount", "", TextStyle.Counter, new(170, 56), new(0, -68));
    }
}
