using System.Globalization;
using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>A button that gives moves, for a price or for an item that the player owns.</summary>
public sealed class MovesButton : QzvComponent
{
    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal UIPriceComponent _priceComponent = null!;

    [Authored]
    internal SceneObject _titleForInvItems = null!;

    [Authored]
    internal SceneObject _numberOfInvItems = null!;

    [Authored]
    internal UiText _numberOfInvItemsText = null!;

    /// <param name="ownedItems">The items that the player owns. One of them is used before the player pays.</param>
    public void Setup(int ownedItems, OfferConfig offer, Action onTapped)
    {
        bool isOwned = ownedItems > 0;
        _titleForInvItems.SetActive(isOwned);
        _numberOfInvItems.SetActive(isOwned);
        _priceComponent.SceneObject.SetActive(!isOwned);
        _numberOfInvItemsText.Text = ownedItems.ToString(CultureInfo.InvariantCulture);
        if (isOwned)
            _priceComponent.Clean();
        else if (!offer.IsNull())
            _priceComponent.SetupPrice(offer.PriceFb);

        _button.ReplaceOnClick(onTapped);
    }
}
