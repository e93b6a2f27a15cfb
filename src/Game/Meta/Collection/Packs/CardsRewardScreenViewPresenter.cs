/*
 * Runs the reveal screen around the card widget. SetCardsAsync lays out the cards, Show starts the
 * reveal, and the close button works again when that has ended. A tap sends the cards off and
 * fades the rest before the modal really closes. Hiding by another way sends off the cards that
 * are still there.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.Packs;

/// <summary>The backdrop and the texts around a <see cref="CardsRewardWidget"/>. A tap counts only after the reveal.</summary>
public sealed class CardsRewardScreenViewPresenter : ModalsViewPresenter, ICardsRewardScreenViewPresenter
{
    private const float ScrimOpacity = 0.9f;
    private const double AppearSeconds = 0.3;
    private const double FadeOutSeconds = 0.2;

    [Authored]
    internal CardsRewardWidget _cardsRewardWidget = null!;

    [Authored]
    internal Transform _title = null!;

    [Authored]
    internal Transform _tapToContinueLabel = null!;

    [Authored]
    internal UiImage _scrimView = null!;

    public event Action? OnStart;

    public event Action? OnComplete;

    public Task SetCardsAsync(IReadOnlyList<AwardedCard> cards) => _cardsRewardWidget.SetUpAsync(cards);

    public override void Show()
    {
        base.Show();
        RevealAsync(ActiveToken).Forget();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _cardsRewardWidget.Init(context);
    }

    protected override void OnCloseButtonClick() => CloseAsync(ActiveToken).Forget();

    /// <summary>The cards outlive the screen: they fly to the Cards button however it was closed.</summary>
    protected override void OnHide()
    {
        base.OnHide();
        // After a tap the widget has already given its cards away, so this call does nothing and
        // OnComplete isn't raised again.
        StartFlight();
        _cardsRewardWidget.ResetView();
    }

    /// <summary>
    /// The lambda reads OnComplete when the first card arrives, not when the flight starts.
    /// </summary>
    private void StartFlight() => _cardsRewardWidget.StartCardsFlyAnimation(() => OnComplete?.Invoke());

    private async Task CloseAsync(CancellationToken shown)
    {
        // A second tap during the fade would otherwise start another close.
        CloseButton!.Interactable = false;
        StartFlight();
        _title.ScaleTo(0, FadeOutSeconds);
        _tapToContinueLabel.ScaleTo(0, FadeOutSeconds);
        await _scrimView.FadeTo(0, FadeOutSeconds).Ended(shown);
        // The base handler is held back until the backdrop has faded; called earlier, it would
        // close the modal in mid-animation.
        base.OnCloseButtonClick();
    }

    private async Task RevealAsync(CancellationToken shown)
    {
        CloseButton!.Interactable = false;
        // An earlier close may have left the backdrop transparent, so the starting look is set
        // afresh at each showing.
        _tapToContinueLabel.LocalScale = _title.LocalScale = Vector3.Zero;
        _scrimView.Alpha = ScrimOpacity;
        OnStart?.Invoke();
        _title.ScaleBy(CollectionLook.Pop, AppearSeconds);
        await _cardsRewardWidget.StartCardsAnimation(shown);
        await _tapToContinueLabel.ScaleBy(CollectionLook.Pop, AppearSeconds).Ended(shown);
        CloseButton.Interactable = true;
    }
}
