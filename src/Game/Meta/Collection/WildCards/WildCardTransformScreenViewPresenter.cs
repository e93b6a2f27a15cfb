/*
 * Plays the change of a wild card into the chosen card as one timed sequence and then closes the
 * screen. Init stores the card, the row and the starting point, and has to come before OnShow,
 * which starts PlayAsync without waiting for it. TurnWildCardAsync plays the part up to the swap;
 * after it the card grows in the centre, flies to its row and raises OnCardHitSetItem. The token
 * of the current showing is passed to the waits on tweens and frames.
 */
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Flies a wild card to the centre, turns it into the chosen card, and flies that into its set's row.</summary>
public sealed class WildCardTransformScreenViewPresenter : ModalsViewPresenter, IWildCardTransformScreenViewPresenter
{
    private const float ScrimOpacity = 0.95f;
    private const float ScrimFadeSeconds = 0.3f;
    private const float WildCardFlySeconds = 0.5f;
    private const float WildCardRotationSeconds = 0.5f;
    /// <summary>
    /// One full turn and a quarter. The cosine of 450 degrees is 0, so the wild card has no width
    /// at the moment it is hidden and the swap does not show.
    /// </summary>
    private const float WildCardRotationDegrees = 450;
    private const float CardScaleSeconds = 1.3f;
    private const float CardFlySeconds = 0.45f;
    private const float CardHideDelaySeconds = 0.45f;
    private const float CentreScale = 2;

    private static readonly Curve s_wildCardScaleCurve = Curve.Lines((0, 1), (1, 4.5f));
    /// <summary>
    /// Over 1.3 seconds, the card overshoots to 2.2 after about 0.2 seconds, settles at 2 after
    /// about 0.33 and holds that size for the last second or so.
    /// </summary>
    private static readonly Curve s_cardScaleCurve =
        Curve.Lines((0, 1), (0.15f, CentreScale * 1.1f), (0.25f, CentreScale), (1, CentreScale));
    /// <summary>
    /// Starts at the scale where s_cardScaleCurve ends, so the card does not jump between the two
    /// tweens.
    /// </summary>
    private static readonly Curve s_cardFlyScaleCurve = Curve.Lines((0, CentreScale), (1, 0.4f));

    [Authored]
    internal UiImage _scrim = null!;

    [Authored]
    internal Transform _wildCard = null!;

    [Authored]
    internal Transform _targetPosition = null!;

    [Authored]
    internal BoneDrivenPathHolder _wildCardPathHolder = null!;

    [Authored]
    internal CardRewardItem _cardRewardItem = null!;

    private CollectionCardsConfig _cardData;
    private CollectionSetItem? _setItem;
    private Transform? _wildCardIcon;

    public event Action<string>? OnCardHitSetItem;

    public void Init(CollectionCardsConfig cardData, CollectionSetItem? setItem, Transform wildCardIcon) =>
        (_cardData, _setItem, _wildCardIcon) = (cardData, setItem, wildCardIcon);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _cardRewardItem.Init(context.Resolve<ICollectionResourceManager>());
        _cardRewardItem.DisableTouchable();
    }

    protected override void OnShow()
    {
        base.OnShow();
        PlayAsync(ActiveToken).Forget();
    }

    private async Task PlayAsync(CancellationToken shown)
    {
        _scrim.DoAlpha(ScrimOpacity, ScrimFadeSeconds);
        _cardRewardItem.SceneObject.SetActive(false);
        // Not awaited, so the card is prepared while the wild card still flies. It starts with its
        // back up, and Flip below turns it.
        _cardRewardItem.SetCardAsync(_cardData, isFace: false).Forget();
        await TurnWildCardAsync(shown);

        Transform card = _cardRewardItem.Transform;
        card.Position = _targetPosition.Position;
        card.SceneObject.SetActive(true);
        _cardRewardItem.Flip();
        _cardRewardItem.StartFx(CardItemFx.ImpactFX);
        AudioProxy.PlaySound("WildCardEarned");
        await ScaleCard(s_cardScaleCurve, CardScaleSeconds).Ended(shown);

        _scrim.DoAlpha(0, ScrimFadeSeconds);
        // Runs beside the scale tween below. Both last CardFlySeconds, so waiting for the scale
        // covers the move too. Without a row, the card shrinks where it is, in the centre.
        card.MoveTo((_setItem.OrNull()?.CenterPoint ?? _targetPosition).Position, CardFlySeconds).WithEase(Ease.InBack);
        await ScaleCard(s_cardFlyScaleCurve, CardFlySeconds).Ended(shown);

        // Has to come before the screen closes, because WildCardTransformScreenController removes
        // its handler in OnHide.
        OnCardHitSetItem?.Invoke(_cardData.SetUid!);
        _cardRewardItem.Hide();
        _cardRewardItem.StartFx(CardItemFx.DestroyFX);
        // Gives the destroy effect time to play before it is stopped and the screen closes.
        await Frames.Delay(CardHideDelaySeconds, shown);
        _cardRewardItem.StopFx(CardItemFx.DestroyFX);
        OnCloseButtonClick();
    }

    private async Task TurnWildCardAsync(CancellationToken shown)
    {
        _wildCard.SceneObject.SetActive(true);
        // Where the icon is null or gone, the wild card starts at the centre.
        _wildCard.Position = (_wildCardIcon.OrNull() ?? _targetPosition).Position;
        await _wildCard.FlyAsync(_wildCardPathHolder, _targetPosition.Position, WildCardFlySeconds, s_wildCardScaleCurve);
        // The scale at which the flight ended, 4.5, so the turn goes on from the same size.
        float size = s_wildCardScaleCurve.At(1);
        await Tweens.Value(0, WildCardRotationDegrees, WildCardRotationSeconds, Turn, this).WithEase(Ease.InQuad).Ended(shown);
        _wildCard.SceneObject.SetActive(false);

        // Scaling the width by the cosine looks like a turn about the vertical axis: full width at
        // 0 degrees, none at 90, mirrored at 180.
        void Turn(float degrees) =>
            _wildCard.LocalScale = new Vector3(size * MathF.Cos(float.DegreesToRadians(degrees)), size, 1);
    }

    /// <summary>
    /// Linear, because the curves hold the timing themselves; another ease would shift their key
    /// points.
    /// </summary>
    private Tween ScaleCard(Curve scale, float seconds) =>
        Tweens.Value(0, 1, seconds, time => _cardRewardItem.ScaleWithoutEffects(new Vector3(scale.At(time))), this)
            .WithEase(Ease.Linear);
}
