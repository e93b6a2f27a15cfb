using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Ui.Look;

/// <summary>Builds currencies and rewards that are filled at run time.</summary>
public static class LookRewards
{
    /// <summary>An icon with its amount on the right. <typeparamref name="T"/> picks how the amount behaves.</summary>
    public static T Currency<T>(
        this UiBuilder ui, SceneObject parent, string name, float iconSize = 104, Vector2? at = null, TextStyle? style = null)
        where T : UICurrencyBaseComponent, new()
    {
        UiText amount = ui.Reward(parent, name, "", "", iconSize, at);
        (style ?? TextStyle.Amount with { Size = MathF.Round(iconSize * 0.54f) }).ApplyTo(amount);
        SceneObject item = amount.Transform.Parent!.SceneObject;
        UiImage icon = item.GetInChildren<UiImage>(includeInactive: true)!;
        icon.Enabled = false;
        return item.Add<T>(currency => (currency._icon, currency._number) = (icon, amount));
    }

    /// <summary>An icon with its amount below, as an item of a reward.</summary>
    public static T RewardItem<T>(
        this UiBuilder ui, SceneObject parent, string name, float iconSize = 128, Vector2? at = null, TextStyle? style = null)
        where T : UICurrencyBaseComponent, new()
    {
        style ??= TextStyle.Amount with { Size = Math.Clamp(MathF.Round(iconSize * 0.38f), 28, 56) };
        var size = new Vector2(iconSize * 1.2f, iconSize + style.Size);
        SceneObject item = ui.Object(parent, name, size, at);
        item.KeepSize(size.X, size.Y);
        UiImage icon = ui.Icon(item, "Icon", "", iconSize, new Vector2(0, style.Size / 2));
        icon.Enabled = false;
        UiText amount = ui.Value(item, "Amount", "", style, size with { Y = style.Size * 1.4f }, new Vector2(0, -iconSize / 2));
        return item.Add<T>(currency => (currency._icon, currency._number) = (icon, amount));
    }

    /// <summary>The items of a reward, centred in a rectangle. Fill it with <c>SetupReward</c>.</summary>
    /// <param name="style">The style of the amounts; null for amounts on paper.</param>
    /// <param name="twoRows">Splits more than three items over two rows.</param>
    public static UIRewardComponent Rewards(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        Vector2 size,
        Vector2? at = null,
        float iconSize = 128,
        TextStyle? style = null,
        bool twoRows = false,
        bool plusSigns = false)
    {
        SceneObject rewards = ui.Object(parent, name, size, at);
        SceneObject patterns = ui.Object(rewards, "Patterns");
        patterns.SetActive(false);
        var component = rewards.Add<UIRewardComponent>();
        component._uiCurrencyComponent =
            ui.RewardItem<UICurrencyBaseComponent>(patterns, "Item", iconSize, style: style).SceneObject;
        if (plusSigns)
        {
            TextStyle sign = (style ?? TextStyle.Amount) with { Size = iconSize * 0.5f };
            component._plusSign = ui.Value(patterns, "Plus", "+", sign, new Vector2(sign.Size)).SceneObject;
        }

        SceneObject row = rewards;
        if (twoRows)
        {
            rewards.Add<UiColumn>(column => (column.Spacing, column.Alignment) = (iconSize / 8, Alignment.MiddleCenter));
            row = component._rowPrefab = ui.Object(patterns, "Row", size);
        }

        row.Add<UiRow>(added => (added.Spacing, added.Alignment) = (iconSize / 10, Alignment.MiddleCenter));
        return component;
    }

    /// <summary>An icon that turns through the frames of a sprite sheet.</summary>
    public static GenericRewardItem TurningIcon(
        this UiBuilder ui, SceneObject parent, string name, float size = 104, Vector2? at = null)
    {
        UiImage icon = ui.Icon(parent, name, "icon_regular", size, at);
        var animator = icon.SceneObject.Add<SpriteArrayAnimator>(added => added._image = icon);
        return icon.SceneObject.Add<GenericRewardItem>(item => item._spriteArrayAnimator = animator);
    }

    /// <summary>A red plate that names a discount; hidden until <c>SetDiscount</c>.</summary>
    public static DiscountBadge Discount(
        this UiBuilder ui, SceneObject parent, string name, float width = 200, Vector2? at = null)
    {
        UiText text = ui.Tag(parent, name, "", width, at);
        SceneObject tag = text.Transform.Parent!.SceneObject;
        tag.SetActive(false);
        Clip pulse = new(Animator.MainState, 1.6f, Loops: true, [new ClipTrack(ClipSet.Root, Motion: StockMotion.Breathe)]);
        return tag.Add<DiscountBadge>(badge =>
        {
            badge._discountText = text.SceneObject.Add<LocalizedTextPro>();
            badge._animator = tag.Add<Animator>(animator => animator.Clips = new ClipSet([], [pulse]));
        });
    }
}
