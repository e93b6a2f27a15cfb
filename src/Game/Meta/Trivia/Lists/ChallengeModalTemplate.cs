/*
 * Builds the object tree of the challenge modal and assigns the fields that its view, panels and
 * rows work with. Build makes the header, the panel with two tabs, the panel of new challenges and
 * then the loading cover. Rows come in layers: Row makes what they share, RankedRow adds rank and
 * games played, and ChallengeRow, FavoriteRow and NewChallengeRow add their own buttons. Rows and
 * section titles start inactive, because they serve as templates for the lists. Positions name the
 * middle of an element, with y growing upwards.
 */
using System.Numerics;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Trivia.Lists;

[Template("ChallengeModal")]
internal static class ChallengeModalTemplate
{
    private const float ListWidth = 856;
    /// <summary>
    /// Both lists end here and differ only in their top, from which List works out the height.
    /// </summary>
    private const float ListBottom = -716;
    private const float RowHeight = 184;

    /// <summary>The middle of the texts of a row, which lie between its avatar and its buttons.</summary>
    private const float TextX = -58;

    /// <summary>
    /// Around TextX the texts reach from -58 - 178 = -236 to -58 + 178 = 120, which keeps them
    /// clear of the wide buttons that start at 270 - 118 = 152. Changing either value means
    /// checking that gap.
    /// </summary>
    private const float TextWidth = 356;

    private static readonly Vector2 s_buttonSize = new(236, 96);
    /// <summary>
    /// Button keeps this X and takes Y from its caller; only challenge rows use the Y given here,
    /// which leaves room for the time below.
    /// </summary>
    private static readonly Vector2 s_buttonPlace = new(270, 18);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<ChallengeViewPresenter>(
        "CHALLENGE_TRIVIA_TITLE",
        new(960, 1560),
        (view, panel) =>
        {
            AddHeader(ui, view, panel);
            view._activeChallengesPanel = ActivePanel(ui, panel);

            SceneObject players = ui.Object(panel, "NewChallenges");
            // This list can start at 490 instead of 384, because its panel has no tabs above it.
            view._newChallengesPanel = players.Add<NewChallengesPanel>(added =>
                (added._list, added._itemTemplate) = (List(ui, players, top: 490), NewChallengeRow(ui, players)));
            // Comes after the panels so that it covers them.
            view._loadingHolder = ui.LoadingCover(panel);
        },
        at: new(0, -30));

    private static void AddHeader(UiBuilder ui, ChallengeViewPresenter view, SceneObject panel)
    {
        ui.Icon(panel, "Globe", "challenge-globe", 150, new(-346, 606));
        view._progressText =
            ui.Label(panel, "Progress", "CHALLENGE_PROGRESS", TextStyle.Body, new(570, 56), new(26, 646)).Localized();
        view._progressBar = ui.DividedBar(panel, 560, new(26, 574));
        // The label comes with the bar and is looked up even if inactive. Moving it to the front
        // keeps the parts of the bar from covering the number.
        view._progressNumberText = view._progressBar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
        view._progressNumberText.Transform.MoveToFront();
        view._infoButton = ui.IconButton(panel, "InfoButton", "info", 80, new(372, 576));
    }

    private static ActiveChallengesPanel ActivePanel(UiBuilder ui, SceneObject panel)
    {
        SceneObject root = ui.Object(panel, "ActiveChallenges");
        var tab = new Vector2(406, 96);
        return root.Add<ActiveChallengesPanel>(added =>
        {
            added._challengesTab = TabButton.Build(ui, root, "ChallengesTab", "CHALLENGE_CHALLENGES", tab, new(-214, 454));
            added._favoritesTab = TabButton.Build(ui, root, "FavoritesTab", "CHALLENGE_FAVORITES", tab, new(214, 454));
            added._list = List(ui, root, top: 384);
            added._challengeItemTemplate = ChallengeRow(ui, root);
            added._favoriteItemTemplate = FavoriteRow(ui, root);
            // One holder for picture and text, so that the panel switches both with a single call.
            added._emptyListHolder = ui.Object(root, "Empty");
            ui.Icon(added._emptyListHolder, "Mate", "mate", 380, new(0, -40));
            ui.Paragraph(added._emptyListHolder, "Text", "CHALLENGE_EMPTY_LIST", TextStyle.Lead, new(700, 200), new(0, -340));
        });
    }

    private static SectionList List(UiBuilder ui, SceneObject parent, float top)
    {
        // A top of 384 gives a height of 384 + 716 = 1100 and a middle of (384 - 716) / 2 = -166.
        var size = new Vector2(ListWidth, top - ListBottom);
        SceneObject recess = ui.ListRecess(parent, "Recess", size, new(0, (top + ListBottom) / 2)).SceneObject;
        UiScrollView scroll = ui.ScrollList(recess, "List", size - new Vector2(16), spacing: 2);
        UiText title = ui.Label(recess, "Title", "", TextStyle.Amount with { Size = 40 }, new(ListWidth, 72));
        title.SceneObject.KeepSize(ListWidth - 16, 72);
        // SectionList takes this title as its template, so it must not show up by itself.
        title.SceneObject.SetActive(false);
        return recess.Add<SectionList>(list => (list._container, list._titleTemplate) = (scroll.Content!, title.Localized()));
    }

    private static T Row<T>(UiBuilder ui, SceneObject parent, string name)
        where T : OpponentItem, new()
    {
        // A row is 856 - 16 = 840 wide, the same as the scroll view in List. The card is drawn 20
        // by 14 smaller, which leaves a gap between neighbouring rows.
        var size = new Vector2(ListWidth - 16, RowHeight);
        SceneObject row = ui.Object(parent, name, size);
        row.KeepSize(size.X, size.Y);
        row.SetActive(false);
        ui.Piece(row, "Card", "row", size - new Vector2(20, 14));
        return row.Add<T>(item =>
        {
            item._avatar = ui.PlayerAvatar(row, "Avatar", 128, new(-326, 4), hasFlag: true);
            item._favoriteMark = ui.Icon(row, "Favorite", "star", 54, new(-378, 58)).SceneObject;
            // What lies under this object moves together through _lines. Ranked rows add their
            // trophy, rank and games played to it, while a challenge row puts its status and bar
            // on the row itself.
            SceneObject lines = ui.Object(row, "Lines", Vector2.Zero);
            item._lines = (UiRect)lines.Transform;
            item._nameText = Line(ui, lines, "Name", "", TextStyle.Name, y: 50);
            // A long name is cut short instead of running into the buttons.
            item._nameText.Overflow = TextOverflow.Ellipsis;
            item._floatingTextAnchor = ui.Object(row, "FloatingTextAnchor", Vector2.Zero).Transform;
        });
    }

    private static UiText Line(UiBuilder ui, SceneObject row, string name, string textId, TextStyle style, float y) =>
        ui.Label(row, name, textId, style, new(TextWidth, 48), new(TextX, y), TextAlignment.MiddleLeft);

    private static T RankedRow<T>(UiBuilder ui, SceneObject parent, string name)
        where T : RankedOpponentItem, new()
    {
        T item = Row<T>(ui, parent, name);
        SceneObject lines = item._lines.SceneObject;
        ui.Icon(lines, "Trophy", "trophy", 48, new(-212, 2));
        // The trophy spans -236 to -188, level with the left edge of the texts, and the rank
        // follows from -180.
        item._rankText =
            ui.Value(lines, "Rank", "", TextStyle.Amount with { Size = 38 }, new(200, 48), new(-80, 2), TextAlignment.MiddleLeft);
        item._challengesPlayedText = Line(ui, lines, "Played", "CHALLENGE_TIMES_PLAYED", TextStyle.Small, y: -46).Localized();
        return item;
    }

    /// <summary>
    /// Buttons made with the same y lie on top of each other, so the row's item has to show no more
    /// than one of them.
    /// </summary>
    private static LookButton Button(UiBuilder ui, SceneObject row, string name, string textId, ButtonKind kind, float y) =>
        ui.Button(row, name, textId, s_buttonSize, s_buttonPlace with { Y = y }, kind);

    /// <summary>A button that looks switched off, but still answers a tap.</summary>
    private static LookButton GreyButton(UiBuilder ui, SceneObject row, string name, string textId, float y)
    {
        LookButton button = Button(ui, row, name, textId, ButtonKind.Secondary, y);
        // The chained assignment gives the image and _picture the same sprite, so that the
        // button's own record agrees with what is drawn.
        button._picture = button.SceneObject.Get<UiImage>()!.Sprite = LookPictures.Find("button-disabled");
        // The with expression makes a copy, so other buttons that use this style keep their
        // colours. The label changes only when ApplyTo runs on it.
        button._style = button._style! with { Edge = TextStyle.Grey.Edge, Foot = TextStyle.Grey.Foot };
        button._style.ApplyTo(button.Label!);
        return button;
    }

    private static ActiveChallengeItem ChallengeRow(UiBuilder ui, SceneObject parent)
    {
        var item = Row<ActiveChallengeItem>(ui, parent, "Challenge");
        SceneObject row = item.SceneObject;
        float y = s_buttonPlace.Y;
        item._statusText = Line(ui, row, "Status", "", TextStyle.Label with { Size = 30 }, y: 6).Localized();
        // The middle is -58 - 28 = -86, so a bar 300 wide starts at -236, level with the texts
        // above it.
        item._progressBar = ui.Bar(row, "Bar", 300, new(TextX - 28, -46), 46);
        item._progressText = item._progressBar.SceneObject.GetInChildren<UiText>(includeInactive: true)!.Localized();
        // The bar's own label serves as the progress text, so it gets its text id here, for Setup
        // to fill in the numbers.
        item._progressText._textId = "CHALLENGE_ROUNDS";
        // Setup moves this holder and resets its x to 0, so the offset of 290 has to stay on the
        // label inside.
        SceneObject time = ui.Object(row, "Time", Vector2.Zero, new(0, ActiveChallengeItem.TimeBelowButtons));
        item._time = (UiRect)time.Transform;
        item._lastUpdatedText = ui.Value(time, "LastUpdated", "", TextStyle.Small, new(230, 40), new(290, 0)).Localized();
        // The order must follow ChallengeButton, from Play at 0 to Discard at 5, because the item
        // uses the enum value as index; swapping two would show one button and report another. The
        // first five share a place, as LookOf shows only one of them at a time. Discard sits
        // apart, since a new challenge shows it together with Play.
        item._buttons =
        [
            Button(ui, row, "PlayButton", "CHALLENGE_PLAY", ButtonKind.Primary, y),
            Button(ui, row, "ClaimButton", "DAILY_TRIVIA_CLAIM_BUTTON", ButtonKind.Primary, y),
            Button(ui, row, "NudgeButton", "CHALLENGE_NUDGE", ButtonKind.Secondary, y),
            GreyButton(ui, row, "NudgedButton", "CHALLENGE_NUDGE", y),
            Button(ui, row, "DismissButton", "CHALLENGE_DISMISS", ButtonKind.Secondary, y),
            ui.IconButton(row, "DeclineButton", "close", 72, new(100, -38)),
        ];
        item._buttonNotification = ui.Icon(row, "ButtonDot", "dot-on", 44, new(378, 62)).SceneObject;
        item._itemNotification = ui.Icon(row, "ItemDot", "dot-on", 44, new(378, 56)).SceneObject;
        return item;
    }

    private static FavoritesPlayerItem FavoriteRow(UiBuilder ui, SceneObject parent)
    {
        var item = RankedRow<FavoritesPlayerItem>(ui, parent, "Player");
        SceneObject row = item.SceneObject;
        // This button covers 152 to 388. The star, 280 to 388, and the cross, 176 to 248, fit side
        // by side in the same space, so they would overlap it if shown together.
        item._removeButton = Button(ui, row, "RemoveButton", "CHALLENGE_REMOVE", ButtonKind.Secondary, y: 2);
        item._addButton = ui.RoundButton(row, "AddButton", "star", 108, new(334, 2));
        item._discardButton = ui.IconButton(row, "DiscardButton", "close", 72, new(212, 2));
        return item;
    }

    private static NewChallengePlayerItem NewChallengeRow(UiBuilder ui, SceneObject parent)
    {
        var item = RankedRow<NewChallengePlayerItem>(ui, parent, "Player");
        item._challengeButton = Button(ui, item.SceneObject, "ChallengeButton", "SEND_CHALLENGE", ButtonKind.Primary, y: 2);
        // Lies exactly on the challenge button, so only one of the two should be visible.
        item._inactiveButton = GreyButton(ui, item.SceneObject, "BusyButton", "SEND_CHALLENGE", y: 2);
        return item;
    }
}
