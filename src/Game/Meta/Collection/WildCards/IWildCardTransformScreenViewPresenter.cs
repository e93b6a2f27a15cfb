using FBConfig;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Shows how a wild card becomes the chosen card.</summary>
public interface IWildCardTransformScreenViewPresenter : IViewPresenter
{
    /// <summary>Raised with the set's uid when the card has reached its row.</summary>
    event Action<string>? OnCardHitSetItem;

    /// <param name="cardData">The chosen card.</param>
    /// <param name="setItem">The row of its set; with null the card vanishes at the centre.</param>
    /// <param name="wildCardIcon">Where the wild card starts.</param>
    void Init(CollectionCardsConfig cardData, CollectionSetItem? setItem, Transform wildCardIcon);
}
