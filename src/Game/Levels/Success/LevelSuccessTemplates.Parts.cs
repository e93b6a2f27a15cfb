/*
 * Supplies the building steps and motion clips for a level success screen. Each Add method creates
 * scene objects below the content object it is given and stores the references in the view's
 * fields, which is how the presenter reaches them later. The clip methods only describe motion: an
 * Animator finds its parts by name, so the strings in a clip set must equal the names given to the
 * objects. Pop, Hide and Grow are the small track makers that the three clip sets share.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Success;

internal static partial class LevelSuccessTemplates
{
    /// <summary>
    /// Part names that ModalClips may animate. Each must match the name of an object below the one
    /// that carries the animator, so rename both together.
    /// </summary>
    private static readonly string[] s_parts = ["Ribbon", "Subtitle", "Pilot", "Mate", "Rewards"];

    /// <summary>The mate speaks of what waits ahead.</summary>
    private static void AddCarrot(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        var size = new Vector2(400, 190);
        UiText text = ui.Bubble(content, "Carrot", "LEVEL_SUCCESS_CARROT_MAIN_TEXT", size, new Vector2(300, 300), 40);
        // The builder returns the text inside the bubble, so the bubble itself is its parent. The
        // picture is attached there, and the view keeps this object to refer to the whole teaser.
        SceneObject bubble = text.Transform.Parent!.SceneObject;
        // Leaves room for the picture: the text becomes 250 by 166 and moves 54 to the right, so
        // it covers x from -71 to 179, while the 100 wide picture covers -186 to -86.
        text.Rect.SizeDelta = new Vector2(size.X - 150, size.Y - 24);
        text.Rect.AnchoredPosition = new Vector2(54, 0);
        UiImage picture = ui.Icon(bubble, "Picture", "gift", 100, new Vector2(-136, 0));
        AsyncLoadableImage loadable = picture.SceneObject.Add<AsyncLoadableImage>();
        view._carrotParent = bubble;
        view._carrotItem = text.SceneObject.Add<CarrotItem>(item =>
        {
            item._descriptionText = text.SceneObject.Get<LocalizedTextPro>();
            item._carrotImage = loadable;
        });
    }

    /// <summary>
    /// Builds the mascot, the speech bubble and the progress bar under one panel, and puts the
    /// animator on that panel. The names Mascot, Bubble and Bar are the ones ChallengeClips refers
    /// to.
    /// </summary>
    private static void AddChallenge(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        SceneObject panel = ui.Object(content, "Challenge", new Vector2(900, 640), new Vector2(0, 130));
        ui.Icon(panel, "Mascot", "mate", 470, new Vector2(0, -30));
        UiText bubble = ui.Bubble(panel, "Bubble", "PLAY_TRIVIA", new Vector2(640, 140), new Vector2(40, 280), -120);
        UiImage bar = ui.Piece(panel, "Bar", "bar", new Vector2(560, 64), new Vector2(0, -280), scale: 1);
        bar.CatchesPointer = false;
        UiImage fill = ui.Icon(bar.SceneObject, "Fill", "bar-fill");
        (fill.KeepsRatio, fill.Mode) = (false, ImageMode.Filled);
        // With the ratio released above, the fill can stretch to 542 by 46, which leaves a rim of
        // 9 on every side of the 560 by 64 bar.
        fill.Rect.SizeDelta = new Vector2(542, 46);
        UiText count = ui.Value(bar.SceneObject, "Count", "", TextStyle.Counter, new Vector2(300, 64));
        ui.Icon(bar.SceneObject, "Quiz", "quiz", 112, new Vector2(-290, 0));
        // The view gets the panel as a list of one, so the mascot, bubble and bar are handled
        // together through their parent.
        view._sdbParts = [panel];
        view._sdbAnimator = panel.Add<Animator>(static animator => animator.Clips = ChallengeClips());
        view._sdbProgressImage = fill;
        view._sdbProgressText = count;
        view._challengeBubbleText = bubble.SceneObject.Get<LocalizedTextPro>()!;
    }

    private static void AddLeaderboard(UiBuilder ui, LevelSuccessVerticalLBViewPresenter view, SceneObject content)
    {
        SceneObject list = ui.Object(content, "Leaderboard", new Vector2(900, 560), new Vector2(0, 120));
        view._leaderboard = list.Add<EventLeaderboardScrollView>();
    }

    /// <summary>The cards come in from the left; while none are shown, a tap anywhere goes on.</summary>
    private static void AddFriends(UiBuilder ui, LevelSuccessViewPresenter view, SceneObject content)
    {
        // One size serves the cards, the room's height and the scroll area, so a change here keeps
        // them in step.
        var card = new Vector2(190, 240);
        SceneObject panel = ui.Object(content, "Friends", new Vector2(1000, card.Y), new Vector2(0, -60));
        SceneObject room = ui.Object(panel, "Room", new Vector2(1000, card.Y));
        UiRow left = AddHolder(ui, room, "Left", card.Y);
        UiRow right = AddHolder(ui, room, "Right", card.Y);
        SceneObject scroll = ui.Object(panel, "Scroll", card);
        SceneObject track = ui.Object(scroll, "Content", card);
        view._delayBeforeCardAnimationStart = 0.2f;
        view._socialCardsPanel = panel.Add<SocialCardsPanel>(cards =>
        {
            cards._holdersRoom = (UiRect)room.Transform;
            cards._leftHolder = left.Rect;
            cards._rightHolder = right.Rect;
            cards._ownProfileCard = AddCard(ui, panel, "OwnCard", card, isOwn: true);
            cards._friendCardTemplate = AddCard(ui, panel, "FriendCard", card, isOwn: false).SceneObject;
            // The template is a real card in the panel, so it is switched off to keep it from
            // appearing beside the others.
            cards._friendCardTemplate.SetActive(false);
            cards._layoutGroups = [left, right];
            cards._scrollContent = (UiRect)track.Transform;
            cards._scrollRect = scroll.Add<UiScrollView>();
            // The four times below are in seconds and add up to 0 + 0.6 + 0.2 + 0.5 = 1.3.
            cards._timeBeforeStartFriendsCardsMovement = 0;
            cards._cardsListMoveTimeIntro = 0.6f;
            cards._pauseBetweenIntroAndOutro = 0.2f;
            cards._cardsListMoveTimeOutro = 0.5f;
        });
        panel.SetActive(false);
    }

    /// <summary>
    /// The holder starts with no width, since its cards are added later; only the height is fixed
    /// here.
    /// </summary>
    private static UiRow AddHolder(UiBuilder ui, SceneObject room, string name, float height) =>
        ui.Object(room, name, new Vector2(0, height)).Add<UiRow>(static row => row.Spacing = 16);

    /// <summary>
    /// Makes one card for either the player or a friend; isOwn changes nothing but the background
    /// piece. Name and score start as empty texts, to be filled through the widget.
    /// </summary>
    private static ProfileCardWidget AddCard(UiBuilder ui, SceneObject parent, string name, Vector2 size, bool isOwn)
    {
        SceneObject card = ui.Piece(parent, name, isOwn ? "row-own" : "row", size).SceneObject;
        card.KeepSize(size.X);
        UiImage avatar = ui.Avatar(card, "Avatar", size: 104, at: new Vector2(0, 38));
        UiText place = ui.Badge(card, "Place", at: new Vector2(-62, 92));
        UiText label = ui.Value(card, "Name", "", TextStyle.Name with { Size = 28 }, new Vector2(170, 36), new Vector2(0, -44));
        TextStyle amount = TextStyle.Amount with { Size = 34 };
        UiText score = ui.Value(card, "Score", "", amount, new Vector2(170, 44), new Vector2(0, -84));
        return card.Add<ProfileCardWidget>(widget =>
        {
            widget._asyncAvatar = avatar.SceneObject.Add<AsyncLoadableImage>();
            widget._placeText = place;
            widget._nameText = label;
            widget._scoreText = score;
            widget._holderTransform = avatar.Transform.Parent!;
        });
    }

    /// <summary>
    /// In Show the parts start one after another: Pilot at 0.1, Rewards at 0.2, Subtitle at 0.25
    /// and Mate at 0.3. A pop takes 0.35, so the last ends at 0.65, inside the clip's length of 1.
    /// Hide moves only the root, which carries the parts along.
    /// </summary>
    private static ClipSet ModalClips() => new(
        s_parts,
        [
            new Clip("Show", 1, Tracks:
            [
                new ClipTrack(ClipSet.Root, PartValue.Alpha, [new(0, 0), new(0.2f, 1)]),
                new ClipTrack("Ribbon", PartValue.Y, [new(0, 260), new(0.4f, 0, Ease.OutBack)]),
                .. Pop("Pilot", 0.1f),
                .. Pop("Mate", 0.3f),
                .. Pop("Subtitle", 0.25f),
                .. Pop("Rewards", 0.2f),
            ]),
            new Clip("Hide", 0.18f, Tracks:
            [
                new ClipTrack(ClipSet.Root, PartValue.Alpha, [new(0, 1), new(0.18f, 0)]),
                new ClipTrack(ClipSet.Root, PartValue.ScaleX, [new(0, 1), new(0.18f, 0.9f, Ease.InBack)]),
                new ClipTrack(ClipSet.Root, PartValue.ScaleY, [new(0, 1), new(0.18f, 0.9f, Ease.InBack)]),
            ]),
        ]);

    /// <summary>
    /// The part list is empty because both clips scale the root alone. Bounce overshoots to 1.05 at
    /// 0.47 and settles on 1 at 0.6; Normal stops at 1 after 0.35.
    /// </summary>
    private static ClipSet ButtonClips() => new(
        [],
        [
            new Clip("Bounce", 0.6f, Tracks: Grow([new(0, 0.3f), new(0.35f, 1, Ease.OutBack), new(0.47f, 1.05f), new(0.6f, 1)])),
            new Clip("Normal", 0.35f, Tracks: Grow([new(0, 0.3f), new(0.35f, 1, Ease.OutBack)])),
        ]);

    /// <summary>
    /// Each clip names a state of the challenge panel. Parts that must not be seen get a Hide
    /// track, so Intro pops the mascot while bubble and bar stay at scale zero.
    /// </summary>
    private static ClipSet ChallengeClips() => new(
        ["Mascot", "Bubble", "Bar"],
        [
            new Clip("Hidden", 10, Tracks: [.. Hide("Mascot"), .. Hide("Bubble"), .. Hide("Bar")]),
            new Clip("Intro", 10, Tracks: [.. Pop("Mascot", 0), .. Hide("Bubble"), .. Hide("Bar")]),
            new Clip("ShowSdb", 10, Tracks: [.. Pop("Bar", 0), .. Hide("Bubble")]),
            new Clip("Complete", 10, Tracks: [.. Pop("Bar", 0), .. Hide("Bubble")]),
            new Clip("ShowBubble", 0.35f, Tracks: [.. Pop("Bubble", 0)]),
            new Clip("Completed", 0.1f),
        ]);

    /// <summary>
    /// A single key at time zero sets the scale to 0 from the clip's start, without touching the
    /// part's active state.
    /// </summary>
    private static ClipTrack[] Hide(string part) =>
        [new(part, PartValue.ScaleX, [new(0, 0)]), new(part, PartValue.ScaleY, [new(0, 0)])];

    /// <summary>
    /// Grows a part from 0 to 1 over 0.35 seconds, beginning at the given time. Keep that time plus
    /// 0.35 within the clip's length, or the growth is cut short.
    /// </summary>
    private static ClipTrack[] Pop(string part, float at) =>
    [
        new(part, PartValue.ScaleX, [new(at, 0), new(at + 0.35f, 1, Ease.OutBack)]),
        new(part, PartValue.ScaleY, [new(at, 0), new(at + 0.35f, 1, Ease.OutBack)]),
    ];

    /// <summary>
    /// Both axes get the same keys, so the root keeps its proportions.
    /// </summary>
    private static ClipTrack[] Grow(ClipKey[] keys) =>
        [new(ClipSet.Root, PartValue.ScaleX, keys), new(ClipSet.Root, PartValue.ScaleY, keys)];
}
