/*
 * Builds one leaderboard scene for both side map modals, which differ only in name. Build lays out
 * the panel in order: the picture with chest, prize and rank on top, the standings in a recess
 * below, and the texts and buttons in the foot. Several parts are stacked on the same spot on
 * purpose. SideMapLeaderboardViewPresenter switches them, so a part moved here has to move with
 * those it alternates with.
 */
using System.Numerics;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.SideMaps;

[TemplateFamily]
internal static class SideMapLeaderboardTemplate
{
    /// <summary>
    /// Room for seven player rows. The recess around the list is 16 units higher.
    /// </summary>
    private const float ListHeight = 7 * EventLeaderboardScrollView.PlayerRowHeight;
    private const float FootHeight = 250;

    private static readonly Vector2 s_topSize = new(888, 308);
    private static readonly Vector2 s_prizeSize = new(240);
    /// <summary>
    /// Shared by the chest, the lost and won pictures and the tap area, which take each other's
    /// place.
    /// </summary>
    private static readonly Vector2 s_prizePlace = new(-290, 0);

    /// <summary>
    /// Each name has to match the modal that asks for it, as the family builds whichever of them is
    /// requested.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = ["SideMapLeaderboardModal", "EndOfContentLeaderboardModal"];

    public static SceneObject Build(UiBuilder ui, string name) => ui.Modal<SideMapLeaderboardViewPresenter>(
        "GAMEEVENT_VOYAGE_NAME",
        new(984, 1680),
        (view, panel) =>
        {
            view._eventNames = [LookModals.TitleOf(panel)];
            PanelFoot foot = ui.PanelWithFoot(panel, FootHeight, out SceneObject body);
            AddTop(ui, view, body);
            SceneObject recess =
                ui.Recess(body, "Standings", new(TeamLook.RecessWidth, ListHeight + 16), new(0, -66)).SceneObject;
            view._leaderboardScrollView = EventLeaderboardScrollView.Build(ui, recess, ListHeight);
            AddFoot(ui, view, foot.SceneObject);
            // Has to follow AddFoot, which creates these buttons.
            foot._parts =
                [view._centralOkayButton.SceneObject, view._okayButton!.SceneObject, view._claimButton.SceneObject];
        },
        at: new(0, -26));

    private static void AddTop(UiBuilder ui, SideMapLeaderboardViewPresenter view, SceneObject panel)
    {
        // The rest of the top is placed relative to this picture, so moving it moves them all.
        view._bgImage = ui.FramedEventPicture(panel, "Top", s_topSize, new(0, 576));
        SceneObject top = view._bgImage.SceneObject;
        view._chestHolder = ui.Object(top, "Chest", s_prizeSize, s_prizePlace).Add<GameEventReplaceableGo>();
        view._loseHolder = ui.Icon(top, "Lost", "guide", s_prizeSize.X, s_prizePlace).SceneObject;
        view._wonHolder = ui.Object(top, "Won", s_prizeSize, s_prizePlace);
        ui.Rays(view._wonHolder, 340, Vector2.Zero);
        // The ribbon is built under the box, since the presenter hides both through the ribbon's
        // parent.
        view._rewardImage = ui.EventIcon(ui.Icon(view._wonHolder, "Box", "generic_box_gold", 210).SceneObject, "Ribbon", 210);
        // Takes the same spot as the box. The presenter shows this one for a reward of a single
        // kind and the box for more.
        view._rewardComponent = ui.Rewards(view._wonHolder, "Reward", s_prizeSize, iconSize: 150);
        // An area without a picture of its own. It covers the chest or the result, so a tap on
        // either can open the reward.
        view._rewardBoxButton = ui.Object(top, "Prize", s_prizeSize, s_prizePlace).Tappable();

        view._rankTexts = [ui.Value(top, "Rank", "", TextStyle.Counter with { Size = 76 }, new(460, 100), new(90, 44))];
        view._clockCountdownText = ui.Countdown(top, "TimeLeft", 260, new(90, -70));
        view._infoButton = ui.IconButton(top, "Info", "info", 88, new(380, -98));
    }

    private static void AddFoot(UiBuilder ui, SideMapLeaderboardViewPresenter view, SceneObject panel)
    {
        var textSize = new Vector2(860, 92);
        var textAt = new Vector2(0, -592);
        // Shares its place with the result below: the subtitle belongs to a running event, the
        // result to an ended one.
        view._subtitleText = ui.Paragraph(panel, "Subtitle", "", TextStyle.Body with { Size = 34 }, textSize, textAt);
        view._finalTextLocalized = ui.Paragraph(panel, "Result", "", TextStyle.Name, textSize, textAt).Localized();

        // The three buttons lie on top of each other, and the presenter leaves only the fitting
        // one active.
        view._centralOkayButton = AddButton("Play", "COMPETITION_PLAY");
        view._okayButton = AddButton("Okay", "GENERIC_OK");
        LookButton claim = AddButton("Claim", "DAILY_EVENT_CLAIM");
        (view._claimButton, view._claimButtonTextLoc) = (claim, claim.Label!.Localized());

        // Gives every foot button one size and place, so they can replace each other without a
        // shift.
        LookButton AddButton(string name, string textId) => ui.Button(panel, name, textId, new(460, 128), new(0, -716));
    }
}
