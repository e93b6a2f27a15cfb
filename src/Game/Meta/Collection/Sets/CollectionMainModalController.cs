/*
 * Runs the collection's main modal between the collection manager, the wallets and the view. Each
 * show subscribes to the view and the manager, builds a fresh sets model, and either plays the
 * first-visit tutorial or scrolls to the news; hiding undoes this. Taps come back as view events:
 * opening and claiming both pass through FindOpenSet, and a claim pays only when the completion
 * screen calls back. Set changes from the manager go into the sets model first and reach the rows
 * by a list refresh.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Meta.Collection.Intro;
using Tilewind.Meta.Collection.WildCards;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The home of the collection: opens sets, pays their rewards, and leads to the wild-card screens.</summary>
/// <remarks>It is also the status of the wild-card button's badge.</remarks>
public sealed class CollectionMainModalController : BaseModalsController<ICollectionMainModalViewPresenter>, INotifierStatus
{
    private const string VisitKey = nameof(ModalsType.CollectionMainModal);

    private readonly CollectionContentViewModel _contentModel = new();
    private ICollectionManager _collectionManager = null!;
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;
    private ICollectionResourceManager _collectionResourceManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IWalletManager _walletManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IConfig _config = null!;
    /// <summary>
    /// Lives from OnShow to OnHide; while it is null, set changes are ignored and WildCardUpdated
    /// looks for index -1.
    /// </summary>
    private CollectionSetsViewModel? _setModel;

    public event Action? StatusUpdated;

    private IDictionary<string, CollectionSetConfigT> SetConfigs =>
        _config.Get<CollectionSetConfigT>() ?? new Dictionary<string, CollectionSetConfigT>();

    /// <summary>Jumps to the set that a wild card was spent on, and returns its row; null if there is none.</summary>
    public CollectionSetItem? WildCardUpdated(string setUid)
    {
        // An index of -1 still closes dialogs and stops a running scroll in the view, but gives
        // back null.
        CollectionSetItem? row = View?.FocusOnListItem(_setModel?.IndexOf(setUid) ?? -1);
        StatusUpdated?.Invoke();
        return row;
    }

    public void ShowUnlockSetHint() => View?.ShowUnlockSetHint();

    public int GetStatus() => _collectionManager.TotalWildCards;

    public int GetRewardStatus() => _collectionManager.TotalWildCards;

    public void ResetNotifiersActions()
    {
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        _setModel = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _collectionManager = context.Resolve<ICollectionManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _timeManager = context.Resolve<TimeManager>();
        _collectionResourceManager = context.Resolve<ICollectionResourceManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _config = context.Resolve<IConfig>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe(View!);
        _setModel = new CollectionSetsViewModel(SetConfigs.Values, _collectionManager, _collectionResourceManager);
        IPlayer player = _playerManager.Player!;
        // A negative timestamp means that no visit is stored. It has to be read before the update
        // below writes the current time, or no visit would count as the first.
        bool isFirstVisit = player.GetLastInteractionTimestamp(VisitKey) < 0;
        View!.Setup(_setModel, tutorialMode: isFirstVisit);
        if (isFirstVisit)
            View.PlayTutorial();
        else
            ShowNews(View, _setModel);

        player.UpdateLastInteractionTimestamp(VisitKey, _timeManager.CurrentTimeStamp());
        View.InitWildCardNotifier(this);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        _setModel = null;
    }

    /// <summary>
    /// Starts at the top so that the scroll runs from there to the first set with new cards:
    /// amounts of 0, 0, 3, 1 give index 2, and none above zero gives -1, which leaves the list at
    /// the top.
    /// </summary>
    private void ShowNews(ICollectionMainModalViewPresenter view, CollectionSetsViewModel model)
    {
        view.FocusOnListItem(0);
        if (Array.FindIndex(model.Sets, static set => set.NewCardsAmount > 0) is >= 0 and var index)
            view.ScrollToListItem(index);

        // The view took its copy of the delta in Setup, so the reset does not cancel the token
        // display. A first visit skips this, and the reset comes when a set's modal closes.
        _collectionManager.ResetWildCardTokenDelta();
    }

    private void Subscribe(ICollectionMainModalViewPresenter view)
    {
        // Clears earlier handlers first; a second subscription would run each of them twice per
        // event.
        Unsubscribe();
        view.InfoModalButtonPressed += OnInfoPressed;
        view.OnWildCardClicked += OnWildCardClicked;
        view.OnWildCardProgressFilled += _collectionManager.ShowWildCardRewardScreen;
        view.CardsModalButtonPressed += OpenSet;
        view.ClaimSetButtonPressed += ClaimSet;
        view.OnWildCardTokenClicked += OnTokenClicked;
        view.StateSeen += OnStateSeen;
        _collectionManager.CollectionSetChanged += OnSetChanged;
        _eventDispatcher.AddListener<WildCardHitIconEvent>(OnWildCardHitIcon);
    }

    private void Unsubscribe()
    {
        _collectionManager.CollectionSetChanged -= OnSetChanged;
        _eventDispatcher.RemoveListener<WildCardHitIconEvent>(OnWildCardHitIcon);
        // Without a view only the manager's and the dispatcher's handlers can be removed, which is
        // why they come first.
        if (View is not { } view)
            return;

        view.InfoModalButtonPressed -= OnInfoPressed;
        view.OnWildCardClicked -= OnWildCardClicked;
        view.OnWildCardProgressFilled -= _collectionManager.ShowWildCardRewardScreen;
        view.CardsModalButtonPressed -= OpenSet;
        view.ClaimSetButtonPressed -= ClaimSet;
        view.OnWildCardTokenClicked -= OnTokenClicked;
        view.StateSeen -= OnStateSeen;
    }

    /// <summary>
    /// Null for an unknown uid, a set that can't be unlocked yet or one that is coming soon. Rows
    /// report taps on locked sets too, and this is where those end.
    /// </summary>
    private CollectionSetConfigT? FindOpenSet(string setUid) =>
        SetConfigs.TryGetValue(setUid, out CollectionSetConfigT? set)
        && _collectionManager.CanUnlockSet(setUid)
        && !_collectionManager.IsComingSoon(setUid)
            ? set
            : null;

    private void OpenSet(string setUid)
    {
        if (FindOpenSet(setUid) is not { } set)
            return;

        var content = ModalsBuilder.CreateModalView<CollectionContentModalController>(ModalsType.CollectionContentModal)!;
        _contentModel.Setup(set, _collectionManager);
        content.SetupData(_contentModel);
        content.ShowModal();
        content.OnClose += OnContentClosed;

        // Runs once for each opening, since it detaches itself. After a first visit the view still
        // holds the token gain, and SetupWildCardToken shows it here; later calls find nothing
        // held.
        void OnContentClosed()
        {
            content.OnClose -= OnContentClosed;
            _collectionManager.ResetWildCardTokenDelta();
            View?.SetupWildCardToken();
            _collectionManager.MarkSetAsSeen(setUid);
        }
    }

    /// <summary>
    /// True from the moment the target is reached until the claim: 8 of 9 is false, 9 of 9 is true,
    /// and false again once claimed.
    /// </summary>
    private bool CanClaim(string setUid)
    {
        _collectionManager.GetProgress(setUid, out int current, out int target);
        return current >= target && !_collectionManager.IsClaimed(setUid);
    }

    private void ClaimSet(string setUid)
    {
        if (FindOpenSet(setUid) is not { } set || !CanClaim(setUid))
            return;

        var model = new CollectionCompleteModel(_collectionManager.GetCardsOfSet(setUid), set.Reward ?? []);
        ModalsBuilder.ShowTutorial(model, ShowMode.Immediate, () => PayReward(set));
    }

    private void PayReward(CollectionSetConfigT set)
    {
        // Checked again because time passes between the tap and this callback; a second callback
        // for the same set finds it claimed and pays nothing.
        if (!CanClaim(set.Uid!))
            return;

        Dictionary<string, int> amounts = (set.Reward ?? []).ToAmounts();
        // Set before the transaction, so that code reacting to the new balance already sees the
        // set as claimed.
        _collectionManager.SetClaimed(set.Uid!);
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.Collection)
            .SetAnalyticsData(CollectionManager.CollectionUid, CollectionManager.SetCompletion, set.AnalyticsName ?? "")
            .Earn(amounts));
        StatusUpdated?.Invoke();
        var reward = new CurrenciesRewardViewModel { RewardDict = amounts, SubtitleText = "ENDLESS_TREASURE_REWARD_SUBTITLE" };
        ModalsBuilder.ShowReward(reward, _uiWalletManager, TransactionTag.Collection, ShowMode.Immediate);
    }

    private void OnSetChanged(string setUid)
    {
        if (_setModel?.UpdateState(setUid) == true)
            View?.RefreshItems();
    }

    /// <summary>
    /// The row has already shown its new look, so the model is updated without refreshing the list.
    /// </summary>
    private void OnStateSeen(string setUid)
    {
        _collectionManager.MarkSetStateAsSeen(setUid);
        _setModel?.UpdateState(setUid);
    }

    /// <summary>
    /// Refresh releases a tutorial waiting behind the info page; without one it changes nothing.
    /// </summary>
    private void OnInfoPressed() =>
        ModalsBuilder.ShowTutorial(new CollectionTutorialModel(), ShowMode.Immediate, () => View?.Refresh());

    private void OnWildCardClicked(WildCardButtonWidget button) => _collectionManager.ShowWildCardModalAsync(button).Forget();

    private void OnTokenClicked()
    {
        CollectionScreens.LogTap(DauInteractions.Collection.WildCardTokenInfo);
        _collectionManager.ShowWildCardTokenModal();
    }

    private void OnWildCardHitIcon(WildCardHitIconEvent message) => StatusUpdated?.Invoke();
}
