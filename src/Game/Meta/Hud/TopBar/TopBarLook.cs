/*
 * Builds the top bar's row in code and fills the fields that its controller and widgets read. Add
 * makes the row and the controller, then calls one method per widget. Each of these gets a root
 * and a moving body from AddWidget, puts the visible parts into the body, and connects labels,
 * buttons and animators. Position markers hang on a root or on the row and not on a moving body,
 * so that showing and hiding don't shift them.
 */
using System.Numerics;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>Builds the top bar. Places count from the middle of its row.</summary>
internal static class TopBarLook
{
    private const float RowHeight = 98;
    /// <summary>
    /// Each X is the middle of a widget: lives reach from -382 to -142, stars from -128 to 56 and
    /// coins from 76 to 380. A wider widget has to stay clear of its neighbours.
    /// </summary>
    private const float LivesX = -262;
    private const float LivesWidth = 240;
    private const float StarsX = -36;
    private const float StarsWidth = 184;
    private const float CoinsX = 228;
    private const float CoinsWidth = 304;

    /// <summary>
    /// Positive Y is up, so a hidden body lies 150 higher, which is more than the row's height.
    /// </summary>
    private static readonly Vector2 s_hiddenOffset = new(0, 150);
    private static readonly TextStyle s_lives = TextStyle.Counter with { Size = 46, Edge = LookColors.RibbonEdge, Foot = null };

    public static TopBarController Add(UiBuilder ui, SceneObject canvas)
    {
        SceneObject row = ui.Anchored(canvas, "TopBar", HudLook.Top, new Vector2(1080, RowHeight), new Vector2(0, -80));
        TopBarController bar = row.Add<TopBarController>();
        bar._paletteApplier = row.Add<PaletteApplier>();
        // Carries what belongs to the bar itself, such as the event countdown; the widgets hang on
        // the row and have motions of their own.
        bar._motion = ui.MovingBody(row, s_hiddenOffset);
        UiText time = ui.TimePlate(bar._motion.SceneObject, "EventCountdown", "", width: 250, at: new Vector2(250, -350));
        bar._eventCountdown = time.Transform.Parent!.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);

        AddProfile(ui, bar);
        AddLives(ui, bar);
        AddStars(ui, bar);
        AddScore(ui, bar);
        AddCoins(ui, bar);
        AddMenu(ui, bar);
        return bar;
    }

    /// <summary>
    /// The root keeps the widget's place in the row, while the body handed back is what moves in
    /// and out, so visible parts belong in the body.
    /// </summary>
    private static TWidget AddWidget<TWidget>(
        UiBuilder ui, TopBarController bar, string name, float x, float width, out SceneObject body)
        where TWidget : TopBarWidget, new()
    {
        SceneObject root = ui.Object(bar.SceneObject, name, new Vector2(width, RowHeight), new Vector2(x, 0));
        TWidget widget = root.Add<TWidget>();
        widget._canvas = root.AddInnerCanvas();
        // Lets taps through until the widget is shown, since Show is what turns blocking on.
        widget._graphicRaycaster = root.Add<UiGroup>(static group => group.BlocksPointer = false);
        widget._motion = ui.MovingBody(root, s_hiddenOffset);
        body = widget._motion.SceneObject;
        return widget;
    }

    /// <summary>Makes a whole part of the bar a button.</summary>
    private static UiButton AddTap(UiBuilder ui, SceneObject part)
    {
        ui.TouchArea(part);
        part.Add<UiPressLook>();
        return part.Add<UiButton>();
    }

    /// <summary>
    /// A marker has no size and no graphic; only its position matters.
    /// </summary>
    private static UiRect AddMarker(UiBuilder ui, SceneObject parent, string name, float x) =>
        (UiRect)ui.Object(parent, name, Vector2.Zero, new Vector2(x, 0)).Transform;

    /// <summary>
    /// Depends on the capsule having a direct child of this name.
    /// </summary>
    private static UiImage IconOf(SceneObject capsule) => capsule.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!;

    /// <summary>Adds the number that stands in for a counter's own while what has flown there is counted.</summary>
    private static BalanceIncrementAnimation AddCounting(UiBuilder ui, SceneObject capsule, UiText number)
    {
        // Takes the size and place of the counter's own number, so that the digits don't jump when
        // one stands in for the other.
        UiText counted = ui.Value(capsule, "Counted", "", TextStyle.Counter, number.Rect.SizeDelta, number.Rect.AnchoredPosition);

        // The counter keeps its own icon, which the flights bounce.
        UiImage unseenIcon = ui.Image(counted.SceneObject, "Icon", null);
        unseenIcon.SceneObject.SetActive(false);
        // Hidden at first, because the counter's own number shows while nothing is being counted.
        counted.SceneObject.SetActive(false);
        return capsule.Add<BalanceIncrementAnimation>(animation =>
        {
            // The component gets the inactive icon, so that the capsule doesn't show two.
            animation._uiCurrencyComponent = counted.SceneObject.Add<UICurrencyComponentWithSignedValue>(
                label => (label._number, label._icon) = (counted, unseenIcon));
            (animation._incrementationTime, animation._delayTime, animation._completeDelay) = (0.6f, 0.15f, 0.1f);
        });
    }

    private static void AddProfile(UiBuilder ui, TopBarController bar)
    {
        var profile = bar._profileWidget = AddWidget<ProfileTopBarWidget>(ui, bar, "Profile", -460, 112, out SceneObject body);
        profile._avatarImage = ui.PlayerAvatar(body, "ProfileButton");
        profile._button = AddTap(ui, profile._avatarImage.SceneObject);
        profile.SceneObject.NameForTutorials(TutorialElements.Profile);
        profile._badgesNotifierWidget = ui.Notifier(body, at: new Vector2(48, 40), size: 48);
    }

    private static void AddMenu(UiBuilder ui, TopBarController bar)
    {
        bar._menuButton = AddWidget<ButtonTopBarWidget>(ui, bar, "Menu", 464, 104, out SceneObject body);
        bar._menuButton._button = ui.RoundButton(body, "MenuButton", "settings", 104);
        // Held by the controller, because ButtonTopBarWidget declares no field for a notifier.
        bar._menuNotifierWidget = ui.Notifier(body, at: new Vector2(42, 40), size: 48);
    }

    private static void AddLives(UiBuilder ui, TopBarController bar)
    {
        var lives = bar._livesWidget = AddWidget<LivesTopBarWidget>(ui, bar, "Lives", LivesX, LivesWidth, out SceneObject body);
        // The capsule's text serves as the timer here; the number of lives is a separate text over
        // the heart.
        UiText time = ui.Capsule(body, "LivesButton", "life", "", LivesWidth);
        // Must be read before the text moves under the balance object, or Parent would give that
        // object instead.
        SceneObject capsule = time.Transform.Parent!.SceneObject;
        lives._livesIcon = IconOf(capsule);
        Vector2 heart = lives._livesIcon.Rect.AnchoredPosition;

        // Groups the time, the full text, the number and the badge, so that HideBalance removes
        // them together and leaves the heart.
        SceneObject balance = ui.Object(capsule, "Balance");
        time.Transform.SetParent(balance.Transform, keepWorldPlace: false);
        lives._timerComponent = time.SceneObject.Add<UITimerComponent>(timer => timer._timeText = time);
        // Has the same size and place as the time, because RefreshTimer shows either one or the
        // other.
        lives._fullLivesTextHolder =
            ui.Label(
                balance, "Full", "LIVES_FULL", TextStyle.Counter, time.Rect.SizeDelta, time.Rect.AnchoredPosition).SceneObject;
        lives._livesNumber = ui.Value(balance, "Number", "", s_lives, new Vector2(70, 80), heart + new Vector2(0, 4));
        lives._additionalLivesText = ui.Badge(balance, "Extra", size: 50, at: heart + new Vector2(36, 30));
        // The parent is the whole badge, so its ground disappears along with the text when there
        // are no extra lives.
        lives._additionalLivesNotifier = lives._additionalLivesText.Transform.Parent!.SceneObject;
        lives._dynamicObjects = [balance];
        lives._buttons = [AddTap(ui, capsule)];
        // Level screens move the root, which leaves the body's show and hide motion undisturbed.
        lives._root = (UiRect)lives.Transform;
        lives._match3ScreenRoot = AddMarker(ui, bar.SceneObject, "LivesOverLevel", -390);
        // Hangs on the capsule and not on the balance object, so it can be seen while the balance
        // is hidden.
        bar._livesAnimator = AddCounting(ui, capsule, time);
        lives._livesIcon.SceneObject.AddFlightTarget(FlightPaths.Lives);
    }

    private static void AddCoins(UiBuilder ui, TopBarController bar)
    {
        var coins =
            bar._walletWidget = AddWidget<WalletTopBarWidget>(ui, bar, "Wallet", CoinsX, CoinsWidth, out SceneObject body);
        UiText number = coins._currencyNumber = ui.Capsule(body, "CoinsButton", "coin", width: CoinsWidth, hasPlus: true);
        SceneObject capsule = number.Transform.Parent!.SceneObject;

        // The whole counter is the button, and its parts follow its width.
        capsule.Transform.Find("Plus")!.SceneObject.DestroyNow();
        // The old child was destroyed at once, so Find gives this one from now on. It sits 304 / 2
        // - 26 = 126 right of the middle.
        UiImage plus = ui.Icon(capsule, "Plus", "plus", 78, new Vector2((CoinsWidth / 2) - 26, 0));
        coins._plusButton = AddTap(ui, capsule);
        coins._clickabilityMarkers = [plus.SceneObject];
        coins._keepInteractableWhenTemporaryShown = true;
        // The extra holder is what the balance methods switch, so the notifier's own state stays
        // untouched.
        coins._storeNotifier = ui.Notifier(ui.Object(plus.SceneObject, "StoreNotifier"), at: new Vector2(30, 34), size: 44);
        coins._dynamicObjects = [coins._storeNotifier.Transform.Parent!.SceneObject];
        coins._bodyHolder = number.SceneObject;
        // The bar and the widget share one animation.
        bar._walletAnimator = coins._balanceIncrementAnimation = AddCounting(ui, capsule, number);
        IconOf(capsule).SceneObject.AddFlightTarget(FlightPaths.Coins);
        // Ties the parts to the capsule's edges for when its width changes: the icon to the left,
        // the plus to the right, with the ground and the number stretched between both.
        Follow(IconOf(capsule).Rect, from: 0, to: 0);
        Follow(plus.Rect, from: 1, to: 1);
        Follow((UiRect)capsule.Transform.Find("Ground")!, from: 0, to: 1);
        Follow(number.Rect, from: 0, to: 1);

        (coins._root, coins._resizableRect) = ((UiRect)coins.Transform, (UiRect)capsule.Transform);
        (coins._defaultPosition, coins._defaultSize) = (CoinsX, CoinsWidth);
        // A length of 4 gives a width of 304, 6 gives 349 and 8 gives 394.
        coins._sizeByValueLength = Curve.Lines((4, CoinsWidth), (8, CoinsWidth + 90));
        coins._match3ScreenRoot = AddMarker(ui, bar.SceneObject, "CoinsOverLevel", 330);

        static void Follow(UiRect part, float from, float to)
        {
            (part.AnchorMin, part.AnchorMax) = (new Vector2(from, 0.5f), new Vector2(to, 0.5f));
            // Makes up for the moved anchors, so that nothing shifts at the default width. The
            // icon gets +152; the plus gets -152, which turns 126 from the middle into -26 from
            // the right edge; stretched parts get 0.
            part.AnchoredPosition += new Vector2((1 - from - to) * CoinsWidth / 2, 0);
            // Between stretched anchors the size counts only what exceeds their span, so 304 comes
            // off; parts tied to one edge lose nothing.
            part.SizeDelta -= new Vector2((to - from) * CoinsWidth, 0);
        }
    }

    private static void AddStars(UiBuilder ui, TopBarController bar)
    {
        var stars = bar._starsWidget = AddWidget<StarsTopBarWidget>(ui, bar, "Stars", StarsX, StarsWidth, out SceneObject body);
        UiText number = ui.Capsule(body, "StarsButton", "star", width: StarsWidth);
        SceneObject capsule = number.Transform.Parent!.SceneObject;
        UiImage icon = IconOf(capsule);
        stars._scoresText = [number];
        stars.SceneObject.NameForTutorials(TutorialElements.StarsBalance);
        stars._openRanksButton = AddTap(ui, capsule);
        // The first trigger is the one that StarsTopBarWidget fires; the second must equal the
        // currency that StarsTopBarWidgetAnimator uses as its trigger.
        stars._starAnimator = icon.SceneObject.AddBump("upgrade", WalletResources.HardCurrency);
        // Hangs on the widget's root, so it goes along when edit mode moves the counter.
        stars.StarTarget = AddMarker(ui, stars.SceneObject, "StarTarget", icon.Rect.AnchoredPosition.X);
        // Hangs on the row, so flights keep their end point while the counter stands elsewhere in
        // edit mode. It starts where StarTarget lies by default.
        stars._starEndPoint = AddMarker(ui, bar.SceneObject, "StarEndPoint", StarsX + icon.Rect.AnchoredPosition.X);
        stars._starEndPoint.SceneObject.AddFlightTarget(FlightPaths.Stars);
        stars._starPositionInEditMode = AddMarker(ui, bar.SceneObject, "StarsInEditMode", -8);
        // In edit mode the root stands at -8, so an X of 8 puts the progress bar, like the title
        // below it, in the middle of the row.
        stars._progressBarHolder = ui.Object(body, "ProgressBarHolder", Vector2.Zero, new Vector2(8, -102)).Transform;

        UiText title = ui.Plate(body, "SceneTitle", "", 420, new Vector2(8, -172));
        stars._cityTileText = title.SceneObject.Add<LocalizedTextPro>();
        stars._bgImage = title.Transform.Parent!.SceneObject.Get<UiImage>()!;
        // Writes to the same label and drives the same animator as the widget.
        bar._starsTopBarWidgetAnimator = stars.SceneObject.Add<StarsTopBarWidgetAnimator>(animator =>
            (animator._animator, animator._scoresText) = (stars._starAnimator, [number]));
    }

    private static void AddScore(UiBuilder ui, TopBarController bar)
    {
        // Takes the same place and width as the stars, so the two would overlap if both were
        // shown.
        var score = bar._scoreWidget = AddWidget<EventTopBarWidget>(ui, bar, "Score", StarsX, StarsWidth, out SceneObject body);
        UiText number = ui.Capsule(body, "ScoreButton", "trophy", width: StarsWidth);
        SceneObject capsule = number.Transform.Parent!.SceneObject;
        score._eventImage = IconOf(capsule);
        score._eventImage.SceneObject.AddFlightTarget(FlightPaths.SideMapScore);
        score._scoresText = [number];
        score._openRanksButton = AddTap(ui, capsule);
        bar._scoreAnimator = score.SceneObject.Add<ScoreTopBarWidgetAnimator>(animator =>
        {
            // The name must match the trigger that ScoreTopBarWidgetAnimator sets at each step.
            animator._animator = score._eventImage.SceneObject.AddBump("Pressed");
            animator._scoresText = [number];
            animator._effectTarget = score._eventImage.Transform;
        });
    }
}
