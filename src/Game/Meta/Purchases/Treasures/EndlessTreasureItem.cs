/*
 * Draws one card and moves it through the column. Setup fills in the contents for a position, and
 * MoveUp lowers that position by one and lets a tween call ShowAt with the values between. ShowAt
 * derives place, size, opacity, colours and lock from this single number, so resting and sliding
 * cards obey the same formulas. Setup has to come before MoveUp and before any click, as both use
 * the item and the position it stores.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The card of one item. Only the card at position 0 can be taken; each position has its own colour.</summary>
public sealed class EndlessTreasureItem : ContextedUiBehaviour
{
    private const string ClaimButtonTitle = "ENDLESS_TREASURE_CLAIM";
    /// <summary>
    /// The distance between the centres of neighbouring cards. The template's cards are 276 high,
    /// which leaves a gap of 24.
    /// </summary>
    private const float Pitch = 300;
    private const double SlideSeconds = 0.5;

    [Authored]
    internal UiGroup _group = null!;

    [Authored]
    internal UiImage _borderSprite = null!;

    [Authored]
    internal UiImage _innerBgSprite = null!;

    [Authored]
    internal UiImage _borderSpriteTarget = null!;

    [Authored]
    internal UiImage _innerBgSpriteTarget = null!;

    [Authored]
    internal UiButton _claimButton = null!;

    [Authored]
    internal LocalizedTextPro _buttonText = null!;

    [Authored]
    internal UiImage _lock = null!;

    [Authored]
    internal Transform _badgeRoot = null!;

    [Authored]
    internal SceneObject _badgeTemplate = null!;

    [Authored]
    internal SceneObject _visualHolder = null!;

    [Authored]
    internal UiImage _visualImage = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UIRewardComponent _rewardComponent = null!;

    private IOverlayDialogManager _overlayDialogManager = null!;
    private IThemeManager _themeManager = null!;
    private EndlessTreasureColorsConfig _colors = null!;
    private EndlessTreasure _endlessTreasure = null!;
    /// <summary>
    /// What the info overlay lists. It is filled for chests too, although their card shows only the
    /// picture.
    /// </summary>
    private Dictionary<string, int> _reward = [];
    /// <summary>
    /// The position the card rests at or is sliding to. MoveUp lowers it before the slide begins,
    /// and ShowAt measures the colour fade against it.
    /// </summary>
    private int _number;

    public event Action<EndlessTreasure>? Claimed;

    /// <summary>Raised when the card of a taken item has faded out.</summary>
    public event Action<EndlessTreasureItem>? Released;

    public void Setup(EndlessTreasure item, int number, EndlessTreasureVisualConfig chests, EndlessTreasureColorsConfig colors)
    {
        // The template card is inactive, so its copies must be switched on here.
        SceneObject.SetActive(true);
        LazyInit();
        (_endlessTreasure, _number, _reward, _colors) = (item, number, item.Reward ?? [], colors);
        if (item.Reward is not null)
        {
            _buttonText.SetTextId(ClaimButtonTitle);
        }
        else if (item.ProductData is { } product)
        {
            _buttonText.SetRawText(product.LocalizedPriceString);
            // A paid item has no Reward, so its contents come from the row of its product.
            _reward = IapPurchaseProcessor.ConvertIapToRewardDictionary(item.StoreMarketItemConfig);
        }
        else
        {
            QzvDebug.LogError(LogCat.Iap, "Invalid iap " + item.Uid);
        }

        bool isChest = item.VisualType != VisualType.None;
        _visualHolder.SetActive(isChest);
        _visualImage.Sprite = isChest ? chests.GetSprite(item.VisualType) : null;
        // A chest gets an empty list, which keeps its contents off the card; the info button
        // reveals them.
        _rewardComponent.SetupReward(isChest ? [] : _reward);
        ShowDiscount(item.Discount);
        // Both layers get the same colours, as nothing changes yet. ShowAt must follow, because
        // this call makes the target layer transparent.
        SetupColorTransition(number, number);
        ShowAt(number);
    }

    /// <summary>Slides one position up: the first card leaves, the second unlocks and the last appears.</summary>
    public void MoveUp(double delaySeconds)
    {
        // An overlay opened from a card's info button would stay behind when the card moves.
        _overlayDialogManager.HideAllOverlayDialogs();
        // The old position is kept before the decrement: a card at 2 gets from = 2 and _number =
        // 1.
        int from = _number--;
        Tween slide = Tweens.Value(from, _number, SlideSeconds, ShowAt, this).WithEase(Ease.InOutSine).After(delaySeconds);
        // A card that started at position 0 is now at -1 and ends its slide invisible, so it is
        // handed back through Released.
        if (_number < 0)
            slide.WhenDone(() => Released?.Invoke(this));
        else
            SetupColorTransition(from, _number);
    }

    public void UpdateCurrencyInstances(IUIWalletManager wallet)
    {
        foreach ((string uid, UICurrencyBaseComponent currency) in _rewardComponent.CurrencyComponents)
            wallet.SetCurrencyInstance(uid, currency.SceneObject);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _themeManager = context.Resolve<IThemeManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _claimButton.ReplaceOnClick(Claim);
        _infoButton.ReplaceOnClick(ToggleContents);
    }

    private void ShowDiscount(int discount)
    {
        // Clearing comes before the check for 0, so a card that is set up again loses its former
        // badge.
        _badgeRoot.DestroyChildren();
        if (discount == 0)
            return;

        // A badge from the theme takes precedence over the built-in one. If it lacks the badge
        // component, it is shown without the percentage being set.
        SceneObject badge =
            _themeManager.GetThemedObject<SceneObject>(ThemePlacementId.EndlessTreasure_Item_Badge) ?? _badgeTemplate;
        Templates.Copy(badge, _badgeRoot, active: true).Get<EndlessTreasureItemDiscountBadge>()?.Setup(discount);
    }

    /// <summary>Gives the card the colours of two positions, between which <see cref="ShowAt"/> fades.</summary>
    private void SetupColorTransition(int from, int to)
    {
        (_borderSprite.Sprite, _innerBgSprite.Sprite) = _colors.At(from);
        (_borderSpriteTarget.Sprite, _innerBgSpriteTarget.Sprite) = _colors.At(to);
        _borderSpriteTarget.Alpha = _innerBgSpriteTarget.Alpha = 0;
    }

    /// <summary>Shows the card at a position or between two. Beyond both ends of the column it fades out.</summary>
    private void ShowAt(float position)
    {
        const int rows = EndlessTreasureViewPresenter.NumberOfTreasuresAtATime;
        // Full for every row of the column and falling to 0 one step beyond either end: -0.5 gives
        // 0.5 and -1 gives 0, as does the position equal to rows.
        float presence = Math.Clamp(Math.Min(position + 1, rows - position), 0, 1);
        // Clamping lets a card fade in place at the ends instead of travelling on. Row 0 lies at y
        // = 300, row 1 at 0 and row 2 at -300.
        float row = Math.Clamp(position, 0, rows - 1);
        ((UiRect)Transform).AnchoredPosition = new Vector2(0, (1 - row) * Pitch);
        Transform.LocalScale = new Vector3(float.Lerp(0.6f, 1, presence));
        _group.Alpha = presence;
        // On the way from 2 to 1, _number is already 1, so position 1.25 shows the target colours
        // at 0.75 and position 1 shows them fully.
        _borderSpriteTarget.Alpha = _innerBgSpriteTarget.Alpha = _number < 0 ? 0 : 1 - (position - _number);
        // Absent at position 0 and full from position 1 on, so the lock fades while the second
        // card moves up.
        _lock.Alpha = Math.Clamp(position, 0, 1);
    }

    private void Claim()
    {
        // A locked card only shakes its lock, and further clicks are ignored until that ends. A
        // card that is leaving has a negative number and does nothing.
        if (_number == 0)
            Claimed?.Invoke(_endlessTreasure);
        else if (_number > 0 && !_lock.HasTweens())
            _lock.Transform.PunchScale(new Vector3(0.3f), SlideSeconds).OwnedBy(_lock);
    }

    private void ToggleContents()
    {
        // No overlay opens during a slide, since it is placed at a button that would move away.
        if (this.HasTweens())
            return;

        _overlayDialogManager.ToggleOverlayDialog(new() { TargetTransform = _infoButton.Transform, RewardToDisplay = _reward });
    }
}
