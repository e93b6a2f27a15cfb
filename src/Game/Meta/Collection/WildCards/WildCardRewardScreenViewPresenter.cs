/*
 * Plays the celebration of a new wild card in two halves, using the token bar's own item.
 * StartWcReceiveAnimation borrows the item, flies it to the centre, reveals the texts and then
 * enables the close button; a tap runs CloseAsync, which flies it to the button's place, shows it
 * anew at the centre and returns it to the bar's position. OnHide is the one place that gives the
 * item back to its parent, so it also covers a screen that ends halfway.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>
/// Flies the token bar's wild card to the centre and, after a tap, into its button. A new one returns to the bar.
/// </summary>
/// <remarks>Taps count only between the two halves. However the screen ends, the item goes back to its bar.</remarks>
public sealed class WildCardRewardScreenViewPresenter : ModalsViewPresenter, IWildCardRewardScreenViewPresenter
{
    private const float ScrimOpacity = 0.95f;
    private const float ImpactSeconds = 0.3f;
    private const float FlightSeconds = 0.55f;
    private const float AppearSeconds = 0.25f;
    private const float BounceSeconds = 0.3f;
    private const float CentreScale = 4;

    private static readonly Curve s_wcReceiveScale = Curve.Lines((0, 1), (1, CentreScale));
    /// <summary>
    /// Points are (share of the duration, scale): the bounce goes from 4 to 4.48 at 40% of the time
    /// and back to 4.
    /// </summary>
    private static readonly Curve s_wcBounceScale = Curve.Lines((0, CentreScale), (0.4f, CentreScale * 1.12f), (1, CentreScale));
    /// <summary>
    /// Ends at 2.4, the scale at which the return curve starts, so the card does not jump between
    /// the two.
    /// </summary>
    private static readonly Curve s_wcRevealScale = Curve.Lines((0, 0), (0.7f, CentreScale * 0.7f), (1, CentreScale * 0.6f));
    private static readonly Curve s_wcScaleOnIcon = Curve.Lines((0, CentreScale), (1, 0.6f));
    private static readonly Curve s_wcReturnScale = Curve.Lines((0, CentreScale * 0.6f), (1, 1));
    private static readonly Curve s_wcFinalBounceScale = Curve.Lines((0, 1), (0.4f, 1.25f), (1, 1));

    [Authored]
    internal UiImage _scrimView = null!;

    [Authored]
    internal Transform _title = null!;

    [Authored]
    internal Transform _subTitle = null!;

    [Authored]
    internal Transform _tapToContinueLabel = null!;

    [Authored]
    internal Transform _wcTargetPosition = null!;

    /// <summary>Stands where the main modal has its wild-card button.</summary>
    [Authored]
    internal Transform _wcIconPosition = null!;

    [Authored]
    internal BoneDrivenPathHolder _path = null!;

    private IEventDispatcher _eventDispatcher = null!;
    private WildCardItem? _wildCard;
    private Transform? _cachedWildCardParent;
    /// <summary>
    /// In world space, since the item changes its parent while it is borrowed.
    /// </summary>
    private Vector3 _wcStartPosition;

    private Transform[] Texts => [_title, _subTitle, _tapToContinueLabel];

    public async Task StartWcReceiveAnimation(WildCardItem wildCard)
    {
        // Stays disabled until the last line of this method; OnCloseButtonClick checks it too.
        CloseButton!.Interactable = false;
        _scrimView.Alpha = 0;
        Array.ForEach(Texts, static text => text.LocalScale = Vector3.Zero);
        (_wildCard, _cachedWildCardParent, _wcStartPosition) = (wildCard, wildCard.Transform.Parent, wildCard.Transform.Position);
        wildCard.Transform.SetParent(Transform);
        wildCard.StartFX(WildCardItemFx.ImpactFX);
        AudioProxy.PlaySound("WildCardEarned");
        await Frames.Delay(ImpactSeconds, ActiveToken);

        _scrimView.DoAlpha(ScrimOpacity, AppearSeconds);
        await FlyAsync(wildCard, _wcTargetPosition.Position, s_wcReceiveScale);
        wildCard.StartFX(WildCardItemFx.ShineFX);
        // Not awaited: the bounce runs while the title pops up.
        wildCard.Transform.ScaleBy(s_wcBounceScale, BounceSeconds);
        await _title.ScaleBy(CollectionLook.Pop, AppearSeconds).Ended(ActiveToken);
        await _subTitle.ScaleBy(CollectionLook.Pop, AppearSeconds).Ended(ActiveToken);
        Send<WildCardRewardShownEvent>();
        await _tapToContinueLabel.ScaleBy(CollectionLook.Pop, AppearSeconds).Ended(ActiveToken);
        // Reached after about 1.6 seconds: 0.3 for the impact, 0.55 for the flight and three pops
        // of 0.25.
        CloseButton.Interactable = true;
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    protected override void OnCloseButtonClick()
    {
        // Ignores a close during either half, which would otherwise start a second flight of the
        // same item.
        if (!CloseButton!.Interactable || _wildCard is not { } wildCard)
            return;

        CloseButton.Interactable = false;
        CloseAsync(wildCard).Forget();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // If the bar is gone there is no parent to return to, and the item is left where it is.
        if (_wildCard.OrNull() is { } wildCard && _cachedWildCardParent.IsAlive())
        {
            // Stopped first, because a running tween would overwrite the position and scale set
            // below.
            wildCard.Transform.StopTweens();
            wildCard.StopFX(WildCardItemFx.ShineFX);
            wildCard.StopFX(WildCardItemFx.TrailFX);
            wildCard.Transform.Position = _wcStartPosition;
            wildCard.Transform.SetParent(_cachedWildCardParent);
            wildCard.Transform.LocalScale = Vector3.One;
        }

        _wildCard = null;
    }

    private async Task CloseAsync(WildCardItem wildCard)
    {
        _scrimView.DoAlpha(0, AppearSeconds);
        Array.ForEach(Texts, static text => text.ScaleTo(Vector3.Zero, AppearSeconds));
        wildCard.StopFX(WildCardItemFx.ShineFX);
        await FlyAsync(wildCard, _wcIconPosition.Position, s_wcScaleOnIcon);
        wildCard.StartFX(WildCardItemFx.ImpactFX);
        await Frames.Delay(AppearSeconds, ActiveToken);
        Send<WildCardHitIconEvent>();

        // The same item now plays the new card: it jumps to the centre and grows from scale 0.
        wildCard.Transform.Position = _wcTargetPosition.Position;
        wildCard.StartFX(WildCardItemFx.ImpactFX);
        await wildCard.Transform.ScaleBy(s_wcRevealScale, BounceSeconds).Ended(ActiveToken);
        await FlyAsync(wildCard, _wcStartPosition, s_wcReturnScale);
        wildCard.StartFX(WildCardItemFx.ImpactFX);
        await wildCard.Transform.ScaleBy(s_wcFinalBounceScale, BounceSeconds).Ended(ActiveToken);
        // The override only started the flight, so the actual close is left to the base here, once
        // the card is back at the bar.
        base.OnCloseButtonClick();
        Send<WildCardRewardAnimationFinishedEvent>();
    }

    private async Task FlyAsync(WildCardItem wildCard, Vector3 end, Curve scale)
    {
        // Taken before the flight, which gets no token itself. The check afterwards ends the
        // sequence if this showing was cancelled, so it does not go on moving an item that OnHide
        // has returned.
        CancellationToken shown = ActiveToken;
        wildCard.StartFX(WildCardItemFx.TrailFX);
        await wildCard.Transform.FlyAsync(_path, end, FlightSeconds, scale);
        shown.ThrowIfCancellationRequested();
        wildCard.StopFX(WildCardItemFx.TrailFX);
    }

    private void Send<TMessage>()
        where TMessage : class, IEvent =>
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<TMessage>());
}
