/*
 * Builds the passport's object tree in code and hands the created widgets to the fields of the
 * presenter and its page views. Build adds the info page, then the ranks page, both on the common
 * base from AddPage, and last the flip buttons, which need the finished pages as parents. Most
 * value texts start empty because the views write them later. The info page stays active, while
 * the ranks page and its card template are switched off once they are complete.
 */
using System.Numerics;
using Tilewind.Meta.Social.Logos;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Passport.Views;

[Template("PassportModal")]
internal static class PassportTemplate
{
    /// <summary>
    /// Sets the length of the view's star array, so a fifth full year lights no further star. The
    /// star positions in AddYears are centred for exactly four.
    /// </summary>
    private const int YearBadges = 4;

    /// <summary>
    /// PassportTabView.Fold reads the height back to keep one edge in place: at half height a page
    /// moves by 0.5 * 1400 / 2 = 350.
    /// </summary>
    private static readonly Vector2 s_pageSize = new(900, 1400);

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<PassportViewPresenter>("PASSPORT_TITLE", new(980, 1500), (view, panel) =>
    {
        view._infoView = AddInfoPage(ui, panel);
        view._achievementsView = AddRanksPage(ui, panel);
        // Each flip button is a child of its page, so it folds and disappears with that page.
        view._pageFlipButton = ui.RoundButton(view._infoView.SceneObject, "NextPage", "step-right", 100, new(370, -570));
        view._pageFlipBackButton =
            ui.RoundButton(view._achievementsView.SceneObject, "PreviousPage", "step-left", 100, new(-370, -570));
    });

    /// <summary>
    /// Creates what the pages share: the root object with its view, and a foot with the page
    /// number. Pages must sit at the panel's centre, because Fold overwrites the position and
    /// returns an unfolded page to (0, 0).
    /// </summary>
    private static TPage AddPage<TPage>(UiBuilder ui, SceneObject panel, string name)
        where TPage : PassportTabView, new()
    {
        SceneObject page = ui.Object(panel, name, s_pageSize, Vector2.Zero);
        var view = page.Add<TPage>();
        SceneObject foot = ui.Object(page, "Foot", new(400, 40), new(0, -668));
        // The row places caption and number side by side, so the number follows the caption
        // whatever the length of its translation.
        foot.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (8, Alignment.MiddleCenter));
        ui.Label(foot, "Caption", "PASSPORT_PAGE", TextStyle.Small);
        view._pageText = ui.Value(foot, "PageNumber", "", TextStyle.Small);
        return view;
    }

    private static PassportTabInfoView AddInfoPage(UiBuilder ui, SceneObject panel)
    {
        var view = AddPage<PassportTabInfoView>(ui, panel, "InfoPage");
        SceneObject page = view.SceneObject;
        const TextAlignment left = TextAlignment.MiddleLeft;

        SceneObject card = ui.Recess(page, "Holder", new(860, 400), new(0, 410)).SceneObject;
        view._asyncAvatar = ui.PlayerAvatar(card, "Avatar", 250, new(-270, 45), hasFlag: true);
        // A fully transparent image with the avatar's size and place. It carries the second name
        // button, so a click on the portrait does the same as the edit button.
        UiImage portrait = ui.Image(card, "EditAvatar", null, new(250, 250), new(-270, 45));
        portrait.Alpha = 0;
        view._nameText = ui.Value(card, "Name", "", TextStyle.Name with { Size = 52 }, new(410, 70), new(95, 130), left);
        view._changeNameButtons =
            [ui.RoundButton(card, "EditName", "edit-name", 88, new(360, 130)), portrait.SceneObject.Add<UiButton>()];
        // The view passes the level name as a format argument, so it needs the localizing
        // component of the label and not the plain text.
        view._levelText = ui.Label(card, "Level", "LEVEL_FLOW_BUTTON_TITLE", TextStyle.Heading, new(210, 56), new(-5, 62), left)
            .SceneObject.Get<LocalizedTextPro>()!;
        // Groups logo and name so that the view can hide both with one call when the player has no
        // team.
        view._teamInfoContainer = ui.Object(card, "Team");
        view._teamLogoView = TeamLogoView.Build(ui, view._teamInfoContainer, 52, new(132, 60));
        view._teamName = ui.Value(view._teamInfoContainer, "Name", "", TextStyle.Small, new(250, 44), new(290, 60), left);
        // Player and team names vary in length; longer ones end in an ellipsis instead of running
        // over their neighbours.
        view._nameText.Overflow = view._teamName.Overflow = TextOverflow.Ellipsis;
        ui.Label(card, "Since", "PASSPORT_SINCE", TextStyle.Small, new(300, 40), new(40, -4), left);
        view._date = ui.Value(card, "Date", "", TextStyle.Body, new(300, 50), new(40, -48), left);
        view._yearBadgesView = AddYears(ui, card);

        UiImage id = ui.Row(card, "UserId", new(800, 70), new(0, -145));
        // The button sits on the row itself, so the row has to receive the pointer for its whole
        // area to be clickable.
        id.CatchesPointer = true;
        view._uidButton = id.SceneObject.Add<UiButton>();
        TextStyle caption = TextStyle.Name with { Size = 28 };
        ui.Label(id.SceneObject, "Caption", "PASSPORT_PLAYER_ID", caption, new(160, 50), new(-296, 2), left);
        view._uid = ui.Value(id.SceneObject, "Text", "", TextStyle.Small, new(580, 50), new(86, 2), TextAlignment.MiddleRight);

        view._firstTryWinsValueText = AddStatistic(ui, page, 0, "star", "PASSPORT_FIRST_TRY_WINS");
        view._helpsMadeValueText = AddStatistic(ui, page, 1, "team", "PASSPORT_HELPS_MADE");
        view._helpsReceivedValueText = AddStatistic(ui, page, 2, "life", "PASSPORT_HELPS_RECEIVED");
        view._scenesCompletedValueText = AddStatistic(ui, page, 3, "map", "PASSPORT_SCENES_COMPLETED");
        view._setsCompletedValueText = AddStatistic(ui, page, 4, "cards", "PASSPORT_SETS_COMPLETED");
        view._leaguesWonValueText = AddStatistic(ui, page, 5, "trophy", "PASSPORT_LEAGUES_WON");

        view._badgesButton = ui.Button(page, "Stamps", "PASSPORT_RANKS", new(440, 120), new(0, -570), ButtonKind.Secondary);
        view._badgesNotifier = ui.Notifier(view._badgesButton.SceneObject, at: new(205, 48));
        return view;
    }

    private static YearBadgesView AddYears(UiBuilder ui, SceneObject card)
    {
        SceneObject seal = ui.Object(card, "Years", new(190, 120), new(310, -20));
        var years = seal.Add<YearBadgesView>();
        years._daysText = ui.Value(seal, "Days", "", TextStyle.Amount, new(190, 64), new(0, -24));
        ui.Label(seal, "Caption", "PASSPORT_DAY", TextStyle.Small, new(190, 40), new(0, 20));
        // The array index is the year that YearBadgesView.Refresh compares, so the stars must stay
        // in ascending order.
        years._perYearHolder = [.. Enumerable.Range(0, YearBadges).Select(year => AddStar($"Year{year}", year).SceneObject)];
        // Refresh switches this object without a null check, so it has to be assigned.
        years._noYearsHolder = ui.Object(seal, "NoYears");
        return years;

        // Places run from 0 to 3 and give x = -45, -15, 15 and 45, a row centred under the day
        // count.
        UiImage AddStar(string name, int place) => ui.Icon(seal, name, "star", 30, new(-45 + (place * 30), -70));
    }

    /// <summary>
    /// Adds one cell of a grid with three columns and returns its value text. The integer division
    /// must come before the multiplication: index 4 gives column 4 % 3 - 1 = 0 and row 4 / 3 = 1,
    /// so the cell lies at (0, -313). The text id also names the cell object.
    /// </summary>
    private static UiText AddStatistic(UiBuilder ui, SceneObject page, int index, string icon, string textId)
    {
        SceneObject cell = ui.Row(page, textId, new(274, 320), new((index % 3 - 1) * 293, 25 - index / 3 * 338)).SceneObject;
        ui.Icon(cell, "Icon", icon, 116, new(0, 84));
        ui.Paragraph(cell, "Caption", textId, TextStyle.Small with { Size = 30 }, new(250, 88), new(0, -94));
        return ui.Value(cell, "Value", "0", TextStyle.Amount, new(240, 70), new(0, -12));
    }

    private static PassportTabAchievementsView AddRanksPage(UiBuilder ui, SceneObject panel)
    {
        var view = AddPage<PassportTabAchievementsView>(ui, panel, "RanksPage");
        SceneObject page = view.SceneObject;
        ui.Postmarks(page, 780, new(0, -120)).Alpha = 0.8f;
        SceneObject head = ui.Recess(page, "Progress", new(860, 230), new(0, 495)).SceneObject;
        view._nextRankText = AddText(ui, head, "NextRank", TextStyle.Heading with { Size = 48 }, new(640, 70), new(-70, 52));
        view._passportProgressBar = ui.Bar(head, "Bar", 640, new(-70, -40), height: 70);
        // Lies over the bar at nearly the same position and is added after it.
        view._passportProgressText = AddText(ui, head, "Cities", TextStyle.Counter, new(600, 60), new(-70, -38));
        view._locationRewardSpeechBubbleButton = ui.IconButton(head, "NextReward", "gift", 140, new(335, 0));

        view._notifierWidget = ui.Notifier(view._locationRewardSpeechBubbleButton.SceneObject, at: new(52, 56));
        // The rows are bare parents without a size of their own; the view receives only their
        // transforms.
        SceneObject rows = ui.Object(page, "Rows", Vector2.Zero, new(0, -84));
        view._row1 = ui.Object(rows, "Row1", Vector2.Zero).Transform;
        view._row2 = ui.Object(rows, "Row2", Vector2.Zero).Transform;
        view._row3 = ui.Object(rows, "Row3", Vector2.Zero).Transform;
        // The template hangs on the page and not in a row, and AddRank leaves it inactive, so it
        // is not seen as a card itself.
        view._objectiveTemplate = AddRank(ui, page);
        // Both pages occupy the same place, so only the info page may be active at first.
        page.SetActive(false);
        return view;
    }

    /// <summary>
    /// Builds one rank card with the widgets for its different states. The card as a whole is the
    /// button, so it must catch the pointer.
    /// </summary>
    private static PassportRanksObjectiveView AddRank(UiBuilder ui, SceneObject parent)
    {
        UiImage card = ui.Row(parent, "Rank", new(274, 420), Vector2.Zero);
        card.CatchesPointer = true;
        SceneObject root = card.SceneObject;
        var rank = root.Add<PassportRanksObjectiveView>();
        rank._rankButton = root.Add<UiButton>();
        rank._image = ui.LoadedIcon(root, "Stamp", 232, new(0, 74));
        rank._title = AddText(ui, root, "Title", TextStyle.Name with { Size = 38 }, new(250, 52), new(0, -72));
        rank._description = AddText(ui, root, "Description", TextStyle.Small, new(244, 72), new(0, -144));
        rank._inProgressHolder = ui.Icon(root, "Next", "map", 68, new(92, 164)).SceneObject;
        // Shares its place with the "Next" icon, so the two would overlap if both were active.
        rank._checkMark = ui.Icon(root, "Claimed", "check", 68, new(92, 164)).SceneObject;
        // Holds the gift and the claim face together, so one switch shows or hides both.
        rank._readyToClaimHolder = ui.Object(root, "Ready");
        ui.Floating(rank._readyToClaimHolder, "Gift", "gift", 96, new(84, 152));
        ui.ButtonFace(rank._readyToClaimHolder, "Claim", "START_LEVEL_CLAIM", new(232, 80), new(0, -150));
        root.SetActive(false);
        return rank;
    }

    /// <summary>
    /// Creates an empty text and adds the localizing component, for texts whose content the view
    /// supplies at run time. Captions with a fixed text id use ui.Label instead.
    /// </summary>
    private static LocalizedTextPro AddText(
        UiBuilder ui, SceneObject parent, string name, TextStyle style, Vector2 size, Vector2 at) =>
        ui.Value(parent, name, "", style, size, at).SceneObject.Add<LocalizedTextPro>();
}
