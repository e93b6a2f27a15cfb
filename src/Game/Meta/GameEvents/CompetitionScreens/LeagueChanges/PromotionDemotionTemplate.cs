/*
 * Builds the modal for a league change and stores its parts in the fields of
 * CompetitionEventPromotionDemotionViewPresenter. Two state groups stand in the same spot: one
 * with rays, sparkles and up arrows, the other with down arrows. The texts that depend on the
 * change start empty and wait for the presenter to fill them.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;

[Template("PromotionDemotionScreen")]
internal static class PromotionDemotionTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<CompetitionEventPromotionDemotionViewPresenter>("GE_PROMOTED_MODAL_TITLE", new(960, 1380), (view, panel) =>
        {
            // Shared by both state groups and the shield, so the effects and arrows stay centred
            // on the shield when it is moved.
            var shieldAt = new Vector2(0, 340);
            view._titleText = LookModals.TitleOf(panel);
            view._promotionState = ui.Object(panel, "Promotion", Vector2.Zero, shieldAt);
            ui.Rays(view._promotionState, 600);
            ui.Sparkles(view._promotionState, 240);
            view._demotionState = ui.Object(panel, "Demotion", Vector2.Zero, shieldAt);
            // Gives each state a mirrored pair of arrows, at x -290 and x 290 from the shield's
            // centre.
            foreach (float side in (float[])[-1, 1])
            {
                ui.Floating(view._promotionState, "Arrow", "zone-up", 110, new(side * 290, 0));
                ui.Floating(view._demotionState, "Arrow", "zone-down", 110, new(side * 290, 0));
            }

            view._subtitleText = ui.Label(panel, "Subtitle", "", TextStyle.Heading, new(820, 64), new(0, 552)).Localized();
            view._shieldImage = ui.EventIcon(panel, "Shield", 350, shieldAt);
            view._headerImage = ui.EventPicture(panel, "Header", new(760, 140), new(0, 90));
            view._leagueText = ui.Value(panel, "League", "", TextStyle.Counter with { Size = 60 }, new(560, 90), new(0, 102));

            // The character, its name and the message are children of this recess, so their
            // positions count from it and not from the panel.
            SceneObject recess = ui.Recess(panel, "Host", new(832, 400), new(0, -210)).SceneObject;
            view._characterHolder = ui.Object(recess, "Character", new(290, 310), new(-250, 12)).Transform;
            view._characterNameText = ui.Value(recess, "Name", "", TextStyle.Name, new(290, 52), new(-250, -158));
            view._messageText = ui.Paragraph(recess, "Message", "", TextStyle.Lead, new(460, 340), new(150, 0)).Localized();
            view._continueButton = ui.MainButton(panel, "Continue", "GENERIC_MODAL_CONTINUE", at: new(0, -540));
        });
}
