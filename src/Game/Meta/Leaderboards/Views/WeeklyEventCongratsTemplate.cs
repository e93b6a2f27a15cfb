/*
 * Builds the modal that tells a player the result of the weekly tournament, and hands its parts to
 * the WeeklyEventCongratsViewPresenter. Alternatives are laid over each other at the same spots,
 * both for the picture with its text and for the place line, so the presenter's Setup must run to
 * show one of each.
 */
using Tilewind.Meta.Collection;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Leaderboards.Views;

[Template("WeeklyEventCongratsModal")]
internal static class WeeklyEventCongratsTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<WeeklyEventCongratsViewPresenter>("WEEKLY_EVENT_TITLE", new(900, 1040), (view, panel) =>
        {
            // Takes the first child of the modal's root and makes it tappable, so this depends on
            // the order in which the modal's children are created.
            view._bgButton = view.SceneObject.Transform.Children[0].SceneObject.Tappable();
            view._rewarded = ui.Object(panel, "Rewarded");
            ui.Rays(view._rewarded, 640, new(0, 170));
            ui.Floating(view._rewarded, "Cup", "weekly-cup", 400, new(0, 170));
            ui.Paragraph(view._rewarded, "Text", "WEEKLY_EVENT_REWARDED", TextStyle.Lead, new(720, 120), new(0, -210));

            view._nonRewarded = ui.Object(panel, "NotRewarded");
            ui.Icon(view._nonRewarded, "Guide", "guide", 380, new(0, 170));
            ui.Paragraph(view._nonRewarded, "Text", "WEEKLY_EVENT_NOT_REWARDED", TextStyle.Lead, new(720, 120), new(0, -210));

            TextStyle headline = TextStyle.Amount with { Size = 68 };
            // Starts empty because Setup supplies the text id and the place. It shares size and
            // position with the NoPlace label below, which has a fixed text and replaces it for a
            // player without a place.
            view._placeText = ui.Label(panel, "Place", "", headline, new(760, 100), new(0, -100)).Localized();
            view._missingPlaceTextHolder =
                ui.Label(panel, "NoPlace", RankBadgePosition.UnrankedTextLoc, headline, new(760, 100), new(0, -100)).SceneObject;
            view._actionButton = ui.MainButton(panel, "Continue", "GENERIC_MODAL_CONTINUE", at: new(0, -380));
        });
}
