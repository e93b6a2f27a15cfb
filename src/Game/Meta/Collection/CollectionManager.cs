/*
 * Turns packs, wild cards and tokens that enter the player's inventory into cards, and opens the
 * screens that show them. An item reaches OnItemAdded, which passes it to the dealer; drawn cards
 * wait there as hidden until ShowCardsRewardScreenAsync takes them for a reveal. A wild card goes
 * another way: SelectedForWildCard keeps a choice, and UseWildCard redeems it. InitializeByContext
 * must run before anything else, as it creates the album and the dealer that the other methods
 * use, and ReleaseByContext ends its subscriptions. Changes to cards, sets or seen marks also
 * recount the badge through UpdateNotifier.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Culling;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Collection.Intro;
using Tilewind.Meta.Collection.Packs;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Meta.Collection.WildCards;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection;

/// <summary>
/// Owns the card collection. <see cref="CardAlbum"/> holds its state and <see cref="CardDealer"/> draws its cards.
/// </summary>
/// <remarks>Cards and tokens are saved with the transaction that brings them; the screens only show what has happened.</remarks>
public sealed class CollectionManager : ICollectionManager, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// IsLocked asks the lock manager for this uid, so the lock of the whole collection has to be
    /// registered under it.
    /// </summary>
    public const string CollectionUid = "collection";
    public const string SetCompletion = "set_completion";
    public const string DuplicatedCard = "duplicated_card";
    public const string WildCardRedemption = "wild_card_redemption";
    public const string TokenRedemption = "token_redemption";
    public const string SetUid = "set";
    /// <summary>
    /// This uid and the two below are the ones that IsCollectionReward accepts. An inventory item
    /// under any other uid is ignored by OnItemAdded.
    /// </summary>
    public const string CardPackUId = "cardpack";
    public const string WildCardUId = "wildcard";
    public const string WildCardTokenUId = "wildcardtoken";
    public const string CollectionIntroInteraction = "collection_intro_interaction";
    /// <summary>
    /// Applies until SetupCollectionConfigs finds a settings row with its own price.
    /// </summary>
    public const int DefaultTokensPerWildCard = 200;

    /// <summary>An update of the configuration that touches neither table is ignored.</summary>
    internal static readonly Type[] RequiredConfigs = [typeof(CollectionCardsConfig), typeof(CollectionSetConfigT)];

    private static readonly ProcessValue<int> s_tokensPerWildCard = new(DefaultTokensPerWildCard);

    private IPlayerManager _playerManager = null!;
    private IAccountManager _accountManager = null!;
    private ILockManager _lockManager = null!;
    private TimeManager _timeManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IModalsManager _modalsManager = null!;
    private ILocationManager _locationManager = null!;
    private ICollectionResourceManager _resources = null!;
    private GameNotificationManager _notifications = null!;
    private CardAlbum _album = null!;
    private CardDealer _dealer = null!;
    /// <summary>
    /// Kept so that FollowPlayer can detach from the old inventory after the player has received
    /// another one.
    /// </summary>
    private IInventory? _watchedInventory;
    private CollectionMainModalController? _collectionMainModal;
    private CardsRewardScreenController? _cardsRewardModal;
    private WildCardUseModalController? _wildCardUseModal;
    /// <summary>
    /// Null while no card is chosen. It is cleared by a second tap on the same card, by using the
    /// wild card and by closing the modal.
    /// </summary>
    private string? _cardIdForWildCard;
    /// <summary>
    /// Waits from ShowIntroModal until the intro is gone. Whichever of OnIntroModalClosed and
    /// OnIntroGone comes first takes it and clears it, so that the other finds null.
    /// </summary>
    private Action? _onIntroHide;

    public event Action<string>? CollectionSetChanged;

    /// <summary>The number of tokens that make one wild card.</summary>
    public static int TokensPerWildCard
    {
        get => s_tokensPerWildCard.Value;
        set => s_tokensPerWildCard.Value = value;
    }

    /// <summary>The number of cards that follow the intro.</summary>
    public int FirstCardsNumber { get; private set; }

    /// <summary>
    /// This is the dealer's own dictionary, which SetupCollectionConfigs refills in place, not a
    /// snapshot.
    /// </summary>
    public IReadOnlyDictionary<CollectionCardRarity, int> WildCardTokenAmountByRarity => _dealer.WildCardTokenAmountByRarity;

    public int WildCardTokenAmount => Player.WildCardTokenAmount;

    public int WildCardTokenAmountDelta => Player.WildCardTokenAmountDelta;

    /// <summary>
    /// Leaves out the tokens that the bar has not shown yet. With 450 tokens, a delta of 100 and a
    /// price of 200, this is 350 / 200 = 1, while TotalWildCardsIncludingDelta is 450 / 200 = 2.
    /// </summary>
    public int TotalWildCards => CountWildCards(WildCardTokenAmount - WildCardTokenAmountDelta);

    public int TotalWildCardsIncludingDelta => CountWildCards(WildCardTokenAmount);

    /// <summary>
    /// A negative timestamp stands for an interaction that never took place. OnIntroModalClosed
    /// stores the current time, which turns this false.
    /// </summary>
    public bool ShouldShowIntro => Player.GetLastInteractionTimestamp(CollectionIntroInteraction) < 0 && !IsLocked;

    public bool HasHiddenCards => _dealer.HasHiddenCards;

    public bool IsResourcesLoaded => _resources.IsLoaded;

    /// <summary>
    /// The cast holds only while the registered resource manager also implements
    /// ISpecializedResourceManager, as CollectionResourceManager does.
    /// </summary>
    public ISpecializedResourceManager CollectionResourceProvider => (ISpecializedResourceManager)_resources;

    /// <summary>
    /// A player must exist before this is read, which includes InitializeByContext, since
    /// FollowPlayer takes the inventory from it.
    /// </summary>
    private IPlayer Player => _playerManager.Player!;

    private bool IsLocked => _lockManager.IsLocked(CollectionUid, LockItemType.Collection);

    /// <summary>Returns the number of whole wild cards that the tokens buy; 0 while a wild card has no price.</summary>
    public static int CountWildCards(int tokens) => TokensPerWildCard == 0 ? 0 : tokens / TokensPerWildCard;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _lockManager = context.Resolve<ILockManager>();
        _timeManager = context.Resolve<TimeManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _resources = context.Resolve<ICollectionResourceManager>();
        _notifications = context.Resolve<GameNotificationManager>();
        // The album and the dealer come before SetupCollectionConfigs, which writes into both.
        _album = new CardAlbum(_playerManager, _locationManager);
        _dealer = new CardDealer(_album, _playerManager, OnCardsChanged);
        // Null for the changed tables means that everything counts as changed, so the first read
        // is not skipped.
        SetupCollectionConfigs(context.Resolve<IConfig>(), changedTables: null);
        // The event is static and would keep this manager alive and called, so ReleaseByContext
        // has to detach from it.
        Config.Config.OnConfigUpdated += SetupCollectionConfigs;
        MemoryAdviceApi.RegisterMemoryStateWarn(UnloadResources);
        _locationManager.LevelPassed += OnLevelPassed;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        FollowPlayer();
    }

    public void ReleaseByContext(IContext context)
    {
        Config.Config.OnConfigUpdated -= SetupCollectionConfigs;
        MemoryAdviceApi.UnRegisterMemoryStateWarn(UnloadResources);
        _locationManager.LevelPassed -= OnLevelPassed;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        // Only attached while the notifications are not ready; removing a handler that is not
        // attached does nothing.
        _notifications.OnInitialized -= UpdateNotifier;
        _watchedInventory?.OnAddedItemToInventoryEvent -= OnItemAdded;
        _onIntroHide = null;
    }

    public bool CanUnlockSet(string setUid) => _album.CanUnlockSet(setUid);

    public bool IsComingSoon(string setUid) => _album.CardUidsOf(setUid).Count == 0;

    /// <summary>
    /// Strips the word from the level's uid in any letter case, so "level12" and "Level12" both
    /// give "12".
    /// </summary>
    public string? GetSetUnlockLevel(string setUid) =>
        _album.FindSet(setUid)?.UnlockLevel?.Replace("level", "", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The target is 0 for a set without cards, so a caller that divides by it must test for that
    /// first.
    /// </summary>
    public void GetProgress(string setUid, out int current, out int target) =>
        (current, target) = (_album.OwnedIn(setUid).Count, _album.CardUidsOf(setUid).Count);

    public int GetCompletedSetsCount() => _album.CountCompletedSets();

    public IEnumerable<string> GetCardsForSet(string setUid) => _album.CardUidsOf(setUid);

    /// <summary>
    /// Builds a new set at each call, so a caller may change it without touching the album.
    /// </summary>
    public HashSet<CollectionCardsConfig> GetCardsOfSet(string setUid) => [.. _album.CardsOf(setUid)];

    public bool IsCollected(string cardUid, out bool isNew)
    {
        // Owned cards are looked up by set, and the set comes from the card's configuration. A
        // card that is no longer configured therefore counts as not collected, even if the save
        // holds it.
        PBCollectionCard? owned = _album.FindCard(cardUid) is { } card ? _album.FindOwned(card.SetUid ?? "", cardUid) : null;
        isNew = owned is { IsSeen: false };
        return owned is not null;
    }

    public int CountNewCardsInSet(string setUid) => _album.OwnedIn(setUid).Count(static card => !card.IsSeen);

    public void MarkCardAsSeen(string setUid, string cardUid)
    {
        // Stops for a card that is not owned as well as for one already seen, so repeated calls
        // cause no save and no event.
        if (_album.FindOwned(setUid, cardUid) is not { IsSeen: false } card)
            return;

        card.IsSeen = true;
        _playerManager.MarkDirty(force: false);
        CollectionSetChanged?.Invoke(setUid);
        UpdateNotifier();
    }

    public void MarkSetAsSeen(string setUid)
    {
        // Has to be read before the loop, which clears the very flags it counts; afterwards it
        // would be false each time.
        bool hadNewCards = CountNewCardsInSet(setUid) > 0;
        foreach (PBCollectionCard card in _album.OwnedIn(setUid))
            card.IsSeen = true;

        if (hadNewCards)
            CollectionSetChanged?.Invoke(setUid);

        UpdateNotifier();
    }

    /// <summary>
    /// A set that is not unlocked has no change to show, so it counts as seen.
    /// </summary>
    public bool IsSetStateSeen(string setUid) => _album.FindUnlocked(setUid)?.IsNewStateSeen ?? true;

    public void MarkSetStateAsSeen(string setUid)
    {
        if (_album.FindUnlocked(setUid) is not { } set)
            return;

        set.IsNewStateSeen = true;
        _playerManager.MarkDirty(force: false);
    }

    public bool IsClaimed(string setUid) => _album.FindUnlocked(setUid)?.Claimed ?? false;

    /// <summary>
    /// Besides the claim, this sets IsNewStateSeen back to false, so the set's row has a new change
    /// to show until MarkSetStateAsSeen. A set that is not unlocked is left alone.
    /// </summary>
    public void SetClaimed(string setUid)
    {
        if (_album.FindUnlocked(setUid) is not { } set)
            return;

        (set.Claimed, set.IsNewStateSeen) = (true, false);
        CollectionSetChanged?.Invoke(setUid);
        _playerManager.MarkDirty(force: false);
    }

    public bool IsCollectionReward(string uid) => uid is CardPackUId or WildCardUId or WildCardTokenUId;

    public bool HasCardPackReward(IReadOnlyDictionary<string, int> reward, out string currencyUid)
    {
        // The uid is handed out even when the result is false, so callers must go by the result.
        currencyUid = CardPackUId;
        return reward.ContainsKey(CardPackUId);
    }

    public void ResetWildCardTokenDelta()
    {
        // From here on TotalWildCards equals TotalWildCardsIncludingDelta, until new tokens raise
        // the delta again.
        Player.WildCardTokenAmountDelta = 0;
        _playerManager.MarkDirty(force: false);
    }

    public void SelectedForWildCard(string cardUid)
    {
        _cardIdForWildCard = cardUid == _cardIdForWildCard ? null : cardUid;
        // The use button follows the choice: it can be pressed only while a card is chosen.
        if (_cardIdForWildCard is null)
            _wildCardUseModal?.DisableUseButton();
        else
            _wildCardUseModal?.EnableUseButton();
    }

    public void UseWildCard(Transform wildCardIcon)
    {
        if (_cardIdForWildCard is null || _album.FindCard(_cardIdForWildCard) is not { } card)
            return;

        // Cleared before the redemption, so a second call finds no choice and stops at the guard
        // above instead of spending another wild card.
        _cardIdForWildCard = null;
        _dealer.Redeem(card);
        _wildCardUseModal?.Hide();
        // The row stays null when the collection modal is not open, and the transform screen then
        // gets none.
        CollectionSetItem? row =
            _collectionMainModal?.IsVisible() == true ? _collectionMainModal.WildCardUpdated(card.SetUid!) : null;
        var screen = Create<WildCardTransformScreenController>(ModalsType.WildCardTransformModal);
        // The screen gets the handlers attached at this moment, or null if there are none. One
        // that subscribes later is not part of the delegate passed here.
        screen.SetData(card, row, wildCardIcon, CollectionSetChanged);
        screen.ShowModal();
    }

    public void ShowIntroModal(Action? onIntroHide)
    {
        // A second call before the intro is gone replaces the callback that was waiting.
        _onIntroHide = onIntroHide;
        _modalsBuilder.ShowInfo(new CollectionIntroModel(this, _resources), ShowMode.Delayed, OnIntroGone);

        // A screen change may drop the intro unseen, and its callback must still run.
        void OnIntroGone()
        {
            (Action? waiting, _onIntroHide) = (_onIntroHide, null);
            // The field is already null here, so a callback that opens the intro again does not
            // lose its new callback.
            waiting?.Invoke();
        }
    }

    public void OnIntroModalClosed()
    {
        Player.UpdateLastInteractionTimestamp(CollectionIntroInteraction, _timeManager.CurrentTimeStamp());
        UnlockNewSets();
        // The cards must be dealt before the screen is asked for, because with no hidden cards it
        // would only run the callback.
        _dealer.AwardCards(FirstCardsNumber);
        _dealer.AddRewardsSilently();
        ShowCardsRewardScreenAsync(onStart: null, _onIntroHide).Forget();
        // Safe for the reveal, which received the callback as an argument; clearing the field only
        // keeps OnIntroGone from running it again.
        _onIntroHide = null;
    }

    public void ShowCollectionsModal()
    {
        _collectionMainModal = Create<CollectionMainModalController>(ModalsType.CollectionMainModal);
        _collectionMainModal.ShowModal(ShowMode.Delayed);
    }

    public void HideCollectionModal()
    {
        // The queue is included because ShowCollectionsModal opens the modal delayed, so it may
        // have to be withdrawn before it was ever visible.
        if (_collectionMainModal is null
            || !_modalsManager.IsShowingModal(typeof(CollectionMainModalController), includingQueue: true))
            return;

        _collectionMainModal.Hide();
        _collectionMainModal = null;
    }

    public async Task ShowCardsRewardScreenAsync(Action? onStart, Action? onComplete, int count = int.MaxValue)
    {
        // A second pack may arrive while the first is revealed. Its reward goes on, and its cards come after the others.
        bool isBusy = _cardsRewardModal?.IsRevealing == true;
        // The retry passes no callbacks, because the completion already runs below. If a pack of 5
        // arrives during a reveal, its completion runs now and its 5 cards are taken when that
        // reveal completes.
        if (HasHiddenCards && isBusy)
            _cardsRewardModal!.OnComplete += () => ShowCardsRewardScreenAsync(onStart: null, onComplete: null, count).Forget();

        if (!HasHiddenCards || isBusy)
        {
            onComplete?.Invoke();
            return;
        }

        _cardsRewardModal = Create<CardsRewardScreenController>(ModalsType.CardsRewardModal);
        // Attached before the rewards are set, so the screen has its handlers by the time it can
        // start.
        _cardsRewardModal.OnStart += onStart;
        _cardsRewardModal.OnComplete += onComplete;
        // Takes no more than this reward's cards; those of a later reward stay hidden for their
        // own reveal.
        if (await _cardsRewardModal.SetRewardsAsync(_dealer.TakeHiddenCards(count)))
            _cardsRewardModal.ShowModal();
    }

    /// <summary>
    /// Without a reward screen the argument is not evaluated either, so no cards are taken from the
    /// dealer and they stay hidden.
    /// </summary>
    public Task StartCardsRewardAnimation() =>
        _cardsRewardModal?.SetRewardsAsync(_dealer.TakeHiddenCards(int.MaxValue)) ?? Task.CompletedTask;

    public async Task ShowWildCardModalAsync(WildCardButtonWidget button)
    {
        // Compares all tokens, including those not shown yet. At a price of 200, a player with 150
        // gets the explanation and one with 200 the choice of a card. A second tap closes the open
        // modal.
        if (WildCardTokenAmount < TokensPerWildCard)
            ToggleWildCardInfoModal(button);
        else if (_wildCardUseModal?.IsVisible() == true)
            _wildCardUseModal.Hide();
        else
            await ShowWildCardUseModalAsync(button);
    }

    /// <summary>
    /// Dropping both keeps an old choice from carrying over to the next opening, and keeps later
    /// selections from reaching a closed modal.
    /// </summary>
    public void OnWildCardUseClosed() => (_cardIdForWildCard, _wildCardUseModal) = (null, null);

    public void ShowWildCardTokenModal() => Create<WildCardTokenModalController>(ModalsType.WildCardTokenModal).ShowModal();

    public void OnWildCardTokenModalClosed() => ShowCollectionsModal();

    public void ShowWildCardRewardScreen(WildCardItem wildCard)
    {
        UpdateNotifier();
        var screen = Create<WildCardRewardScreenController>(ModalsType.WildCardRewardModal);
        screen.SetWildCard(wildCard);
        screen.ShowModal(playHaptic: false);
    }

    private TController Create<TController>(ModalsType type)
        where TController : class, IController =>
        _modalsBuilder.CreateModalView<TController>(type)!;

    private void ToggleWildCardInfoModal(WildCardButtonWidget button)
    {
        // The toggle relies on the builder handing back the modal that is already open; a new one
        // would not be visible yet.
        var modal = Create<WildCardModalController>(ModalsType.WildCardModal);
        if (modal.IsVisible())
        {
            modal.Hide();
            return;
        }

        button.ActivateCanvas();
        modal.DisableUseButton();
        modal.Setup(button);
        modal.ShowModal();
    }

    private async Task ShowWildCardUseModalAsync(WildCardButtonWidget button)
    {
        Dictionary<CollectionSetConfigT, List<CollectionCardsConfig>> lockedCards = _album.ListLockedCardsBySet();
        // All is also true for an empty dictionary, so the hint appears when no set is listed as
        // well as when the listed sets have no missing card.
        if (lockedCards.Values.All(static cards => cards.Count == 0))
        {
            _collectionMainModal?.ShowUnlockSetHint();
            return;
        }

        // The local variable keeps the modal through the await, as OnWildCardUseClosed may set the
        // field to null meanwhile.
        WildCardUseModalController modal = _wildCardUseModal = Create<WildCardUseModalController>(ModalsType.WildCardUseModal);
        if (!await modal.SetupAsync(lockedCards, button))
            return;

        // The player may have gone to another page while the modal was loading.
        if (!_modalsManager.IsShowingModal(ModalsType.CollectionMainModal))
            return;

        button.ActivateCanvas();
        // No card is chosen at the start; SelectedForWildCard enables the button later.
        modal.DisableUseButton();
        modal.ShowModal();
    }

    private void SetupCollectionConfigs(IConfig config, IReadOnlySet<Type>? changedTables)
    {
        // A null set of tables gives null rather than false here, so it passes and everything is
        // read.
        if (changedTables?.Overlaps(RequiredConfigs) == false)
            return;

        CollectionConfig settings = config.TryGetDefaultFromDictionary<CollectionConfig>();
        // Without a settings row the price, the number of first cards, the probability and the
        // token amounts stay as they were.
        if (!settings.IsNull())
        {
            (TokensPerWildCard, FirstCardsNumber) = (settings.TokensPerWildCard, settings.FirstCardsNumber);
            _dealer.RareCardProbability = settings.RareProbability;
            // Emptied first, so a rarity that has left the configuration does not keep its old
            // amount.
            _dealer.WildCardTokenAmountByRarity.Clear();
            foreach (DictIntInt entry in
                Enumerable.Range(0, settings.TokenByRarityLength).Select(settings.TokenByRarity).OfType<DictIntInt>())
                _dealer.WildCardTokenAmountByRarity[(CollectionCardRarity)entry.Key] = entry.Value;
        }

        // The album must know the new sets before UnlockNewSets can test them.
        _album.Read(config);
        UnlockNewSets();
    }

    /// <summary>The server's copy of the save brings another inventory and other cards.</summary>
    private void OnProfileUpdated(IPlayer player)
    {
        // Unlocking comes first, so that the badge and the completed count in FollowPlayer already
        // reflect it.
        UnlockNewSets();
        FollowPlayer();
    }

    private void FollowPlayer()
    {
        // Detaching first also matters when the inventory is still the same one: attached twice,
        // OnItemAdded would hand each pack to the dealer twice.
        _watchedInventory?.OnAddedItemToInventoryEvent -= OnItemAdded;
        _watchedInventory = Player.Inventory;
        _watchedInventory.OnAddedItemToInventoryEvent += OnItemAdded;
        UpdateNotifier();
        _accountManager.Profile.SetsCompleted = GetCompletedSetsCount();
    }

    private void OnItemAdded(string uid, int amount)
    {
        // While the collection is locked, the item is not passed to the dealer.
        if (IsCollectionReward(uid) && !IsLocked)
            _dealer.Consume(uid, amount);
    }

    private void OnLevelPassed(LevelState? level, bool isNextStageReached, bool isStartedLevelPlay)
    {
        if (isNextStageReached)
            UnlockNewSets();
    }

    /// <summary>A new set has cards that wild cards can buy, which the badge then counts.</summary>
    private void UnlockNewSets()
    {
        _album.TryUnlockNewSets();
        UpdateNotifier();
    }

    /// <summary>
    /// Given to the dealer as its callback, so that a change of cards reaches the profile's set
    /// count, the badge and the save together.
    /// </summary>
    private void OnCardsChanged()
    {
        _accountManager.Profile.SetsCompleted = GetCompletedSetsCount();
        UpdateNotifier();
        _playerManager.MarkDirty(force: false);
    }

    private void UpdateNotifier()
    {
        // Removed before it may be added again, so that many calls before the notifications are
        // ready leave one subscription, not several.
        _notifications.OnInitialized -= UpdateNotifier;
        if (!_notifications.IsInitialized)
        {
            _notifications.OnInitialized += UpdateNotifier;
            return;
        }

        int newCards = _album.UnlockedSets.Sum(set => CountNewCardsInSet(set.Id!));
        int missingCards = _album.ListLockedCardsBySet().Values.Sum(static cards => cards.Count);
        // Wild cards beyond the missing cards have no use and are not counted. With 4 new cards, 3
        // wild cards and 1 missing card, the badge shows 4 + 1 = 5.
        int usableWildCards = Math.Min(TotalWildCardsIncludingDelta, missingCards);
        _notifications.GetCollectionNotifier().SetNotifier(newCards + usableWildCards, BaseNotifier.NoReward);
    }

    private void UnloadResources()
    {
        // Runs on a memory warning. The art stays while one of these two modals is visible, and a
        // modal that was never created counts as not visible.
        if (_collectionMainModal?.IsVisible() != true && _cardsRewardModal?.IsVisible() != true)
            _resources.UnloadResources();
    }
}
