/*
 * Builds two pages under the modal's content object and hands their parts to the view and its
 * components, which drive them later. The offer page is left active, while the page for a lost
 * shuffle starts inactive and is kept in the view's _shuffleText. Both pages take their lead text
 * and recess from the same helpers, so these stay in place when one page gives way to the other.
 * AddMovesButton stands apart: OutOfMovesPanelTemplate calls it for the action button, which lies
 * outside the content.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The offer of more moves, and the page for a board that can't be shuffled.</summary>
internal static class OutOfMovesPages
{
    public static readonly Vector2 RecessSize = new(830, 376);
    public static readonly Vector2 RecessPlace = new(0, 138);
    public static readonly Vector2 LeadSize = new(840, 90);
    public static readonly Vector2 LeadPlace = new(0, 371);

    /// <summary>
    /// Shared by the captions under the moves and under the booster, so that they stand on one
    /// line.
    /// </summary>
    private const float CaptionPlace = -88;

    private static readonly TextStyle s_moves = TextStyle.Gold with { Size = 132, EdgeWidth = 8, Drop = 6 };

    /// <summary>
    /// Creates the offer component first, then assigns its members as the parts come into being.
    /// OutOfMovesOffer.Setup uses nearly all of them, so a part left out here would fail there.
    /// </summary>
    public static void AddGains(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject content)
    {
        SceneObject page = ui.Object(content, "Gains");
        OutOfMovesOffer offer = view._offer = page.Add<OutOfMovesOffer>();
        offer._movesDescription = AddLead(ui, page, "OOM_PLUS5_ESCALATING_AND_KEEP_PLAYING");
        SceneObject recess = AddRecess(ui, page);
        SceneObject row = ui.Object(recess, "Row", RecessSize);
        // The row only places its children and leaves their sizes alone. Their widths, 210 + 212 +
        // 76 + 212 = 710, fit into the recess of 830 with 120 to spare for spacing.
        row.Add<UiRow>(static line =>
            (line.Alignment, line.SetsWidths, line.SetsHeights) = (Alignment.MiddleCenter, false, false));
        ui.Icon(row, "Icon", "extra-moves", 210);

        SceneObject moves = ui.Object(row, "Moves", new(212, 300));
        offer._movesCount = ui.Value(moves, "Count", "+5", s_moves, new(212, 170), new(0, 14));
        ui.Label(moves, "Caption", "OOM_MOVES", TextStyle.Heading, new(212, 56), new(0, CaptionPlace));

        // The plus sign and the booster are separate children of the row, so OutOfMovesOffer has
        // to switch both together.
        offer._plusExtraBoostersText = ui.Object(row, "Plus", new(76, 300));
        ui.Value(offer._plusExtraBoostersText, "Text", "+", TextStyle.Amount with { Size = 76 }, new(76, 100));

        SceneObject booster = ui.Object(row, "Booster", new(212, 300));
        offer._extraBoosters = booster;
        offer._extraBoosterIcon = ui.Icon(booster, "Icon", "line_breaker", 158, new(0, 26));
        ui.Label(booster, "Caption", "OOM_BOOSTER", TextStyle.Heading, new(212, 56), new(0, CaptionPlace));
        // A booster can be shown as an extra reward only if it has an entry here; for other uids
        // the offer hides the booster and logs a warning.
        offer._rewardSprites =
        [
            new() { Name = InventoryBoosters.LineCrushBooster, Sprite = LookPictures.Find("line_breaker") },
            new() { Name = InventoryBoosters.BombBooster, Sprite = LookPictures.Find("bomb") },
            new() { Name = InventoryBoosters.PropellerBooster, Sprite = LookPictures.Find("propeller") },
            new() { Name = InventoryBoosters.LightningStrikeBooster, Sprite = LookPictures.Find("color_bomb") },
        ];
        offer._escalatingMoves = EscalatingMovesBadge.Add(ui, moves, new(92, 92));
    }

    /// <summary>
    /// The speech bubble gets its own animator, apart from the one on the modal's root, and
    /// GenericInfoPanel receives it to show and hide the bubble.
    /// </summary>
    public static void AddShuffleLost(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject content)
    {
        SceneObject page = ui.Object(content, "ShuffleLost");
        page.SetActive(false);
        view._shuffleText = page;
        AddLead(ui, page, "OOM_SHUFFLE_LOST");
        SceneObject recess = AddRecess(ui, page);
        ui.Icon(recess, "Guide", "guide", 300, new(-236, -20));
        // Used for both the holder and the bubble drawn in it, so that the two coincide.
        var size = new Vector2(430, 220);
        SceneObject bubble = ui.Object(recess, "Speech", size, new(152, 24));
        ui.Bubble(bubble, "Bubble", "OOM_SHUFFLE_LOST_GUIDE", size, tailAt: -150);
        bubble.Add<UiGroup>();
        // The clips address the bubble itself through ClipSet.Root, which is why the list of named
        // parts is empty.
        Animator motion = bubble.Add<Animator>(static animator => animator.Clips = new ClipSet([], [MakeHidden(), MakeShown()]));
        view._speechBubble = bubble.Add<GenericInfoPanel>(panel => panel._showHideAnimator = motion);
        // Lies at the same place as the action button of OutOfMovesPanelTemplate, so the two would
        // overlap if shown together.
        LookButton button = ui.MainButton(page, "ContinueButton", "OOM_CONTINUE", 560, new(0, -152));
        // Passes the click on to the modal's close button, so that continuing takes the same path
        // as closing. The button is looked up at the click, not while the page is built.
        button.Calling(view, static owner => owner.CloseButton!.Click());
    }

    public static LocalizedTextPro AddLead(UiBuilder ui, SceneObject page, string textId) =>
        ui.Paragraph(page, "Lead", textId, TextStyle.Heading, LeadSize, LeadPlace).SceneObject.Get<LocalizedTextPro>()!;

    public static SceneObject AddRecess(UiBuilder ui, SceneObject page) =>
        ui.LitRecess(page, "Recess", RecessSize, RecessPlace).SceneObject;

    /// <summary>
    /// Derives the measures from the size. For 698 by 162, the text size is 81, the room for text
    /// is 618 wide, the middle is raised by about 7.3, and the badge sits at (319, 59), near the
    /// upper right corner.
    /// </summary>
    public static MovesButton AddMovesButton(UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2 at)
    {
        LookButton button = ui.Button(parent, name, "", size, at);
        // The button's own label is switched off, because the price or the title for owned moves
        // takes its place.
        button.Label!.SceneObject.SetActive(false);
        SceneObject face = button.SceneObject;
        var middle = new Vector2(0, size.Y * 0.045f);
        float textSize = MathF.Round(size.Y * 0.5f);
        Vector2 room = size - new Vector2(80, 0);
        TextStyle style = TextStyle.Green with { Size = textSize, SmallestShare = 0.45f };
        UiText use = ui.Label(face, "UseTitle", "OOM_USE_MOVES", style, room, middle);
        // The title and the badge start hidden and the price stays visible, so a new button looks
        // like one for buying. MovesButton receives all of them.
        use.SceneObject.SetActive(false);
        UiText count = ui.Badge(face, "Owned", size: 82, at: (size / 2) - new Vector2(30, 22));
        // The builder returns the badge's text, so its parent is taken in order to hide the
        // background along with the number.
        SceneObject badge = count.Transform.Parent!.SceneObject;
        badge.SetActive(false);
        MovesButton moves = face.Add<MovesButton>();
        moves._button = button;
        moves._priceComponent = ui.Price(face, "Price", room, textSize, middle);
        moves._titleForInvItems = use.SceneObject;
        moves._numberOfInvItems = badge;
        moves._numberOfInvItemsText = count;
        return moves;
    }

    private static Clip MakeHidden() => new(Animator.MainState, 0.1f, Tracks:
        [new ClipTrack(ClipSet.Root, PartValue.Alpha, [new ClipKey(0, 0)])]);

    /// <summary>
    /// The bubble is opaque after 0.12 seconds but goes on growing from 0.7 of its height until
    /// 0.25, so most of the growth is seen.
    /// </summary>
    private static Clip MakeShown() => new("Visible", 0.25f, Tracks:
    [
        new ClipTrack(ClipSet.Root, PartValue.Alpha, [new ClipKey(0, 0), new ClipKey(0.12f, 1)]),
        new ClipTrack(ClipSet.Root, PartValue.ScaleY, [new ClipKey(0, 0.7f), new ClipKey(0.25f, 1)]),
    ]);
}
