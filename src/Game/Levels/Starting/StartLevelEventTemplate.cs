/*
 * Builds the competition, race and butler gift panels that stand below the start modal and wires
 * their objects into the views. AddPanels puts them under one root and stores them in
 * view._eventPanels, which therefore has to exist before the call. AddPanel makes the states that
 * the competition and the race share, and AddCompetition and AddRace then add their own titles,
 * clock and player card. AddMessage lays out the states that show a picture with a text instead of
 * the leaderboard.
 */
using System.Numerics;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Races;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Levels.Starting;

/// <summary>Builds the event panels that can appear below the start modal.</summary>
internal static class StartLevelEventTemplate
{
    private static readonly Vector2 s_size = new(960, 326);
    /// <summary>
    /// For rects measured from their centres, the top edge lies at -666 + 163 = -503. A main panel
    /// 1128 high and raised by 84 ends at 84 - 564 = -480, so the two overlap by 23 unless the main
    /// panel is shorter.
    /// </summary>
    private static readonly Vector2 s_place = new(0, -666);
    /// <summary>
    /// Lowers the 150 high states to span -102 to 48, which leaves the strip above free for the 70
    /// high title centred at 94, whose lower edge is at 59.
    /// </summary>
    private static readonly Vector2 s_lower = new(0, -27);
    private static readonly TextStyle s_title = TextStyle.Heading with { Size = 46, IsHeading = true };

    /// <param name="panel">The modal's own panel, which the event panels stand below.</param>
    public static void AddPanels(UiBuilder ui, StartLevelViewPresenter view, SceneObject panel)
    {
        // The root is a sibling of the main panel, not its child, so the event panels stay in
        // place when the main panel is moved to make room for them.
        SceneObject root = ui.Object(panel.Transform.Parent!.SceneObject, "Events");
        // The root starts fully transparent. SharedFade gets this group together with the main
        // panel's, so the main panel must already have a UiGroup.
        UiGroup group = root.Add<UiGroup>(static group => group.Alpha = 0);
        root.Add<SharedFade>(fade => (fade._panel, fade._group) = (panel.Get<UiGroup>()!, group));
        view._eventPanels._startLevelCompetitionEventPanel = AddCompetition(ui, root);
        view._eventPanels._startLevelRaceEventPanel = AddRace(ui, root);
        view._eventPanels._butlerEventPanel = AddGifts(ui, root);
    }

    private static StartLevelCompetitionEventPanel AddCompetition(UiBuilder ui, SceneObject root)
    {
        var competition = AddPanel<StartLevelCompetitionEventPanel>(ui, root, "Competition", "flag");
        SceneObject panel = competition._root;
        competition._eventTitle =
            ui.Value(panel, "Title", "", s_title, new(560, 70), new(-128, 94), TextAlignment.MiddleLeft);
        ui.Icon(panel, "Clock", "clock", 52, new(228, 96));
        UiText time = ui.Value(panel, "Time", "", TextStyle.Label, new(160, 60), new(334, 94));
        // The countdown sits on the same object as the text it is given, so both are switched on
        // and off together.
        competition._clockText = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);

        // Wider than the panel, because the row is scaled down to fit a sixth player.
        SceneObject row = AddRow(ui, competition, width: 1000, spacing: 12);
        // Six cards need 6 * 156 + 5 * 12 = 996, which fits the row's 1000 before scaling.
        competition._playerTemplate = AddPlayer(ui, row);
        return competition;
    }

    private static StartLevelRaceEventPanel AddRace(UiBuilder ui, SceneObject root)
    {
        var race = AddPanel<StartLevelRaceEventPanel>(ui, root, "Race", "race-flag", "RACE_OVER");
        SceneObject panel = race._root;
        race._raceEventTitle = ui.Value(panel, "Title", "", s_title, new(560, 70), new(-128, 94), TextAlignment.MiddleLeft);
        // Shares its left edge with the title above: -218 - 190 and -128 - 280 both give -408.
        // Title and name take the same strip, so they overlap if both are visible with text.
        race._stagedRaceEventNameText =
            ui.Value(panel, "Name", "", s_title, new(380, 70), new(-218, 94), TextAlignment.MiddleLeft);
        race._stageRaceEventSubText =
            ui.Label(panel, "Stage", "", TextStyle.Name, new(190, 60), new(80, 94)).SceneObject.GetOrAdd<LocalizedTextPro>();
        race._clockText = ui.Countdown(panel, "Time", 240, new(294, 86));

        // Five cards need 5 * 156 + 4 * 10 = 820 of the 832. The row is shifted 14 to the left,
        // away from the finish line at the right end.
        SceneObject row = AddRow(ui, race, width: 832, spacing: 10, x: -14);
        race._playerTemplate = AddRacer(ui, row);
        // Belongs to the leaderboard holder and not to the row, so it hides with the leaderboard
        // but is not laid out as one more card.
        race._finishLineImage = ui.Icon(race._leaderboardStateHolder, "FinishLine", "race-finish-line", 144, new(416, 0));

        SceneObject join = race._joinStateHolder = AddMessage(ui, panel, "Join", "", "race-flag");
        // Finds the paragraph by the name that AddMessage gives it; renaming it there breaks this
        // lookup.
        race._raceEventStartDescription = join.Transform.Find("Text")!.SceneObject.GetOrAdd<LocalizedTextPro>();
        race._joinButton = ui.Button(join, "Action", "RACE_JOIN", new(250, 112), new(286, 0), ButtonKind.Secondary);
        race._eventPictureRendererStart = PictureOf(join);
        return race;
    }

    /// <summary>Adds a panel with the states that both have.</summary>
    /// <param name="lostPicture">The usual picture for an event that is over without a prize.</param>
    /// <param name="lostTextId">What the panel says then. A race can be over while its event still offers the next one.</param>
    private static TPanel AddPanel<TPanel>(
        UiBuilder ui, SceneObject root, string name, string lostPicture, string lostTextId = "START_LEVEL_EVENT_OVER")
        where TPanel : StartLevelEventPanel, new()
    {
        // The view sits on the holder and its visuals on the child Root, so switching Root off
        // leaves the view's own object active.
        SceneObject holder = ui.Object(root, name, s_size, s_place);
        var view = holder.Add<TPanel>();
        SceneObject panel = view._root = ui.Panel(holder, "Root", s_size).SceneObject;
        SceneObject ranks = view._leaderboardStateHolder = ui.Object(panel, "Ranks", new(832, 150), s_lower);
        // The whole leaderboard acts as one button, and the touch area of the same size gives it a
        // surface to press, also between the cards.
        view._showEventButton = ranks.Add<UiButton>();
        ui.TouchArea(ranks, new(832, 150));

        SceneObject won = view._claimStateHolder = AddMessage(ui, panel, "Won", "START_LEVEL_EVENT_WON", "chest");
        view._claimButton = AddAction(ui, won, "START_LEVEL_CLAIM");
        view._chestImage = PictureOf(won);

        SceneObject over = view._noClaimStateHolder = AddMessage(ui, panel, "Over", lostTextId, lostPicture);
        view._checkResultsButton = AddAction(ui, over, "START_LEVEL_CHECK_RESULTS");
        view._eventPictureRendererNoClaim = PictureOf(over);

        // This state has no action button, so its text may run on into the space where the other
        // states have theirs.
        view._noConnectionStateHolder = AddMessage(ui, panel, "Offline", "START_LEVEL_EVENT_OFFLINE", "info", textWidth: 640);
        view._eventPictureRendererNoConnection = PictureOf(view._noConnectionStateHolder);
        return view;
    }

    /// <summary>
    /// Also registers the row as the view's leaderboard root, so the cards' parent and the
    /// transform the view knows are the same object.
    /// </summary>
    private static SceneObject AddRow(UiBuilder ui, StartLevelEventPanel view, float width, float spacing, float x = 0)
    {
        SceneObject row = ui.Object(view._leaderboardStateHolder, "Row", new(width, 150), new(x, 0));
        row.Add<UiRow>(line => (line.Spacing, line.Alignment) = (spacing, Alignment.MiddleCenter));
        view._leaderboardRoot = row.Transform;
        return row;
    }

    /// <summary>A player's card with a medal for the place.</summary>
    private static SceneObject AddRacer(UiBuilder ui, SceneObject row)
    {
        SceneObject racer = AddPlayer(ui, row);
        StartLevelEventPanelPlayerView view = racer.Get<StartLevelEventPanelPlayerView>()!;
        // The badge's text lies inside the object that carries its image. That image becomes the
        // medal, so the lookup depends on this nesting.
        view._placeImage = view._placeText.Transform.Parent!.SceneObject.Get<UiImage>()!;
        view._placeImage.Mode = ImageMode.Simple;
        view._placeText.Color = LookColors.Ink;
        // Keeps the order of the names: index 0 holds race-place-1, index 2 race-place-3, and
        // index 3 the picture for the other places.
        view._placeSprites = Array.ConvertAll(["1", "2", "3", "other"], static place => LookPictures.Find($"race-place-{place}"));
        return racer;
    }

    /// <summary>
    /// Builds one card and returns it switched off, to serve as the view's player template.
    /// AddRacer extends the same card with medals.
    /// </summary>
    private static SceneObject AddPlayer(UiBuilder ui, SceneObject row)
    {
        var size = new Vector2(156, 144);
        SceneObject player = ui.Piece(row, "Player", "row", size).SceneObject;
        player.KeepSize(size.X, size.Y);
        UiImage own = ui.Piece(player, "Own", "row-own", size);
        // Covers the whole card, so it must not take presses meant for the leaderboard button
        // behind it.
        own.CatchesPointer = false;
        TextStyle small = TextStyle.Heading with { Size = 30 };
        AsyncAvatar avatar = ui.PlayerAvatar(player, "Avatar", 60, new(0, 42));
        UiText place = ui.Badge(player, "Place", size: 48, at: new(-50, 46));
        UiImage teammate = ui.Icon(player, "Teammate", "team", 40, new(52, 46));
        // Names are text chosen by players, so markup in them is turned off. A long name may
        // shrink to size 15 and is then cut with an ellipsis.
        UiText name = ui.Value(player, "Name", "", small, new(148, 44), new(0, -4));
        (name.IsRich, name.SmallestSize, name.Overflow) = (false, 15, TextOverflow.Ellipsis);
        UiImage scored = ui.Icon(player, "Scored", "star", 40, new(-38, -42));
        UiText score = ui.Value(player, "Score", "", TextStyle.Amount with { Size = 34 }, new(84, 44), new(30, -43));
        player.Add<StartLevelEventPanelPlayerView>(view =>
        {
            view._nameText = name;
            view._asyncAvatar = avatar;
            view._friendHolders = [teammate.SceneObject];
            // Read from the finished text, so the normal colour follows the style if that changes.
            view._normalNicknameColor = name.Color;
            view._friendNickNameColor = Tint.Parse("2f8a1e");
            view._placeText = place;
            view._eventIcon = scored;
            view._scoreText = score;
            view._ownPlayerAvatarBg = own.SceneObject;
        });
        player.SetActive(false);
        return player;
    }

    /// <summary>
    /// The picture is on the left, the text beside it, and the right end stays free for a button
    /// that the caller may add.
    /// </summary>
    private static SceneObject AddMessage(
        UiBuilder ui, SceneObject panel, string name, string textId, string picture, float textWidth = 400)
    {
        SceneObject message = ui.Object(panel, name, new(832, 150), s_lower);
        SceneObject place = ui.Object(message, "Picture", new(120), new(-340, 0));
        // The usual picture is a child of the holder, and the renderer gets both, so it can reach
        // the usual picture as well as the place for another.
        UiImage usual = ui.Icon(place, "Usual", picture, 120);
        place.Add<EventPictureRenderer>(renderer =>
            (renderer._pictureHolderTransform, renderer._usualPicture) = (place.Transform, usual.SceneObject));
        // The centre is derived from the width so that the left edge stays at -260. A width of 400
        // gives a centre of -60 and a right edge at 140, short of the button that starts at 161;
        // 640 gives 60 and 380.
        ui.Paragraph(message, "Text", textId, TextStyle.Lead, new(textWidth, 130), new((textWidth / 2) - 260, 0));
        return message;
    }

    /// <summary>
    /// Searches inactive children too, so the renderer is found even if its part of the message is
    /// switched off.
    /// </summary>
    private static EventPictureRenderer PictureOf(SceneObject message) =>
        message.GetInChildren<EventPictureRenderer>(includeInactive: true)!;

    private static LookButton AddAction(UiBuilder ui, SceneObject message, string textId) =>
        ui.Button(message, "Action", textId, new(250, 112), new(286, 0));

    /// <summary>
    /// Stands in the same place as the event panels, so it must not be shown together with them. It
    /// has no view of its own: the caller switches the returned object.
    /// </summary>
    private static SceneObject AddGifts(UiBuilder ui, SceneObject root)
    {
        SceneObject panel = ui.Panel(root, "GiftsAtStake", s_size, s_place).SceneObject;
        ui.ButlerGiftPanel(ui.Object(panel, "Streak", new(832, 200), new(0, 34)), globeSize: 170, showWinStreak: false);
        ui.Label(panel, "Text", "START_LEVEL_GIFTS_AT_STAKE", TextStyle.Label, new(800, 50), new(0, -86));
        return panel;
    }
}
