using FBConfig;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The screen that follows the use of a wild card. The card is saved before it opens.</summary>
public sealed class WildCardTransformScreenController : EventBaseModalsController<IWildCardTransformScreenViewPresenter>
{
    private Action<string>? _onCardReceived;

    /// <param name="cardData">The chosen card.</param>
    /// <param name="setItem">The row of its set, or null.</param>
    /// <param name="wildCardIcon">Where the wild card starts.</param>
    /// <param name="onCardReceived">Called with the set's uid when the card has arrived.</param>
    public void SetData(
        CollectionCardsConfig cardData, CollectionSetItem? setItem, Transform wildCardIcon, Action<string>? onCardReceived)
    {
        _onCardReceived = onCardReceived;
        DoWhenReady(() => View!.Init(cardData, setItem, wildCardIcon));
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Clear();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.OnCardHitSetItem -= _onCardReceived;
        View.OnCardHitSetItem += _onCardReceived;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Clear();
    }

    private void Clear()
    {
        View?.OnCardHitSetItem -= _onCardReceived;
        _onCardReceived = null;
    }
}
