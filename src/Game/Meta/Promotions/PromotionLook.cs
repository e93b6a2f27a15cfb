using System.Numerics;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions;

/// <summary>The parts from which the templates of promotions are built.</summary>
internal static class PromotionLook
{
    public const float PanelWidth = 920;
    public const float ContentWidth = 800;

    private const float ShowcaseRadius = 36;

    /// <summary>The root of a modal template: a panel with a ribbon and a close button, for the frame to open.</summary>
    /// <param name="build">Fills the panel; places count from its middle.</param>
    public static SceneObject PromotionPanel<TView>(
        this UiBuilder ui, string titleId, float height, Action<TView, SceneObject> build)
        where TView : PromotionView, new()
    {
        SceneObject root = ui.Root();
        TView view = root.Add<TView>();
        SceneObject panel = ui.Panel(root, "Panel", new Vector2(PanelWidth, height), new Vector2(0, -30)).SceneObject;
        UiText title = ui.Ribbon(panel, titleId);
        title.Localized();
        view._closeButton = ui.CloseButton(panel);
        build(view, panel);
        title.Transform.Parent!.MoveToFront();
        view._closeButton.Transform.MoveToFront();
        return root;
    }

    /// <summary>A framed gradient with turning rays. Returns the object that takes the pictures.</summary>
    public static SceneObject Showcase(this UiBuilder ui, SceneObject parent, Vector2 size, Vector2 at, ColorGradient colors)
    {
        SceneObject ground = ui.Rounded(parent, "Showcase", size - new Vector2(8), at, ShowcaseRadius).SceneObject;
        ground.Add<UiGradient>(gradient => gradient.Gradient = colors);
        ui.Rays(ground, size.Length());
        ui.Piece(parent, "ShowcaseFrame", "promo-frame", size, at, scale: 1).CatchesPointer = false;
        return ground;
    }

    /// <summary>Makes a timer count down to the end of the promotion that it is given.</summary>
    public static TimerPromotionView ForPromotion(this UITimerComponent timer) =>
        timer.SceneObject.Add<TimerPromotionView>(view => (view._timerHolder, view._timer) = (timer.SceneObject, timer));

    /// <summary>Places for a product's icon and for its icon template.</summary>
    public static ProductPicture ProductIcon(this UiBuilder ui, SceneObject parent, float size, Vector2 at) => new()
    {
        _storeItemImage = ui.LoadedIcon(parent, "ProductIcon", size, at),
        _storeItemPrefab = ui.LoadedTemplate(parent, "ProductTemplate", new Vector2(size), at),
    };

    /// <summary>A price that is struck out.</summary>
    public static UiText FormerPrice(this UiBuilder ui, SceneObject parent, TextStyle style, Vector2 at)
    {
        UiText price = ui.Value(parent, "FormerPrice", "", style, new Vector2(style.Size * 4.4f, style.Size * 1.4f), at);
        UiImage line = ui.Rounded(price.SceneObject, "Line", new Vector2(style.Size * 3.2f, 4), default, 2, Tint.Parse("E23F4C"));
        line.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.1f);
        return price;
    }

    /// <summary>Lists a pack on shaded chips that fill a rectangle row by row, the coins first.</summary>
    public static UnifiedPackContentView PackChips(
        this UiBuilder ui, SceneObject parent, Vector2 size, Vector2 at, Vector2 chip, bool isCentred = false)
    {
        const float gap = 10;
        const float smallShare = 0.8f;
        SceneObject content = ui.Object(parent, "Contents", size, at);
        SceneObject grid = ui.Object(content, "Chips");
        grid.Add<UiGrid>(added => (added.CellSize, added.Spacing, added.Alignment) =
            (chip, new Vector2(gap), isCentred ? Alignment.MiddleCenter : Alignment.MiddleLeft));
        UiText coins = ui.Chip(grid, "Coins", "coin", "", chip);
        return content.Add<UnifiedPackContentView>(view =>
        {
            (view._regularCurrencyText, view._root) = (coins, grid.Transform);
            view._largePrefab = AddSlotPattern(ui, content, "Large", chip);
            view._smallPrefab = AddSlotPattern(ui, content, "Small", chip with { Y = chip.Y * smallShare });
        });
    }

    /// <summary>Adds the reward of a survey, form or announcement, in a strip 170 units high.</summary>
    public static RewardView PromotionReward(this UiBuilder ui, SceneObject parent, float y, bool useGiftBox = true)
    {
        SceneObject strip = ui.Object(parent, "Reward", new Vector2(ContentWidth, 170), new Vector2(0, y));
        SceneObject box = ui.Object(strip, "GiftBox");
        SceneObject bubble = ui.Piece(box, "Bubble", "row-own", new Vector2(440, 160), new Vector2(90, 0)).SceneObject;
        bubble.SetActive(false);
        return strip.Add<RewardView>(view =>
        {
            (view._giftBoxHolder, view._useGiftBox, view._giftBoxAutoShowSpeechBubbleDelay) = (box, useGiftBox, 0.4f);
            view._rewardComponent = ui.Currency<UICurrencyBaseComponent>(strip, "Single", 124);
            view._giftBoxSpeechBubbleButton = ui.IconButton(box, "Gift", "gift", 156, new Vector2(-230, 0)).WithoutTapSound();
            view._rewardSpeechBubble = ui.Rewards(bubble, "Items", new Vector2(410, 140), new Vector2(0, 4), iconSize: 88);
            view._speechBubble = box.Add<GenericSpeechBubble>(
                speech => (speech._infoSpeechBubbleObject, speech._dependentObjects) = (bubble, [bubble]));
        });
    }

    private static CurrencySlot AddSlotPattern(UiBuilder ui, SceneObject parent, string name, Vector2 size)
    {
        UiText amount = ui.Chip(parent, name, "coin", "", size);
        SceneObject chip = amount.Transform.Parent!.SceneObject;
        chip.SetActive(false);
        return chip.Add<CurrencySlot>(
            slot => (slot._icon, slot._number) = (chip.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!, amount));
    }
}
