/*
 * Assembles the object tree of a reward screen in code and fills the authored fields of its
 * components. RewardScreen is the entry: it adds the backdrop, the texts, both kinds of gift, the
 * items widget and the tap area, and last the animator with its clips. The places for the items
 * are computed once, as empty objects for each possible item count. Clips reach parts by object
 * name and methods by method name, so an animated object and its tracks must be renamed together.
 * RewardCurrency, TapToContinue, Veil and Sparkles can also be used on their own.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App.Languages;
using Tilewind.Content;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Triggers;

namespace Tilewind.Ui.Rewards;

/// <summary>Builds a <see cref="GenericRewardScreen"/>: a ribbon, the items in turning rays, and the gift below them.</summary>
public static class RewardScreenTemplate
{
    /// <summary>
    /// The grid is laid out for 1 to 12 items; for more, GoalRewardsWidget logs an error and shows
    /// none.
    /// </summary>
    private const int MostItems = 12;
    /// <summary>
    /// With the enlarged item this makes seven, the widget's default for _maxCurrenciesToHighlight.
    /// If only that bound is raised, a reward of eight with a highlighted currency finds no layout.
    /// </summary>
    private const int MostItemsBesideHighlight = 6;
    private const float ItemSize = 190;

    /// <summary>The gift box opens after this time, in seconds.</summary>
    private const float RevealSeconds = 0.7f;

    private static readonly Vector2 s_center = new(0, 110);
    /// <summary>
    /// Also the origin of the flights, so that the items seem to come out of the gift.
    /// </summary>
    private static readonly Vector2 s_gift = new(0, -440);

    /// <summary>Adds a reward screen that fills its parent. The modal supplies the dimmer behind it.</summary>
    public static GenericRewardScreen RewardScreen(this UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "RewardScreen");
        root.Add<UiGroup>();
        GenericRewardScreen screen = root.Add<GenericRewardScreen>();
        ui.Veil(root, alpha: 0.8f);
        SceneObject glow = ui.Object(root, "Glow", Vector2.Zero, s_center);
        ui.Rays(glow, 1700).Alpha = 0.75f;
        ui.Sparkles(glow, 420);

        UiImage ribbon = ui.Piece(root, "Ribbon", "ribbon", new(872, 130), new(0, 680), scale: 1);
        screen._headerText = ui
            .Label(ribbon.SceneObject, "Title", "REWARD_TITLE_CONGRATULATIONS", TextStyle.Ribbon, new(790, 130), new(0, 7))
            .SceneObject.Get<LocalizedTextPro>()!;
        screen._titleText = ui.Paragraph(root, "Subtitle", "", TextStyle.Gold with { Size = 48 }, new(920, 110), new(0, 530))
            .SceneObject.Add<LocalizedTextPro>();
        AddGifts(ui, screen, root);
        screen._goalRewardsWidget = AddWidget(ui, root);
        screen._closeButton = ui.TapToContinue(root);
        screen._closeAnimationEventHandler = root.Add<AnimationEventCatcher>();
        // The animator sits on the same object as the screen and the event catcher, whose methods
        // its clips call.
        screen._animator = root.Add<Animator>(static animator => animator.Clips = Clips());
        return screen;
    }

    /// <summary>An amount under its icon, as the reward screen shows it.</summary>
    public static T RewardCurrency<T>(this UiBuilder ui, SceneObject parent, string name)
        where T : UICurrencyBaseComponent, new()
    {
        SceneObject item = ui.Object(parent, name, new(ItemSize));
        UiImage icon = ui.Icon(item, "Icon", "coin", ItemSize);
        // Switched off, so that the coin given here does not show on another currency's item while
        // its icon loads.
        icon.Enabled = false;
        TextStyle style = TextStyle.Counter with { Size = 56, EdgeWidth = 6 };
        UiText amount = ui.Value(item, "Amount", "", style, new(240, 70), new(0, -92));
        return item.Add<T>(currency => (currency._icon, currency._number) = (icon, amount));
    }

    /// <summary>An unseen button over the whole parent, with its hint at the foot. The back key presses it too.</summary>
    public static UiButton TapToContinue(this UiBuilder ui, SceneObject parent)
    {
        ui.Label(parent, "Hint", "REWARD_TAP_TO_CONTINUE", TextStyle.Tip with { Size = 46 }, new(900, 80), new(0, -830));
        UiImage cover = ui.Image(parent, "ContinueButton", null);
        // Hides the cover alone; the hint is a separate object, which the reveal clip fades in
        // later than the button starts to work.
        cover.Alpha = 0;
        UiButton button = cover.SceneObject.Add<UiButton>();
        cover.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        return button;
    }

    /// <summary>Darkens what lies below more than a dimmer does, for screens that have no panel.</summary>
    public static void Veil(this UiBuilder ui, SceneObject parent, float alpha)
    {
        // It is larger than the screen, because a modal's content grows while it opens.
        UiImage veil = ui.Image(parent, "Veil", null);
        veil.Rect.Fill(-400, -400, -400, -400);
        (veil.Color, veil.CatchesPointer) = (LookColors.FrameEdge.WithAlpha(alpha), false);
    }

    /// <summary>Stars that twinkle in a square around the parent's middle.</summary>
    public static ParticleEffect Sparkles(this UiBuilder ui, SceneObject parent, float reach) =>
        ui.Object(parent, "Sparkles", Vector2.Zero).Add<ParticleEffect>(effect => effect.Recipe = new ParticleRecipe
        {
            Pictures = LookPictures.Find("sparkle") is { } sparkle ? [sparkle] : [],
            Colors = [Tint.White, LookColors.BrassLight],
            PerSecond = 9,
            Loops = true,
            Life = (0.7f, 1.2f),
            Size = (reach * 0.07f, reach * 0.16f),
            SizeOverLife = Curve.Lines((0, 0), (0.4f, 1), (1, 0)),
            Speed = (5, 30),
            Angle = 0,
            Area = ParticleArea.Box,
            AreaSize = new Vector2(reach * 2),
        });

    /// <summary>
    /// Both gifts share one size and place, because GenericRewardScreen shows at most one of them
    /// at a time. The custom one is the parent of the icon and the template, so switching it off
    /// hides both.
    /// </summary>
    private static void AddGifts(UiBuilder ui, GenericRewardScreen screen, SceneObject root)
    {
        screen._giftAnimation = ui.Object(root, "Gift", new(340), s_gift).Add<SkeletonView>(static figure =>
        {
            // Without a built-in content folder the rig stays null.
            figure.Rig = BuiltInContent.Folder?.ReadRig("GiftBox");
            figure.CatchesPointer = false;
        });
        screen._customGift = ui.Object(root, "CustomGift", new(340), s_gift);
        screen._customGiftIcon = ui.Icon(screen._customGift, "Icon", "gift", 340).SceneObject.Add<AsyncLoadableImage>();
        // Keeps the default gift picture from showing before an override supplies its icon.
        screen._customGiftIcon.SceneObject.Get<UiImage>()!.Enabled = false;
        screen._customGiftTemplate = ui.Object(screen._customGift, "Template").Add<AsyncLoadableSceneObject>();
    }

    private static GoalRewardsWidget AddWidget(UiBuilder ui, SceneObject root)
    {
        SceneObject rewards = ui.Object(root, "Rewards");
        SceneObject places = ui.Object(rewards, "Places", Vector2.Zero, s_center);
        SceneObject templates = ui.Object(rewards, "Templates");
        // Inactive, so that the templates themselves do not show; the widget puts active copies
        // under Items.
        templates.SetActive(false);
        return rewards.Add<GoalRewardsWidget>(widget =>
        {
            widget._rewardsHolderRect = ui.Object(rewards, "Items").Transform;
            widget._origin = ui.Object(rewards, "Origin", Vector2.Zero, s_gift).Transform;
            widget._rewardItem = widget._infiniteLivesSpecialReward = AddItem(ui, templates);
            widget._overridenCoinsTemplate = AddCoins(ui, templates);
            widget._waitingCardsNote = ui.Paragraph(
                templates,
                "WaitingCards",
                LocalizationManagerHelper.LevelUnlockKey,
                TextStyle.Tip with { Size = 32 },
                new(300, 90),
                new(0, -172),
                TextAlignment.TopCenter).SceneObject;
            widget._nextLevelRangeReward = ui.Icon(templates, "NextLevels", "map", ItemSize).SceneObject;
            // From here on the widget's default timings are replaced. The first item leaves as the
            // box opens, the next two at 0.91 and 1.057 seconds; since each gap is 0.7 of the one
            // before, no item starts later than 1.4 seconds.
            widget._delayOfFirstRewardAppearing = RevealSeconds;
            widget._delayBetweenRewards = 0.3f;
            widget._delayMultiplier = 0.7f;
            widget._flightDuration = 0.45f;
            // Comes just after the peak of the ease curve, which a flight of 0.45 seconds reaches
            // at 0.315.
            widget._delayOfSettleSound = 0.35f;
            // Overshoots the place by 6 percent at 70 percent of the time, then settles back on
            // it.
            widget._easeCurve = new Curve(new CurveKey(0, 0, 2.6f), new CurveKey(0.7f, 1.06f, 0), new CurveKey(1, 1, 0));
            widget._highlightScale = 1.7f;
            widget._highlightedReward = ui.Object(places, "Highlight", Vector2.Zero, new(0, 30)).Transform;
            widget._rewardTargetsWithHighlight = Layouts(MostItemsBesideHighlight, PlaceBesideHighlight, static _ => 1);
            widget._rewardTargetsWithoutHighlight = Layouts(MostItems, PlaceInGrid, ScaleInGrid);
        });

        // Entry k gets k + 1 places, which is how FindTargets in the widget indexes the list. No
        // two counts share a place, so the twelve grid layouts alone add 78 objects.
        List<TransformListWrapper> Layouts(int most, Func<int, int, Vector2> place, Func<int, float> scaleOf) =>
        [
            .. Enumerable.Range(1, most).Select(count => new TransformListWrapper
            {
                Transforms = [.. Enumerable.Range(0, count).Select(index => AddPlace(place(index, count), scaleOf(count)))],
            }),
        ];

        Transform AddPlace(Vector2 at, float scale)
        {
            Transform added = ui.Object(places, "Place", Vector2.Zero, at).Transform;
            // The place stores the scale because the widget multiplies it into that of the item
            // which flies there.
            added.LocalScale = new Vector3(scale);
            return added;
        }
    }

    /// <summary>Pairs stand left and right of the enlarged item; an odd one out stands below it.</summary>
    private static Vector2 PlaceBesideHighlight(int index, int count)
    {
        // Of five items, 0 and 1 stand at x -345 and 345 with y 125, 2 and 3 at the same x with y
        // -125, and 4 is left over and goes below. A single item is such a leftover too.
        int pairs = count / 2;
        if (index == pairs * 2)
            return new Vector2(0, -290);

        // The index is halved as a whole number, so both items of a pair get the same row.
        float row = ((pairs - 1) / 2f) - (index / 2);
        // Rows away from the middle move in by 50, to curve around the enlarged item: six items
        // stand 320, 370 and 320 from the centre line, from top to bottom.
        return new Vector2((index % 2 == 0 ? -1 : 1) * (370 - (Math.Abs(row) * 50)), row * 250);
    }

    /// <summary>Few items are larger, so that they fill the rays.</summary>
    private static float ScaleInGrid(int count) => count switch
    {
        <= 2 => 1.5f,
        3 => 1.25f,
        _ => 1,
    };

    /// <summary>Centred rows of about equal length.</summary>
    private static Vector2 PlaceInGrid(int index, int count)
    {
        int rows = count <= 3 ? 1 : count <= 8 ? 2 : 3;
        // Rounded up, so that the last row takes the shortage: five items make rows of 3 and 2,
        // ten make rows of 4, 4 and 2.
        int columns = (count + rows - 1) / rows;
        int row = index / columns;
        int inRow = Math.Min(columns, count - (row * columns));
        // The gap grows with the items, which would otherwise touch: two items of 285 stand 375
        // apart, at x -187.5 and 187.5.
        Vector2 gap = new Vector2(250, 245) * ScaleInGrid(count);
        // Each row is centred by its own length. Five items stand at x -250, 0 and 250 with y
        // 122.5, and at x -125 and 125 with y -122.5.
        return new Vector2((index % columns) - ((inRow - 1) / 2f), ((rows - 1) / 2f) - row) * gap;
    }

    /// <summary>
    /// GenericRewardItem is what the widget's Dress looks for when it hands over the animation
    /// frames; without it the icon would stay still.
    /// </summary>
    private static SceneObject AddItem(UiBuilder ui, SceneObject parent)
    {
        UICurrencyBaseComponent item = ui.RewardCurrency<UICurrencyBaseComponent>(parent, "Item");
        SpriteArrayAnimator frames = item.SceneObject.Add<SpriteArrayAnimator>(animator => animator._image = item._icon);
        item.SceneObject.Add<GenericRewardItem>(reward => reward._spriteArrayAnimator = frames);
        return item.SceneObject;
    }

    /// <summary>
    /// Needs no GenericRewardItem, because Dress returns before it loads frames for this currency.
    /// The component's type is what makes Dress pass the amount as a number.
    /// </summary>
    private static SceneObject AddCoins(UiBuilder ui, SceneObject parent)
    {
        SelfIncrementalCurrencyComponent coins = ui.RewardCurrency<SelfIncrementalCurrencyComponent>(parent, "Coins");
        (coins._incrementDelay, coins._incrementDuration) = (RevealSeconds, 0.8f);
        return coins.SceneObject;
    }

    private static ClipSet Clips()
    {
        // The glow and the gift both turn at RevealSeconds, when the first item is due to leave.
        // The constant must stay between 0.55 and 0.9, or the keys of the gift fall out of order
        // in time.
        ClipKey[] grow = [new(0, 0.2f), new(RevealSeconds, 0.45f), new(1.1f, 1, Ease.OutBack)];
        ClipKey[] pop = [new(0, 0), new(0.35f, 1, Ease.OutBack), new(0.55f, 0.9f), new(RevealSeconds, 1.12f), new(0.9f, 1)];
        var reveal = new Clip(GenericRewardScreen.Reward, 1.6f)
        {
            Tracks =
            [
                new("Glow", PartValue.ScaleX, grow),
                new("Glow", PartValue.ScaleY, grow),
                new("CustomGift", PartValue.ScaleX, pop),
                new("CustomGift", PartValue.ScaleY, pop),
                new("Ribbon", PartValue.Y, [new(0, 120), new(0.4f, 0, Ease.OutBack)]),
                new("Hint", PartValue.Alpha, [new(0, 0), new(1.2f, 0), new(1.6f, 1)]),
            ],
            Marks = [new(RevealSeconds, nameof(GenericRewardScreen.PlayRewardAppearingSound))],
        };
        // The root is fully faded at 0.25 seconds and the event follows at 0.28, so the screen
        // clears its items only when they can no longer be seen. The mark has to stay within the
        // clip's 0.3 seconds.
        var outro = new Clip(GenericRewardScreen.PlayOutro, 0.3f)
        {
            Tracks = [new(ClipSet.Root, PartValue.Alpha, [new(0, 1), new(0.25f, 0)])],
            Marks = [new(0.28f, nameof(AnimationEventCatcher.OnAnimationEvent))],
        };
        // Names the objects that the tracks move; a new track for another object needs its name
        // here as well. The root goes by ClipSet.Root instead.
        return new ClipSet(["Glow", "CustomGift", "Ribbon", "Hint"], [reveal, outro]);
    }
}
