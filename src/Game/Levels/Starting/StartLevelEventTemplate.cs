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
    private static readonly Vector2 s_place = new(0, -666);
    private static readonly Vector2 s_lower = new(0, -27);

    public static void AddPanels(UiBuilder ui, StartLevelViewPresenter view, SceneObject root)
    {
        view._startLevelCompetitionEventPanel = AddCompetition(ui, root);
        view._startLevelRaceEventPanel = AddRace(ui, root);
        view._butlerEventPanel = AddGifts(ui, root);
    }

    private static StartLevelCompetitionEventPanel AddCompetition(UiBuilder ui, SceneObject root)
    {
        SceneObject holder = ui.Object(root, "Competition", s_size, s_place);
        SceneObject panel = ui.Panel(holder, "Root", s_size).SceneObject;
        TextStyle style = TextStyle.Heading with { Size = 46, IsHeading = true };
        UiText title = ui.Value(panel, "Title", "", style, new(560, 70), new(-128, 94), TextAlignment.MiddleLeft);
        ui.Icon(panel, "Clock", "clock", 52, new(228, 96));
        UiText time = ui.Value(panel, "Time", "", TextStyle.Label, new(160, 60), new(334, 94));
        SceneObject ranks = ui.Object(panel, "Ranks", new(832, 150), s_lower);
        ranks.Add<UiButton>();
        ui.TouchArea(ranks, new(832, 150));

        // Wider than the panel: a sixth player fits in by making all smaller.
        SceneObject row = ui.Object(ranks, "Row", new(1000, 150));
        row.Add<UiRow>(line => (line.Spacing, line.Alignment) = (12, Alignment.MiddleCenter));
        SceneObject player = AddPlayer(ui, row);
        SceneObject won = AddMessage(ui, panel, "Won", "START_LEVEL_EVENT_WON", "chest");
        SceneObject over = AddMessage(ui, panel, "Over", "START_LEVEL_EVENT_OVER", "flag");
        SceneObject offline = AddMessage(ui, panel, "Offline", "START_LEVEL_EVENT_OFFLINE", "info", textWidth: 640);
        return holder.Add<StartLevelCompetitionEventPanel>(competition =>
        {
            competition._root = panel;
            competition._eventTitle = title;
            competition._clockText = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
            competition._leaderboardStateHolder = ranks;
            competition._showEventButton = ranks.Get<UiButton>()!;
            competition._leaderboardRoot = row.Transform;
            competition._playerTemplate = player;
            competition._claimStateHolder = won;
            competition._claimButton = AddAction(ui, won, "START_LEVEL_CLAIM");
            competition._noClaimStateHolder = over;
            competition._checkResultsButton = AddAction(ui, over, "START_LEVEL_CHECK_RESULTS");
            competition._noConnectionStateHolder = offline;
            competition._chestImage = PictureOf(won);
            competition._eventPictureRendererNoClaim = PictureOf(over);
            competition._eventPictureRendererNoConnection = PictureOf(offline);
        });
    }

    private static StartLevelRaceEventPanel AddRace(UiBuilder ui, SceneObject root)
    {
        SceneObject holder = ui.Object(root, "Race", s_size, s_place);
        var race = holder.Add<StartLevelRaceEventPanel>();
        SceneObject panel = race._root = ui.Panel(holder, "Root", s_size).SceneObject;
        TextStyle style = TextStyle.Heading with { Size = 46, IsHeading = true };
        race._raceEventTitle = ui.Value(panel, "Title", "", style, new(560, 70), new(-128, 94), TextAlignment.MiddleLeft);
        race._stagedRaceEventNameText = ui.Value(panel, "Name", "", style, new(380, 70), new(-218, 94), TextAlignment.MiddleLeft);
        race._stageRaceEventSubText =
            ui.Label(panel, "Stage", "", TextStyle.Name, new(190, 60), new(80, 94)).SceneObject.GetOrAdd<LocalizedTextPro>();
        race._clockText = ui.Countdown(panel, "Time", 220, new(304, 86));

        SceneObject ranks = race._leaderboardStateHolder = ui.Object(panel, "Ranks", new(832, 150), s_lower);
        race._showEventButton = ranks.Add<UiButton>();
        ui.TouchArea(ranks, new(832, 150));
        SceneObject row = ui.Object(ranks, "Row", new(832, 150), new(-14, 0));
        row.Add<UiRow>(line => (line.Spacing, line.Alignment) = (10, Alignment.MiddleCenter));
        race._leaderboardRoot = row.Transform;
        race._playerTemplate = AddRacer(ui, row);
        race._finishLineImage = ui.Icon(ranks, "FinishLine", "race-finish-line", 144, new(416, 0));

        SceneObject join = race._joinStateHolder = AddMessage(ui, panel, "Join", "", "race-flag");
        race._raceEventStartDescription = join.Transform.Find("Text")!.SceneObject.GetOrAdd<LocalizedTextPro>();
        race._joinButton = ui.Button(join, "Action", "RACE_JOIN", new(250, 112), new(286, 0), ButtonKind.Secondary);
        race._eventPictureRendererStart = PictureOf(join);

        race._claimStateHolder = AddMessage(ui, panel, "Won", "START_LEVEL_EVENT_WON", "chest");
        race._claimButton = AddAction(ui, race._claimStateHolder, "START_LEVEL_CLAIM");
        race._chestImage = PictureOf(race._claimStateHolder);

        race._noClaimStateHolder = AddMessage(ui, panel, "Over", "START_LEVEL_EVENT_OVER", "race-flag");
        race._checkResultsButton = AddAction(ui, race._noClaimStateHolder, "START_LEVEL_CHECK_RESULTS");
        race._eventPictureRendererNoClaim = PictureOf(race._noClaimStateHolder);

        race._noConnectionStateHolder = AddMessage(ui, panel, "Offline", "START_LEVEL_EVENT_OFFLINE", "info", textWidth: 640);
        race._eventPictureRendererNoConnection = PictureOf(race._noConnectionStateHolder);
        return race;
    }

    /// <summary>A player's card with a medal for the place.</summary>
    private static SceneObject AddRacer(UiBuilder ui, SceneObject row)
    {
        SceneObject racer = AddPlayer(ui, row);
        StartLevelEventPanelPlayerView view = racer.Get<StartLevelEventPanelPlayerView>()!;
        view._placeImage = view._placeText.Transform.Parent!.SceneObject.Get<UiImage>()!;
        view._placeImage.Mode = ImageMode.Simple;
        view._placeText.Color = LookColors.Ink;
        view._placeSprites = Array.ConvertAll(["1", "2", "3", "other"], static place => LookPictures.Find($"race-place-{place}"));
        return racer;
    }

    private static SceneObject AddPlayer(UiBuilder ui, SceneObject row)
    {
        var size = new Vector2(156, 144);
        SceneObject player = ui.Piece(row, "Player", "row", size).SceneObject;
        player.KeepSize(size.X, size.Y);
        UiImage own = ui.Piece(player, "Own", "row-own", size);
        own.CatchesPointer = false;
        TextStyle small = TextStyle.Heading with { Size = 30 };
        AsyncAvatar avatar = ui.PlayerAvatar(player, "Avatar", 60, new(0, 42));
        UiText place = ui.Badge(player, "Place", size: 48, at: new(-50, 46));
        UiImage teammate = ui.Icon(player, "Teammate", "team", 40, new(52, 46));
        UiText name = ui.Value(player, "Name", "", small, new(148, 44), new(0, -4));
        (name.IsRich, name.SmallestSize) = (false, 15);
        UiImage scored = ui.Icon(player, "Scored", "star", 40, new(-38, -42));
        UiText score = ui.Value(player, "Score", "", TextStyle.Amount with { Size = 34 }, new(84, 44), new(30, -43));
        player.Add<StartLevelEventPanelPlayerView>(view =>
        {
            view._nameText = name;
            view._asyncAvatar = avatar;
            view._friendHolders = [teammate.SceneObject];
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

    private static SceneObject AddMessage(
        UiBuilder ui, SceneObject panel, string name, string textId, string picture, float textWidth = 400)
    {
        SceneObject message = ui.Object(panel, name, new(832, 150), s_lower);
        SceneObject place = ui.Object(message, "Picture", new(120), new(-340, 0));
        UiImage usual = ui.Icon(place, "Usual", picture, 120);
        place.Add<EventPictureRenderer>(renderer =>
            (renderer._pictureHolderTransform, renderer._usualPicture) = (place.Transform, usual.SceneObject));
        ui.Paragraph(message, "Text", textId, TextStyle.Lead, new(textWidth, 130), new((textWidth / 2) - 260, 0));
        return message;
    }

    private static EventPictureRenderer PictureOf(SceneObject message) =>
        message.GetInChildren<EventPictureRenderer>(includeInactive: true)!;

    private static LookButton AddAction(UiBuilder ui, SceneObject message, string textId) =>
        ui.Button(message, "Action", textId, new(250, 112), new(286, 0));

    private static SceneObject AddGifts(UiBuilder ui, SceneObject root)
    {
        SceneObject panel = ui.Panel(root, "GiftsAtStake", s_size, s_place).SceneObject;
        ui.ButlerGiftPanel(ui.Object(panel, "Streak", new(832, 200), new(0, 34)), globeSize: 170, showWinStreak: false);
        ui.Label(panel, "Text", "START_LEVEL_GIFTS_AT_STAKE", TextStyle.Label, new(800, 50), new(0, -86));
        return panel;
    }
}
