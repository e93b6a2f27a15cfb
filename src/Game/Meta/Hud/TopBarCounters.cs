/*
 * Builds the lives, stars and coins counters as scene objects under a given parent and attaches
 * the widget that drives each one. A method first asks the builder for a capsule, which returns
 * the counter's text, and then reaches the counter's own object through that text's parent. The
 * widget's fields are filled in the callback of Add, and click handlers are attached afterwards,
 * because they need the finished widget.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud;

/// <summary>The counters of the top bar.</summary>
internal static class TopBarCounters
{
    public const float Height = 881;

    private const float LivesWidth = 264;

    /// <summary>
    /// The x is 264 / 2 - 516 = -384. A wider capsule moves it right by half of the added width,
    /// which holds the left edge at -516 if the place is the capsule's centre.
    /// </summary>
    private static readonly Vector2 s_livesPlace = new((LivesWidth / 2) - 516, Height);

    private static readonly TextStyle s_lives = TextStyle.Counter with { Size = 46, Edge = LookColors.RibbonEdge, Foot = null };

    /// <summary>They have one place, on a screen and above its modals.</summary>
    public static SceneObject AddLives(UiBuilder ui, SceneObject parent)
    {
        UiText time = ui.Capsule(parent, "Lives", "life", "", LivesWidth, s_livesPlace);
        SceneObject lives = time.Transform.Parent!.SceneObject;
        // The capsule must have a child "Icon" that is a UiRect, since the number and the badge
        // are placed relative to it.
        var heart = (UiRect)lives.Transform.Find("Icon")!;
        UiText number = ui.Value(lives, "Number", "", s_lives, new(70, 80), heart.AnchoredPosition + new Vector2(0, 4));
        // The label for full lives takes the timer's place, 20 units narrower than the timer's
        // text.
        Vector2 room = time.Rect.SizeDelta - new Vector2(20, 0);
        UiText full = ui.Label(lives, "Full", "LIVES_FULL", TextStyle.Counter, room, time.Rect.AnchoredPosition);
        UiText extra = ui.Badge(lives, "Extra", size: 50, at: heart.AnchoredPosition + new Vector2(36, 34));
        UiImage cover = ui.TouchArea(lives);
        lives.Add<UiPressLook>();
        LivesTopBarWidget widget = lives.Add<LivesTopBarWidget>(added =>
        {
            added._livesNumber = number;
            added._timerComponent = time.SceneObject.Add<UITimerComponent>(timer => timer._timeText = time);
            added._fullLivesTextHolder = full.SceneObject;
            added._additionalLivesText = extra;
            added._additionalLivesNotifier = extra.Transform.Parent!.SceneObject;
            added._button = lives.Add<UiButton>();
        });
        // The button exists only once the callback above has run, so the handler is attached here.
        widget._button.Calling(widget, static owner => owner.OfferLives());
        return lives;
    }

    public static void AddStars(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        UiText number = ui.Capsule(parent, "Stars", "star", width: 204, at: at);
        number.Transform.Parent!.SceneObject.Add<StarsTopBarWidget>(widget => widget._starsNumber = number);
    }

    /// <param name="hasPlus">Offers a way to the store.</param>
    public static SceneObject AddCoins(UiBuilder ui, SceneObject parent, Vector2 at, bool hasPlus)
    {
        UiText number = ui.Capsule(parent, "Coins", "coin", width: hasPlus ? 300 : 264, at: at, hasPlus: hasPlus);
        SceneObject coins = number.Transform.Parent!.SceneObject;
        WalletTopBarWidget widget = coins.Add<WalletTopBarWidget>(added => added._currencyNumber = number);
        // The "Plus" child is looked up only when the capsule was asked for one.
        if (hasPlus)
            coins.Transform.Find("Plus")!.SceneObject.Get<UiButton>()!.Calling(widget, static owner => owner.OpenStore());

        return coins;
    }
}
