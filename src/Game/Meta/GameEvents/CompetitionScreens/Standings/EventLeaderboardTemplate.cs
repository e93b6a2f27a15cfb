/*
 * Builds the modal of an event leaderboard and puts the created widgets into the fields of its
 * presenter. Build works from top to bottom: AddTop makes the picture, headers and upper buttons,
 * then come the multipliers and the standings, and AddFoot makes the texts, buttons and rules
 * link. Texts that depend on the event start empty and are filled by the presenter.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

[Template("EventLeaderboardModal")]
internal static class EventLeaderboardTemplate
{
    /// <summary>Six players and the border of a zone.</summary>
    private const float ListHeight =
        (6 * EventLeaderboardScrollView.PlayerRowHeight) + EventLeaderboardScrollView.BorderRowHeight;

    private const float FootHeight = 312;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<EventLeaderboardViewPresenter>(
        "GE_LEAGUE_TITLE",
        new(984, 1720),
        (view, panel) =>
        {
            view._eventNames = [LookModals.TitleOf(panel)];
            PanelFoot foot = ui.PanelWithFoot(panel, FootHeight, out SceneObject body);
            AddTop(ui, view, body);
            view._multiplierWidget = CompetitionEventMultiplierWidget.Build(ui, body, 872, new(0, 452), playsAnimation: false);
            // The list is 6 × 132 + 76 = 868 high, and the recess is 16 higher, 884, to leave a
            // rim around it.
            SceneObject recess =
                ui.Recess(body, "Standings", new(TeamLook.RecessWidth, ListHeight + 16), new(0, -46)).SceneObject;
            view._leaderboardScrollView = EventLeaderboardScrollView.Build(ui, recess, ListHeight);
            AddFoot(ui, view, foot.SceneObject);
            // Must follow AddFoot, which creates these two buttons; before it the fields are still
            // null.
            foot._parts = [view._centralOkayButton.SceneObject, view._claimButton.SceneObject];
        },
        at: new(0, -26));

    private static void AddTop(UiBuilder ui, EventLeaderboardViewPresenter view, SceneObject panel)
    {
        UiImage backdrop = ui.EventPicture(panel, "Top", new(896, 256), new(0, 636));
        SceneObject top = backdrop.SceneObject;
        view._headerBGButton = ui.Object(top, "Header", new(896, 256)).Tappable();
        view._leaderboardTopPanel = top.Add<EventLeaderboardTopPanel>(added =>
        {
            added._leagueIconImages = [backdrop];
            added._gameEventReplaceableGo = ui.Object(top, "Figure", new(205, 220), new(228, -6)).Add<GameEventReplaceableGo>();
        });
        // The presenter picks a header by casting the league to an index, so this relies on the
        // League values running from 0 without gaps. Enum.GetValues returns them in ascending
        // order.
        view._headerPanels = [.. Enum.GetValues<League>().Select(league => AddHeader(ui, top, league))];
        view._eventIconImage = ui.EventIcon(top, "Icon", 96, new(80, -56));
        view._clockCountdownText = ui.Countdown(top, "TimeLeft", 240, new(-100, -56));
        view._infoButton = ui.IconButton(top, "Info", "info", 88, new(386, 60));
        UiButton prizes = ui.RoundButton(top, "Prizes", "gift", 100, new(386, -54));
        view._rewardsButton = [prizes];
        // Starts switched off; the presenter's RefreshThrobbing decides whether it runs.
        view._lotteryButtonThrobbingAnimator = prizes.SceneObject.Add<ThrobbingAnimator>(
            static throb => (throb._scale, throb._pause, throb.Enabled) = (1.15f, 0.6f, false));
    }

    private static EventLeaderboardHeaderPanel AddHeader(UiBuilder ui, SceneObject top, League league)
    {
        SceneObject header = ui.Object(top, $"{league}Header", Vector2.Zero);
        return header.Add<EventLeaderboardHeaderPanel>(added =>
        {
            added._leagueIconImage = ui.EventIcon(header, "Badge", 200, new(-334, -2));
            // The name stays empty until the presenter refreshes the panel of the current league.
            added._leagueNameText = ui.Value(
                header, "League", "", TextStyle.Counter with { Size = 54 }, new(370, 80), new(-36, 42), TextAlignment.MiddleLeft);
        });
    }

    private static void AddFoot(UiBuilder ui, EventLeaderboardViewPresenter view, SceneObject panel)
    {
        var textSize = new Vector2(860, 92);
        SceneObject note = ui.Object(panel, "Note", textSize, new(0, -552));
        // Hint and result share the same spot and size. They don't collide, because the presenter
        // shows the hint only for a running event and the result only for an ended one.
        view._bottomText = ui.Paragraph(note, "Hint", "", TextStyle.Body with { Size = 34 }, textSize).Localized();
        view._finalTextLocalized = ui.Paragraph(note, "Result", "", TextStyle.Name, textSize).Localized();

        var size = new Vector2(410, 128);
        SceneObject buttons = ui.Object(panel, "Buttons", new(880, size.Y), new(0, -680));
        // Two buttons need 2 × 410 + 32 = 852 of the 880 units. A third visible one would need
        // 1294, so the presenter's rule of showing Claim without the other two matters for the
        // layout.
        buttons.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (32, Alignment.MiddleCenter));
        view._submitButton = AddButton("Submit", "COMPETITION_SUBMIT", ButtonKind.Secondary);
        view._centralOkayButton = AddButton("Play", "COMPETITION_PLAY", ButtonKind.Primary);
        LookButton claim = AddButton("Claim", "DAILY_EVENT_CLAIM", ButtonKind.Primary);
        (view._claimButton, view._claimButtonTextLoc) = (claim, claim.Label!.Localized());

        // Added last because it takes both texts and the finished button row.
        note.Add<FootNote>(added =>
        {
            added._texts = [view._bottomText.SceneObject, view._finalTextLocalized.SceneObject];
            (added._group, added._buttons, added._rise) = (note.Add<UiGroup>(), (UiRect)buttons.Transform, 66);
        });

        UiText rules = ui.Plate(panel, "Rules", "COMPETITION_RULES_LINK", 340, new(0, -778));
        rules.CatchesPointer = true;
        // Sits on the parent of the text, so switching this object off when the event has ended
        // hides the plate together with the link.
        view._rulesClickHandler = rules.Transform.Parent!.SceneObject.Add<HyperLinksHandler>(links => links._richText = rules);

        LookButton AddButton(string name, string textId, ButtonKind kind)
        {
            LookButton button = ui.Button(buttons, name, textId, size, kind: kind);
            // Holds the button at its given size within the row that arranges it.
            button.SceneObject.KeepSize(size.X, size.Y);
            return button;
        }
    }
}
