/*
 * Shows a set's header and card grid and answers taps. SetupData stores the view model, and
 * RefreshDataAsync draws from it, adding card items when a set needs more than there are. Hiding
 * drops the model, which turns later refreshes and card taps into no-ops until the next SetupData.
 * Taps on cards are handled here first and then passed on through OnCardPressed.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The grid of a set's cards below its progress. The card items stay and serve set after set.</summary>
public sealed class CollectionContentModalViewPresenter : ModalsViewPresenter, ICollectionContentModalViewPresenter
{
    private const string CollectionSetReward = "COLLECTION_SET_REWARD";
    private const string CollectionRemainingCards = "COLLECTION_REMAINING_CARDS";

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal AsyncLoadableImage _icon = null!;

    [Authored]
    internal SceneObject _progressHolder = null!;

    [Authored]
    internal ProgressBar _progress = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal UiButton _progressButton = null!;

    [Authored]
    internal SceneObject _collectedHolder = null!;

    [Authored]
    internal GenericRewardComponent _reward = null!;

    [Authored]
    internal UiButton _rewardButton = null!;

    [Authored]
    internal Transform _cardsHolder = null!;

    [Authored]
    internal CardInfo _cardInfo = null!;

    /// <summary>
    /// Grows to the largest set shown so far and never shrinks; surplus items are switched off.
    /// </summary>
    private readonly List<CollectionCardItem> _cardItems = [];
    private IOverlayDialogManager _overlayDialogManager = null!;
    private ICollectionResourceManager _collectionResourceManager = null!;
    private CollectionContentViewModel? _viewModel;

    public event Action<string>? OnCardPressed;

    public void SetupData(CollectionContentViewModel viewModel)
    {
        _viewModel = viewModel;
        // Not awaited: the header changes at once, while the pictures may arrive later.
        RefreshDataAsync().Forget();
    }

    public Task RefreshDataAsync()
    {
        if (_viewModel is not { } set)
            return Task.CompletedTask;

        ShowHeader(set);
        // After a set of six, a set of nine adds three items; going back to six adds none and
        // hides the last three.
        while (_cardItems.Count < set.TotalCards)
            _cardItems.Add(AddCardItem());

        foreach ((int index, CollectionCardItem item) in _cardItems.Index())
            item.SceneObject.SetActive(index < set.TotalCards);

        // Items and cards are paired by index, and Zip leaves the surplus items alone. The task
        // completes when all the cards are set.
        return Task.WhenAll(_cardItems.Zip(set.Cards, (item, card) => item.SetCardAsync(set.SetUid, card)));
    }

    /// <summary>Shows one card of the grid again with the given model.</summary>
    public Task UpdateCard(string cardUid, CollectionCardViewModel card) =>
        _viewModel is { } set && FindItem(cardUid) is { } item ? item.SetCardAsync(set.SetUid, card) : Task.CompletedTask;

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _collectionResourceManager = context.Resolve<ICollectionResourceManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        // The handler is replaced rather than added, so a repeated initialization doesn't toggle
        // the bubble twice for a tap.
        _progressButton.ReplaceOnClick(() => _overlayDialogManager.ToggleBubble(_progress.Transform, CollectionRemainingCards));
        // The model is read at the time of the tap, so one handler serves whichever set is shown.
        _rewardButton.ReplaceOnClick(
            () => _overlayDialogManager.ToggleBubble(_reward.Transform, "", _viewModel?.Reward.ToAmounts()));
        _cardInfo.Init(_collectionResourceManager);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _viewModel = null;
        _icon.Hide();
        _cardInfo.Hide();
    }

    private void ShowHeader(CollectionContentViewModel set)
    {
        _title.SetTextId(set.Name);
        // A sprite that the resource manager already holds is set directly; otherwise the image
        // loads it by name.
        if (_collectionResourceManager.GetSprite(set.Icon) is { } icon)
            _icon.SetSprite(icon);
        else
            _icon.Show(set.Icon);

        // A set without cards also counts as complete, since 0 >= 0.
        bool isComplete = set.CollectedCards >= set.TotalCards;
        _progressHolder.SetActive(!isComplete);
        _collectedHolder.SetActive(isComplete);
        // The bar and the reward are hidden for a complete set, so they needn't be filled.
        if (isComplete)
            return;

        _progress.ShowCount(_progressText, set.CollectedCards, set.TotalCards);
        _reward.Setup(set.Reward);
    }

    private CollectionCardItem AddCardItem()
    {
        CollectionCardItem item =
            Templates.Copy(Templates.Get(CardTemplates.GridCardName)!, _cardsHolder, active: true).Get<CollectionCardItem>()!;
        item.Init(_collectionResourceManager);
        // Subscribed once, when the item is made. As items are reused, subscribing at each refresh
        // would multiply the taps.
        item.OnPressed += OnCardTapped;
        return item;
    }

    /// <summary>
    /// Searches by the model an item shows now, because an item has no fixed card; null if no item
    /// shows the uid.
    /// </summary>
    private CollectionCardItem? FindItem(string cardUid) => _cardItems.Find(item => item.ViewModel?.CardUid == cardUid);

    private void OnCardTapped(string cardUid)
    {
        if (_viewModel is null || FindItem(cardUid) is not { ViewModel: { } card } item)
            return;

        if (card.Collected)
        {
            // The overlay gets the position of the tapped item, so that it knows where in the grid
            // the card lies.
            _cardInfo.Setup(_viewModel.SetUid, card, item.Transform.Position);
            _cardInfo.Show();
        }
        else
        {
            _overlayDialogManager.ToggleBubble(item.Transform, CollectionSetReward);
        }

        // Raised for collected and uncollected cards alike, and last, so that a refresh it sets
        // off can't change the model before the overlay has been set up.
        OnCardPressed?.Invoke(cardUid);
    }
}
