using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Levels.Characters;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Success;

/// <summary>The screens after a won level: the pilot cheers, and below stands what the player has earned.</summary>
[TemplateFamily]
internal static partial class LevelSuccessTemplates
{
    private const string WithFriends = "LevelSuccessModal";
    private const string WithoutLeaderboard = "LevelSuccessNoLBModal";
    private const string WithEventLeaderboard = "LevelSuccessVerticalLBModal";
    private const float CharacterHeight = 248;

    private static readonly Vector2 s_screen = new(1080, 1920);

    public static IReadOnlyList<string> Names { get; } = [WithFriends, WithoutLeaderboard, WithEventLeaderboard];

    public static SceneObject Build(UiBuilder ui, string name) => name == WithEventLeaderboard
        ? BuildWith<LevelSuccessVerticalLBViewPresenter>(ui, AddLeaderboard)
        : BuildWith<LevelSuccessViewPresenter>(ui, AddFriends);

    private static SceneObject BuildWith<TView>(UiBuilder ui, Action<UiBuilder, TView, SceneObject> addVariant)
        where TView : LevelSuccessBaseViewPresenter, new()
    {
        SceneObject root = ui.Root();
        TView view = root.Add<TView>();
        UiImage ground = ui.Image(root, "Background", LookPictures.Find("loading-harbour"), new Vector2(1160, 2062));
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
        AddConfetti(ui, content);
        AddButtons(ui, view, content);
        AddSkip(ui, view, root);
        AddMotion(root, content);
        return root;
    }

    private static void AddRays(UiBuilder ui, SceneObject content)
    {
        UiImage rays = ui.Icon(content, "Rays", "rays", 2100, new Vector2(0, 150));
        rays.Alpha = 0.8f;
        rays.SceneObject.Add<TurningWheel>(static turn => turn._secondsPerTurn = 60);
    }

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

    private static void AddCharacter(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        SceneObject place = ui.Object(content, "Pilot", new Vector2(232, CharacterHeight), new Vector2(-72, 146));
        place.Transform.LocalScale = new Vector3(560 / CharacterHeight);
        view._characterController =
            place.Add<Match3CharacterController>(controller => controller._holder = place.Transform);
        UiImage mate = ui.Icon(content, "Mate", "mate", 320, new Vector2(304, -14));
        view._characterParts = [place, mate.SceneObject];
    }

    private static void AddRewards(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        var size = new Vector2(772, 292);
        SceneObject panel = ui.Panel(content, "Rewards", size, new Vector2(0, -340)).SceneObject;
        panel.Get<UiImage>()!.CatchesPointer = false;
        TextStyle heading = TextStyle.Heading with { Color = LookColors.SecondLine };
        ui.Label(panel, "Heading", "LEVEL_SUCCESS_REWARDS", heading, new Vector2(640, 56), new Vector2(0, 72));
        SceneObject row = ui.Object(panel, "Row", new Vector2(690, 132), new Vector2(0, -22));
        UiRow layout = row.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (52, Alignment.MiddleCenter));
        SceneObject item = MakeItem(ui, panel, "Item");
        view._rewardsList = row.Add<ItemsListPanel>(list =>
        {
            list._item = item;
            list._specialItem = item;
            list._row1 = row.Transform;
            list._customLayoutGroup = layout;
        });
        view._rewardsLayoutGroup = layout;
    }

    private static SceneObject MakeItem(UiBuilder ui, SceneObject parent, string name)
    {
        const float size = 128;
        SceneObject item = ui.Object(parent, name, new Vector2(size + 44, size));
        item.KeepSize(size);
        UiImage icon = ui.Icon(item, "Icon", "star", size);
        TextStyle style = TextStyle.Counter with { Size = 52, Edge = LookColors.Ink, EdgeWidth = 6, Foot = null, Drop = 0 };
        UiText amount = ui.Value(item, "Amount", "", style, new Vector2(128, 64), new Vector2(46, -40));
        item.Add<RewardLanding>(reward => (reward._icon, reward._number) = (icon, amount));
        return item;
    }

    private static void AddButtons(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject content)
    {
        SceneObject buttons = ui.Object(content, "Buttons", new Vector2(1000, 380), new Vector2(0, -730));
        SceneObject place = ui.Object(buttons, "GoButton", new Vector2(650, 162), new Vector2(0, 85));
        LookButton go = ui.MainButton(place, "Button", "PLAY_NEXT", 650);
        SceneObject row = go.Label!.Transform.Parent!.SceneObject;
        view._goButton = go;
        view._goButtonRoot = place.Transform;
        view._goButtonAnimator = place.Add<Animator>(static animator => animator.Clips = ButtonClips());
        view._goButtonText = go.Label.SceneObject.Get<LocalizedTextPro>()!;
        view._goButtonIcon = MakeScoreIcon(ui, row, 84);

        var size = new Vector2(466, 108);
        LookButton ad = ui.Button(buttons, "AdButton", "CLAIM_SCORE", size, new Vector2(0, -102), ButtonKind.Secondary, "video");
        view._adButton = ad;
        view._adButtonText = ad.Label!.SceneObject.Get<LocalizedTextPro>()!;
        view._adButtonIcon = MakeScoreIcon(ui, ad.Label.Transform.Parent!.SceneObject, 60);
        view._adMultiplierText = ui.Badge(ad.SceneObject, "Multiplier", size: 76, at: new Vector2(size.X / 2 - 18, 40));

        LookButton noThanks = ui.Button(buttons, "NoThanksButton", "PLAY_NEXT", size, new Vector2(0, -102), ButtonKind.Danger);
        view._noThanksButton = noThanks;
        view._delayBeforeButtonAnimationStart = 1.5f;
    }

    private static UiImage MakeScoreIcon(UiBuilder ui, SceneObject row, float size)
    {
        UiImage icon = ui.Icon(row, "Score", "star", size);
        icon.SceneObject.KeepSize(size);
        icon.SceneObject.SetActive(false);
        return icon;
    }

    /// <summary>Unseen and over everything, so that a tap anywhere goes on.</summary>
    private static void AddSkip(UiBuilder ui, LevelSuccessBaseViewPresenter view, SceneObject root)
    {
        UiImage cover = ui.Image(root, "SkipButton", null);
        cover.Alpha = 0;
        view._skipButton = cover.SceneObject.Add<UiButton>();
    }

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
}
