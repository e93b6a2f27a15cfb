/*
 * Builds the three success screens in code, one for each name in Names. Build picks the presenter
 * type and the one step that differs, and BuildWith then assembles the shared frame: background
 * and dimmer, the content with its title, characters, rewards and buttons, a skip cover and the
 * motion. The Add methods hand their objects to the presenter by setting its fields, so a field
 * left unset here stays unset for the presenter. Animators find their parts by object name, which
 * ties the strings in the clip sets to the names used while building. All positions are measured
 * from the centre of the parent, with y growing upwards.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Content;
using Tilewind.Levels.Characters;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Levels.Success;

/// <summary>Builds the success screens: the cheering pilot above the player's rewards.</summary>
[TemplateFamily]
internal static class LevelSuccessTemplates
{
    /// <summary>
    /// Has no case of its own in Build and is served by the default arm.
    /// </summary>
    private const string WithFriends = "LevelSuccessModal";
    private const string WithoutLeaderboard = "LevelSuccessNoLBModal";
    private const string WithEventLeaderboard = "LevelSuccessVerticalLBModal";
    /// <summary>
    /// Unscaled height of the pilot's place. AddCharacter also divides by it, so changing it leaves
    /// the height on screen at 620 but alters the scale and with it the width.
    /// </summary>
    private const float CharacterHeight = 248;

    /// <summary>
    /// The design size. With the origin in the centre, the content covers x from -540 to 540 and y
    /// from -960 to 960, which is the frame for the positions below.
    /// </summary>
    private static readonly Vector2 s_screen = new(1080, 1920);

    /// <summary>
    /// The parts that ModalClips animates. All of them are created directly under the content
    /// object, which also carries the animator; a part that is renamed or moved elsewhere must be
    /// changed here and in its track too.
    /// </summary>
    private static readonly string[] s_parts = ["Ribbon", "Subtitle", "Pilot", "Mate", "Carrot", "Rewards"];

    public static IReadOnlyList<string> Names { get; } = [WithFriends, WithoutLeaderboard, WithEventLeaderboard];

    /// <summary>
    /// An unknown name does not fail but gives the screen with friends. A new screen therefore
    /// needs its name in Names and an arm here, or it silently turns into that one.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => name switch
    {
        WithEventLeaderboard => BuildWith<LevelSuccessVerticalLBViewPresenter>(ui, AddLeaderboard),
        WithoutLeaderboard => BuildWith<LevelSuccessNoLBViewPresenter>(ui, AddLocation),
        _ => BuildWith<LevelSuccessViewPresenter>(ui, AddFriends),
    };

    /// <summary>
    /// Assembles one screen around a presenter of type TView. The type parameter lets addVariant
    /// receive the concrete presenter and set fields that the base class lacks, without a cast. The
    /// variant step runs after the challenge panel and before the rewards, so its objects take that
    /// place among the children of the content.
    /// </summary>
    private static SceneObject BuildWith<TView>(UiBuilder ui, Action<UiBuilder, TView, SceneObject> addVariant)
        where TView : LevelSuccessBaseViewPresenter, new()
    {
        SceneObject root = ui.Root();
        TView view = root.Add<TView>();
        // Larger than the 1080 by 1920 design size, with 40 to spare on the left and right and 71
        // at the top and bottom.
        UiImage ground = ui.Image(root, "Background", LookPictures.Find("loading-harbour"), new Vector2(1160, 2062));
        view._background = ground;
        view._backgroundButton = ground.SceneObject.Add<UiButton>();
        UiImage dimmer = ui.Dimmer(root);
        (dimmer.CatchesPointer, dimmer.Alpha) = (false, 0.6f);
        SceneObject content = ui.Object(root, "Content", s_screen);
        content.Add<UiGroup>();
        AddRays(ui, content);
        AddTitle(ui, view, content);
        AddCharacter(ui, view, content);
        AddCarrot(ui, view, content);
        AddChallenge(ui, view, content);
        addVariant(ui, view, content);
        AddRewards(ui, view, content);
        view._multiplierWidget = CompetitionEventMultiplierWidget.Build(ui, content, 640, new(0, 462), playsAnimation: true);
        AddConfetti(ui, content);
        AddButtons(ui, view, content);
        // The skip cover goes under the root and not under the content, so the clips that fade and
        // scale the content leave it alone.
        AddSkip(ui, view, root);
        // Comes last, when the objects named in the modal clips exist under the content.
        AddMotion(root, content);
        return root;
    }

    private static void AddRays(UiBuilder ui, SceneObject content)
    {
        UiImage rays = ui.Icon(content, "Rays", "rays", 2100, new Vector2(0, 150));
        rays.Alpha = 0.8f;
        rays.SceneObject.Add<TurningWheel>(static turn => turn._secondsPerTurn = 60);
    }

    /// <summary>
    /// Places the ribbon with the title on it and the subtitle below. The view gets the localized
    /// text components and not the plain texts, so it can replace the initial keys with others.
    /// </summary>
    private static void AddTitle(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        UiImage ribbon = ui.Piece(content, "Ribbon", "ribbon", new Vector2(872, 130), new Vector2(0, 687), scale: 1);
        ribbon.CatchesPointer = false;
        UiText title = ui.Label(
            ribbon.SceneObject, "Title", "LEVEL_COMPLETED", TextStyle.Ribbon, new Vector2(790, 130), new Vector2(0, 7));
        UiText subtitle = ui.Label(
            content, "Subtitle", "STAGE_NAME_GOOD", TextStyle.Gold, new Vector2(900, 90), new Vector2(0, 549));
        view._titleText = title.SceneObject.Get<LocalizedTextPro>()!;
        view._subtitleText = subtitle.SceneObject.Get<LocalizedTextPro>()!;
    }

    /// <summary>
    /// Sets up the pilot's place, which starts without a picture and is handed to the character
    /// controller as its holder, and the mate, which is a plain icon.
    /// </summary>
    private static void AddCharacter(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        SceneObject place = ui.Object(content, "Pilot", new Vector2(232, CharacterHeight), new Vector2(-170, 142));
        // The scale is 620 / 248 = 2.5, so the place of 232 by 248 covers 580 by 620 of the
        // content.
        place.Transform.LocalScale = new Vector3(620 / CharacterHeight);
        view._characterController =
            place.Add<Match3CharacterController>(controller => controller._holder = place.Transform);
        UiImage mate = ui.Icon(content, "Mate", "mate", 336, new Vector2(290, -10));
        // Groups both figures, so the view can treat the pilot and the mate as one set.
        view._characterParts = [place, mate.SceneObject];
    }

    /// <summary>
    /// Builds the panel with its heading and a row for the reward items. The row's layout is
    /// shared: SuccessRewards and the ItemsListPanel both hold the same UiRow, so a change to its
    /// spacing or alignment through one shows in the other.
    /// </summary>
    private static void AddRewards(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        var size = new Vector2(772, 292);
        SceneObject panel = ui.Panel(content, "Rewards", size, new Vector2(0, -340)).SceneObject;
        panel.Get<UiImage>()!.CatchesPointer = false;
        TextStyle heading = TextStyle.Heading with { Color = LookColors.SecondLine };
        ui.Label(panel, "Heading", "LEVEL_SUCCESS_REWARDS", heading, new Vector2(640, 56), new Vector2(0, 72));
        SceneObject row = ui.Object(panel, "Row", new Vector2(690, 132), new Vector2(0, -22));
        UiRow layout = row.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (52, Alignment.MiddleCenter));
        // The item is created under the panel and not in the row, so it takes no slot in the row's
        // layout.
        SceneObject item = MakeItem(ui, panel, "Item");
        SuccessRewards rewards = view._rewards = panel.Add<SuccessRewards>();
        rewards._rewardsLayoutGroup = layout;
        rewards._rewardsList = row.Add<ItemsListPanel>(list =>
        {
            // Ordinary and special rewards use the same item, so a change in MakeItem affects both
            // kinds.
            list._item = item;
            list._specialItem = item;
            list._row1 = row.Transform;
            list._customLayoutGroup = layout;
        });
    }

    /// <summary>
    /// Makes the reward item: an icon with the amount over its lower right corner. RewardLanding
    /// receives both, and the amount stays empty until it is set.
    /// </summary>
    private static SceneObject MakeItem(UiBuilder ui, SceneObject parent, string name)
    {
        const float size = 128;
        // The item is 128 + 44 = 172 wide while the icon takes 128, which leaves 22 free on each
        // side. The amount is centred at x 46 and 128 wide, so it reaches to 110 and passes the
        // item's edge at 86.
        SceneObject item = ui.Object(parent, name, new Vector2(size + 44, size));
        item.KeepSize(size);
        UiImage icon = ui.Icon(item, "Icon", "star", size);
        TextStyle style = TextStyle.Counter with { Size = 52, Edge = LookColors.Ink, EdgeWidth = 6, Foot = null, Drop = 0 };
        UiText amount = ui.Value(item, "Amount", "", style, new Vector2(128, 64), new Vector2(46, -40));
        item.Add<RewardLanding>(reward => (reward._icon, reward._number) = (icon, amount));
        return item;
    }

    /// <summary>
    /// Builds the main button, the video button and the refusal button. The main one covers y from
    /// 4 to 166 within the group and the other two cover -156 to -48, so a gap of 52 separates the
    /// rows.
    /// </summary>
    private static void AddButtons(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        SceneObject buttons = ui.Object(content, "Buttons", new Vector2(1000, 380), new Vector2(0, -730));
        // The extra object around the button carries the animator, so the button clips scale this
        // place and not the button's own transform.
        SceneObject place = ui.Object(buttons, "GoButton", new Vector2(650, 162), new Vector2(0, 85));
        LookButton go = ui.MainButton(place, "Button", "PLAY_NEXT", 650).WithoutTapSound();
        go.SceneObject.NameForTutorials(TutorialElements.LevelSuccessGo);
        // The label's parent is the row inside the button. Putting the score icon there sets it
        // beside the text instead of loose on the button.
        SceneObject row = go.Label!.Transform.Parent!.SceneObject;
        view._goButton = go;
        view._goButtonRoot = place.Transform;
        view._goButtonAnimator = place.Add<Animator>(static animator => animator.Clips = ButtonClips());
        view._goButtonText = go.Label.SceneObject.Get<LocalizedTextPro>()!;
        view._goButtonIcon = MakeScoreIcon(ui, row, 84);

        var size = new Vector2(466, 108);
        LookButton ad = ui.Button(buttons, "AdButton", "CLAIM_SCORE", size, new Vector2(0, -102), ButtonKind.Secondary, "video");
        // The video button has its own component, which needs the button, its text, its icon and
        // the multiplier badge; the view itself keeps only that component.
        ScoreVideoButton video = view._scoreVideo = ad.SceneObject.Add<ScoreVideoButton>();
        video._adButton = ad;
        video._adButtonText = ad.Label!.SceneObject.Get<LocalizedTextPro>()!;
        video._adButtonIcon = MakeScoreIcon(ui, ad.Label.Transform.Parent!.SceneObject, 60);
        // Sits near the upper right corner: 466 / 2 - 18 gives x 215, and y 40 is 14 below the top
        // edge at 54.
        video._adMultiplierText = ui.Badge(ad.SceneObject, "Multiplier", size: 76, at: new Vector2(size.X / 2 - 18, 40));

        // Has the same size and position as the video button, so the two cover each other exactly
        // when both are active.
        LookButton noThanks = ui.Button(buttons, "NoThanksButton", "PLAY_NEXT", size, new Vector2(0, -102), ButtonKind.Danger);
        view._noThanksButton = noThanks;
        view._delayBeforeButtonAnimationStart = 1.5f;
    }

    /// <summary>
    /// The icon starts inactive, so the code that wants a score on the button must switch it on.
    /// KeepSize fixes its size against the layout of the row it is put in.
    /// </summary>
    private static UiImage MakeScoreIcon(UiBuilder ui, SceneObject row, float size)
    {
        UiImage icon = ui.Icon(row, "Score", "star", size);
        icon.SceneObject.KeepSize(size);
        icon.SceneObject.SetActive(false);
        return icon;
    }

    /// <summary>Adds an invisible full-screen button, so that a tap anywhere continues.</summary>
    private static void AddSkip(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject root)
    {
        UiImage cover = ui.Image(root, "SkipButton", null);
        // Zero alpha hides the cover while the object stays active and keeps its button.
        cover.Alpha = 0;
        view._skipButton = cover.SceneObject.Add<UiButton>();
    }

    /// <summary>
    /// The confetti starts from a flat box as wide as the screen, centred at y 980 and therefore 20
    /// above the upper edge, so the pieces enter from outside the view.
    /// </summary>
    private static void AddConfetti(UiBuilder ui, SceneObject content) =>
        ui.Object(content, "Confetti", new Vector2(1080, 10), new Vector2(0, 980)).Add<ParticleEffect>(static effect =>
            effect.Recipe = new ParticleRecipe
            {
                Pictures = LookPictures.Find("confetti") is { } paper ? [paper] : [],
                Colors =
                [
                    Tint.Parse("FF5A4A"), Tint.Parse("2CC4BE"), Tint.Parse("FFC02E"), Tint.Parse("9A6BFF"), Tint.Parse("FFF6E0"),
                ],
                Burst = 34,
                PerSecond = 16,
                Seconds = 4,
                Life = (3, 5),
                Size = (16, 30),
                Speed = (40, 260),
                Direction = (240, 300),
                Gravity = new Vector2(0, -120),
                Drag = 0.35f,
                Spin = (-220, 220),
                Area = ParticleArea.Box,
                AreaSize = new Vector2(1080, 10),
            });

    /// <summary>
    /// Gives the content its Show and Hide clips and connects them to the modal's animation on the
    /// root. The slide is turned off, so the listed animator supplies the motion. The triggers
    /// handler sits on the same object as the animator and passes on to the modal animation.
    /// </summary>
    private static void AddMotion(SceneObject root, SceneObject content)
    {
        Animator animator = content.Add<Animator>(static animator => animator.Clips = ModalClips());
        ModalsSlideDownAnimation motion = root.Add<ModalsSlideDownAnimation>(motion =>
        {
            motion._useSlideAnim = false;
            motion._animators = [animator];
        });
        content.Add<LevelSuccessAnimationTriggersHandler>(handler => handler._modalsAnimation = motion);
    }

    /// <summary>Adds the companion's teaser for an upcoming feature.</summary>
    private static void AddCarrot(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        var size = new Vector2(408, 196);
        UiText text = ui.Bubble(content, "Carrot", "LEVEL_SUCCESS_CARROT_MAIN_TEXT", size, new Vector2(312, 302), -90);
        SceneObject bubble = text.Transform.Parent!.SceneObject;
        // The text box becomes 240 by 164 and moves 60 to the right, covering x from -60 to 180.
        // The 104 wide picture covers -174 to -70, which leaves 10 between them.
        text.Rect.SizeDelta = new Vector2(size.X - 168, size.Y - 32);
        text.Rect.AnchoredPosition = new Vector2(60, 0);
        UiImage picture = ui.Icon(bubble, "Picture", "gift", 104, new Vector2(-122, 2));
        AsyncLoadableImage loadable = picture.SceneObject.Add<AsyncLoadableImage>();
        view._carrotParent = bubble;
        view._carrotItem = text.SceneObject.Add<CarrotItem>(item =>
        {
            item._descriptionText = text.SceneObject.Get<LocalizedTextPro>();
            item._carrotImage = loadable;
        });
    }

    /// <summary>
    /// Builds the challenge panel and hands its parts to a ChallengeCounter on the same panel, so
    /// the view holds just that counter. The animator sits on the panel too, because ChallengeClips
    /// looks for Mascot, Bubble and Bar below it.
    /// </summary>
    private static void AddChallenge(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        SceneObject panel = ui.Object(content, "Challenge", new Vector2(900, 640), new Vector2(0, 130));
        ChallengeCounter counter = view._challengeCounter = panel.Add<ChallengeCounter>();
        counter._mrWigglesSkeleton = ui.Object(panel, "Mascot", new Vector2(395, 370), new Vector2(0, -70)).Add<SkeletonView>(
            static figure => (figure.Rig, figure.CatchesPointer) = (BuiltInContent.Folder?.ReadRig("Mate"), false));
        counter._mrWigglesIdleAnimation = "idle";
        UiText bubble = ui.Bubble(panel, "Bubble", "PLAY_TRIVIA", new Vector2(560, 140), new Vector2(-210, 210), 100);
        UiImage bar = ui.Piece(panel, "Bar", "bar", new Vector2(560, 64), new Vector2(0, -280), scale: 1);
        bar.CatchesPointer = false;
        UiImage fill = ui.Icon(bar.SceneObject, "Fill", "bar-fill");
        (fill.KeepsRatio, fill.Mode) = (false, ImageMode.Filled);
        // An icon keeps its picture's ratio, so that is turned off above before the fill is
        // stretched. The result is 9 smaller than the bar on each side, and the filled mode lets
        // progress reveal part of it.
        fill.Rect.SizeDelta = new Vector2(542, 46);
        UiText count = ui.Value(bar.SceneObject, "Count", "", TextStyle.Counter, new Vector2(300, 64));
        ui.Icon(bar.SceneObject, "Quiz", "quiz", 112, new Vector2(-290, 0));
        counter._sdbAnimator = panel.Add<Animator>(static animator => animator.Clips = ChallengeClips());
        counter._sdbProgressImage = fill;
        counter._sdbProgressText = count;
        counter._challengeBubbleText = bubble.SceneObject.Get<LocalizedTextPro>()!;
    }

    private static void AddLeaderboard(UiBuilder ui, LevelSuccessVerticalLBViewPresenter view, SceneObject content) =>
        view._leaderboard = EventLeaderboardScrollView.Build(ui, content, height: 560, new Vector2(0, 120));

    /// <summary>
    /// Adds the location and the player cards, which enter from the left. Without cards a tap anywhere continues.
    /// </summary>
    private static void AddLocation(UiBuilder ui, LevelSuccessNoLBViewPresenter view, SceneObject content)
    {
        // The plate lies above the ribbon: it covers y from 792 to 868, while the ribbon, centred
        // at 687 and 130 high, ends at 752.
        SceneObject plate = ui.Piece(content, "Location", "tooltip", new Vector2(460, 76), new Vector2(0, 830), 0.6f).SceneObject;
        plate.Get<UiImage>()!.CatchesPointer = false;
        UiImage flag = ui.Icon(plate, "Flag", "flag", 78, new Vector2(-178, 0));
        view._locationFlag = flag.SceneObject.Add<AsyncLoadableImage>();
        TextStyle style = TextStyle.Plate with { Size = 38 };
        view._locationName = ui.Value(plate, "Name", "", style, new Vector2(330, 70), new Vector2(40, 0));
    }

    /// <summary>
    /// Builds the player's own card, a template for friends' cards, and a holder on either side for
    /// the friends. Everything the cards' motion needs is handed to SocialCardsPanel.
    /// </summary>
    private static void AddFriends(UiBuilder ui, LevelSuccessViewPresenter view, SceneObject content)
    {
        var card = new Vector2(190, 240);
        SceneObject panel = ui.Object(content, "Friends", new Vector2(1000, card.Y), new Vector2(0, -60));
        SceneObject room = ui.Object(panel, "Room", new Vector2(1000, card.Y));
        // Each pivot lies on the inner edge, so the left holder widens to the left and the right
        // one to the right, and neither grows across the own card.
        UiRow left = AddHolder(ui, room, "Left", card.Y, pivotX: 1);
        UiRow right = AddHolder(ui, room, "Right", card.Y, pivotX: 0);
        SceneObject scroll = ui.Object(panel, "Scroll", card);
        SceneObject track = ui.Object(scroll, "Content", card);
        // Replaces the presenter's default of 3 seconds.
        view._delayBeforeCardAnimationStart = 0.2f;
        view._socialCardsPanel = panel.Add<SocialCardsPanel>(cards =>
        {
            cards._holdersRoom = (UiRect)room.Transform;
            cards._leftHolder = left.Rect;
            cards._rightHolder = right.Rect;
            cards._ownProfileCard = AddCard(ui, panel, "OwnCard", card, isOwn: true);
            cards._friendCardTemplate = AddCard(ui, panel, "FriendCard", card, isOwn: false).SceneObject;
            // Switched off because the template is itself a visible card under the panel.
            cards._friendCardTemplate.SetActive(false);
            cards._layoutGroups = [left, right];
            cards._scrollContent = (UiRect)track.Transform;
            cards._scrollRect = scroll.Add<UiScrollView>();
            // These four times add up to 0 + 0.6 + 0.2 + 0.5 = 1.3 seconds; with the start delay
            // of 0.2 that makes 1.5, the same as the delay before the buttons' animation.
            cards._timeBeforeStartFriendsCardsMovement = 0;
            cards._cardsListMoveTimeIntro = 0.6f;
            cards._pauseBetweenIntroAndOutro = 0.2f;
            cards._cardsListMoveTimeOutro = 0.5f;
        });
        // The panel is built hidden, and the presenter's Load hides it again for each new showing.
        panel.SetActive(false);
    }

    /// <summary>A row of cards that grows away from its pivot, which lies towards the player's own card.</summary>
    private static UiRow AddHolder(UiBuilder ui, SceneObject room, string name, float height, float pivotX)
    {
        SceneObject holder = ui.Object(room, name, new Vector2(0, height));
        ((UiRect)holder.Transform).Pivot = new Vector2(pivotX, 0.5f);
        // The holder is created with no width and takes the preferred size of its row. Three cards
        // of 190 with two gaps of 16 make it 602 wide.
        holder.Add<UiFitContent>(static fit => (fit.Width, fit.Height) = (FitMode.Preferred, FitMode.Preferred));
        return holder.Add<UiRow>(static row => row.Spacing = 16);
    }

    /// <summary>
    /// Builds a card for the player or for a friend, which differ only in the background piece. The
    /// widget receives the avatar, place, name and score, so the texts can be filled later.
    /// </summary>
    private static ProfileCardWidget AddCard(UiBuilder ui, SceneObject parent, string name, Vector2 size, bool isOwn)
    {
        SceneObject card = ui.Piece(parent, name, isOwn ? "row-own" : "row", size).SceneObject;
        // Fixing both sides matters in the holders, where a row and a fitted size would otherwise
        // decide how large the card is.
        card.KeepSize(size.X, size.Y);
        AsyncAvatar avatar = ui.PlayerAvatar(card, "Avatar", 104, new Vector2(0, 38));
        UiText place = ui.Badge(card, "Place", at: new Vector2(-62, 92));
        UiText label = ui.Value(card, "Name", "", TextStyle.Name with { Size = 28 }, new Vector2(170, 36), new Vector2(0, -44));
        (label.IsRich, label.Overflow) = (false, TextOverflow.Ellipsis);
        TextStyle amount = TextStyle.Amount with { Size = 34 };
        UiText score = ui.Value(card, "Score", "", amount, new Vector2(170, 44), new Vector2(0, -84));
        return card.Add<ProfileCardWidget>(widget =>
        {
            widget._asyncAvatar = avatar;
            widget._placeText = place;
            widget._nameText = label;
            widget._scoreText = score;
            widget._holderTransform = avatar.Transform;
        });
    }

    /// <summary>
    /// Show staggers the parts so that the rewards (0.2) come before the subtitle (0.25) and the
    /// mate (0.3), and the carrot comes last. The carrot starts at 0.55 and ends at 0.9, which
    /// still fits the clip's length of 1; a later start than 0.65 would not. Hide fades and shrinks
    /// the root alone within 0.18.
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
                .. Pop("Carrot", 0.55f),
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
    /// Clips for the main button's place. Both grow it from 0.3 to 1 in 0.35 seconds; Bounce then
    /// swells to 1.05 at 0.47 and returns to 1 at 0.6. No part names are needed, since only the
    /// root is scaled.
    /// </summary>
    private static ClipSet ButtonClips() => new(
        [],
        [
            new Clip("Bounce", 0.6f, Tracks: Grow([new(0, 0.3f), new(0.35f, 1, Ease.OutBack), new(0.47f, 1.05f), new(0.6f, 1)])),
            new Clip("Normal", 0.35f, Tracks: Grow([new(0, 0.3f), new(0.35f, 1, Ease.OutBack)])),
        ]);

    /// <summary>
    /// The states of the challenge panel, chosen by clip name. ShowSdb and Complete have the same
    /// tracks, popping the bar and hiding the bubble, and contain none for the mascot. ShowBubble
    /// is just as long as its pop, and Completed has no tracks at all.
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
    /// One key at time zero puts both scales at 0 for the clip, so the part vanishes without being
    /// deactivated.
    /// </summary>
    private static ClipTrack[] Hide(string part) =>
        [new(part, PartValue.ScaleX, [new(0, 0)]), new(part, PartValue.ScaleY, [new(0, 0)])];

    /// <summary>
    /// Scales a part from 0 to 1 in 0.35 seconds from the given start. For example, Pop("Mate",
    /// 0.3f) has keys at 0.3 and 0.65. The clip must last at least until the second key.
    /// </summary>
    private static ClipTrack[] Pop(string part, float at) =>
    [
        new(part, PartValue.ScaleX, [new(at, 0), new(at + 0.35f, 1, Ease.OutBack)]),
        new(part, PartValue.ScaleY, [new(at, 0), new(at + 0.35f, 1, Ease.OutBack)]),
    ];

    /// <summary>
    /// Uses one key array for both axes, so width and height stay in proportion.
    /// </summary>
    private static ClipTrack[] Grow(ClipKey[] keys) =>
        [new(ClipSet.Root, PartValue.ScaleX, keys), new(ClipSet.Root, PartValue.ScaleY, keys)];
}
