/*
 * Fills one set's block with its missing cards and keeps at most one of them selected. SetupAsync
 * writes the header, sizes the layout and places one card item per uid; items are made on first
 * need and kept for later setups. Init has to come before the first setup, because new items take
 * the resource manager from it. OnHide only deactivates the items, and the next setup activates
 * those it needs.
 */
using System.Numerics;
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The missing cards of one set, face up in rows of three, of which one can be selected.</summary>
public sealed class LockedCardsWidget : QzvComponent
{
    internal const float HeaderHeight = 136;
    internal const float RowHeight = 270;

    private const int CardsInRow = 3;
    private const float ColumnWidth = 260;
    private const float CardScale = 0.74f;

    [Authored]
    internal UiRect _cardsRoot = null!;

    [Authored]
    internal UiLayoutItem _layout = null!;

    [Authored]
    internal LocalizedTextPro _nameLabel = null!;

    [Authored]
    internal ProgressBar _cardsProgress = null!;

    [Authored]
    internal UiText _cardsProgressText = null!;

    [Authored]
    internal GenericRewardComponent _reward = null!;

    /// <summary>Shown when exactly one card is missing.</summary>
    [Authored]
    internal SceneObject _speechBubble = null!;

    /// <summary>
    /// Every item made so far, by card uid. Entries stay after a hide, so the selected uid can be
    /// looked up here without a check.
    /// </summary>
    private readonly Dictionary<string, CardRewardItem> _cardItems = [];
    private ICollectionResourceManager _collectionResourceManager = null!;
    private string? _currentSelectedCard;

    /// <summary>Raised with the uid of every tapped card.</summary>
    public event Action<string>? OnCardItemPressed;

    public void Init(ICollectionResourceManager resources) => _collectionResourceManager = resources;

    /// <summary>Shows the missing cards; false if the set is complete.</summary>
    public async Task<bool> SetupAsync(CollectionSetConfigT set, List<CollectionCardsConfig> cards, ICollectionManager collection)
    {
        _nameLabel.SetTextId(set.Name ?? "");
        collection.GetProgress(set.Uid!, out int owned, out int total);
        // A complete set stops here with only its name written; layout, reward and cards keep what
        // they had.
        if (owned == total)
            return false;

        _cardsProgress.ShowCount(_cardsProgressText, owned, total);
        _speechBubble.SetActive(cards.Count == 1);
        _reward.Setup(set.Reward);
        await SetupCardsAsync(cards);
        return true;
    }

    /// <summary>Clears the selection, unless it is this card.</summary>
    public void DeselectCurrentCard(string cardUid)
    {
        if (cardUid != _currentSelectedCard)
            Select(null);
    }

    public void OnHide()
    {
        Select(null);
        foreach (CardRewardItem item in _cardItems.Values)
            item.SceneObject.SetActive(false);
    }

    private async Task SetupCardsAsync(List<CollectionCardsConfig> cards)
    {
        // Rounds up to whole rows: 4 cards give (4 + 2) / 3 = 2 rows and a height of 136 + 2 * 270
        // = 676, while no cards leave just the header.
        int rows = (cards.Count + CardsInRow - 1) / CardsInRow;
        _layout.MinHeight = _layout.PreferredHeight = HeaderHeight + (rows * RowHeight);
        foreach ((int index, CollectionCardsConfig card) in cards.Index())
        {
            CardRewardItem item = ItemOf(card.Uid);
            (int row, int column) = Math.DivRem(index, CardsInRow);
            // Columns 0, 1 and 2 stand at x = -260, 0 and 260, and y is the middle of the row:
            // index 4 is row 1, column 1, at (0, -405).
            item.Transform.LocalPosition = new Vector3((column - 1) * ColumnWidth, -(row + 0.5f) * RowHeight, 0);
            item.SceneObject.SetActive(true);
            await item.SetCardAsync(card, isFace: true);
        }
    }

    private CardRewardItem ItemOf(string cardUid)
    {
        if (_cardItems.TryGetValue(cardUid, out CardRewardItem? item))
            return item;

        item = _cardItems[cardUid] = CardTemplates.CopyRewardCard(_cardsRoot);
        item.Transform.LocalScale = new Vector3(CardScale);
        item.Init(_collectionResourceManager);
        // Subscribed once, at creation, so an item reused by a later setup reports a tap a single
        // time.
        item.OnPressed += OnCardTapped;
        return item;
    }

    private void OnCardTapped(string cardUid)
    {
        // A second tap on the selected card clears it. The event follows either way, after the
        // selection has changed.
        Select(cardUid == _currentSelectedCard ? null : cardUid);
        OnCardItemPressed?.Invoke(cardUid);
    }

    private void Select(string? cardUid)
    {
        if (_currentSelectedCard is not null)
            _cardItems[_currentSelectedCard].Deselect();

        _currentSelectedCard = cardUid;
        if (cardUid is not null)
            _cardItems[cardUid].Select();
    }
}
