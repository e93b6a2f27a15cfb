/*
 * Lays out the journal window in code and hands its parts to the view presenter and the scene item
 * through their internal fields. The window gets a scrolling list, a hidden card that is the
 * pattern for scene entries, and a placeholder card inside the list. The presenter later copies
 * the pattern into the list and fills the copies, so no scene data is needed here. Both cards use
 * the same size and column constants, which keeps their pictures and texts in line.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>The travel journal. Its panel ends above the bottom bar, which stays usable.</summary>
[Template("ZazevovozizModal")]
internal static class ZazevovozizModalTemplate
{
    private const float Spacing = 44;
    private const float PictureSize = 244;

    /// <summary>The middle of the room to the right of an entry's picture.</summary>
    private const float ColumnX = 136;
    /// <summary>
    /// Around ColumnX this spans x from -124 to 396, which leaves 32 to the picture's edge at -156
    /// and 32 to the card's edge at 428.
    /// </summary>
    private const float ColumnWidth = 520;

    /// <summary>
    /// The width and the list's padding add up to the list's width: 856 + 16 + 16 = 888. Change
    /// them together.
    /// </summary>
    private static readonly Vector2 s_itemSize = new(856, 288);
    private static readonly Vector2 s_picturePlace = new(-278, 2);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<ZazevovozizModalViewPresenter>(
        "JOURNAL_TITLE",
        new Vector2(984, 1540),
        (view, panel) =>
        {
            view._animator = view.SceneObject.Add<Animator>();
            view._scrollView = ui.ScrollList(panel, "Scenes", new Vector2(888, 1376), new Vector2(0, -38), Spacing);
            view._scrollContent = view._scrollView.Content!;
            view._scrollContent.SceneObject.Get<UiColumn>()!.Padding = new Edges(16, 16, 16, 16);
            // Made under the panel and not in the scroll content, so the pattern itself takes up
            // no row.
            view._sceneItemPrefab = AddItem(ui, panel);
            AddPlaceholder(ui, view);
        },
        at: new Vector2(0, 30));

    private static ZazevovozizSceneItem AddItem(UiBuilder ui, SceneObject panel)
    {
        SceneObject card = ui.Row(panel, "SceneItem", s_itemSize).SceneObject;
        card.KeepSize(s_itemSize.X, s_itemSize.Y);
        // The pattern stays hidden; the presenter asks for its copies to be active.
        card.SetActive(false);
        ZazevovozizSceneItem item = card.Add<ZazevovozizSceneItem>();
        item._group = card.Add<UiGroup>();
        // Half a card plus half the gap: -(288 + 44) / 2 = -166, which is 22 below the card's
        // lower edge and so the middle of the gap.
        var between = new Vector2(s_picturePlace.X, -(s_itemSize.Y + Spacing) / 2);
        item._separator = ui.Icon(card, "Separator", "tutorial-arrow", 58, between).SceneObject;
        AddPicture(ui, card, item);

        TextStyle heading = TextStyle.Heading with { SmallestShare = 0.6f };
        UiText title = ui.Label(
            card, "Title", "", heading, new Vector2(ColumnWidth, 60), new Vector2(ColumnX, 96), TextAlignment.MiddleLeft);
        item._cityTitles = [title.SceneObject.Add<LocalizedTextPro>()];
        item._progressBar = ui.Bar(card, "Progress", ColumnWidth, new Vector2(ColumnX, 28), height: 52);
        // The card is already inactive, so the search has to include inactive objects.
        item._progressText = item._progressBar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;

        var size = new Vector2(252, 100);
        // Two buttons of 252, centred at 2 and 270, fill the column from -124 to 396 with 16
        // between them.
        var left = new Vector2(ColumnX - 134, -70);
        var right = new Vector2(ColumnX + 134, -70);
        item._inProgressRoot = ui.Object(card, "InProgress");
        item._buildButton = ui.Button(item._inProgressRoot, "BuildButton", "HUD_BUILD", size, left, ButtonKind.Secondary);
        item._playButton = ui.Button(item._inProgressRoot, "PlayButton", "JOURNAL_PLAY", size, right);
        item._completedRoot = ui.Object(card, "Completed");
        ui.Icon(item._completedRoot, "Check", "check", 76, s_picturePlace + new Vector2(100, -96));
        item._viewButton = ui.Button(item._completedRoot, "ViewButton", "JOURNAL_VIEW", size, right, ButtonKind.Secondary);
        // Shares its place with the buttons. Init shows the root that fits the scene's state and
        // hides the others.
        item._lockedRoot = ui.Paragraph(
            card, "Locked", "JOURNAL_LOCKED", TextStyle.Label, new Vector2(
                ColumnWidth, 100), new Vector2(ColumnX, -66), TextAlignment.MiddleLeft).SceneObject;
        return item;
    }

    private static void AddPicture(UiBuilder ui, SceneObject card, ZazevovozizSceneItem item)
    {
        SceneObject frame = ui.Object(card, "IconButton", new Vector2(PictureSize), s_picturePlace);
        SceneObject window = ui.Object(frame, "Window");
        window.Add<UiClip>(clip => clip.Radius = 28);
        item._snapshotImage = ui.Image(window, "Picture", LookPictures.Find("map"));
        // A child of the frame, not of the window, so the lock is outside the rounded clip. It is
        // not among the swapper's components either and keeps its colour when the picture turns
        // grey.
        item._lockImage = ui.Icon(frame, "Lock", "lock", 112);
        item._materialSwapper.Components = [item._snapshotImage];
        item._materialSwapper.NewValue = DrawStyle.Grey;
        frame.Add<UiPressLook>();
        item._iconButton = frame.Add<UiButton>();
    }

    private static void AddPlaceholder(UiBuilder ui, ZazevovozizModalViewPresenter view)
    {
        SceneObject card = ui.Recess(view._scrollContent.SceneObject, "LockedSceneItem", s_itemSize).SceneObject;
        card.KeepSize(s_itemSize.X, s_itemSize.Y);
        view._lockedSceneItem = (UiRect)card.Transform;
        ui.Icon(card, "Mate", "mate", 230, s_picturePlace);
        SceneObject bubble = ui.Object(card, "Bubble", new Vector2(ColumnWidth, 170), new Vector2(ColumnX, 20));
        // The speech is built inside the moving body, so it follows when the presenter shows or
        // hides that body.
        view._lockedSpeechBubble = ui.MovingBody(bubble, new Vector2(-60, 0), hiddenScale: 0.7f);
        ui.Bubble(
            view._lockedSpeechBubble.SceneObject, "Speech", "JOURNAL_MORE_TO_COME", new Vector2(ColumnWidth, 170), tailAt: -190);
    }
}
