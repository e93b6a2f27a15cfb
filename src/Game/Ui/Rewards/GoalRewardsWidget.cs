/*
 * Turns a reward dictionary into item objects and times their flights from a common origin to
 * authored places. After Setup has resolved the services, SetReward clears the last reward, picks
 * a layout by item count and starts the Reveal routine, which creates the items in sort order and
 * queues a tween for each. Icons and amounts arrive later through Dress, so an item can fly before
 * it is dressed. Items are registered with the wallet manager as they are made; Hide freezes them
 * and leaves them registered, while Clear destroys those still under the holder and resets the
 * registrations.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Rewards;

/// <summary>Makes an item for each currency of a reward and flies the items from the gift to their places.</summary>
/// <remarks>The items are lent to the wallet display, whose next flights take them on to the counters.</remarks>
public sealed class GoalRewardsWidget : QzvComponent
{
    /// <summary>Stands in a reward for "more levels", which is no currency.</summary>
    public const string NextLevelRangeReward = "NEXT_LEVEL_RANGE_REWARD";

    private const string EventScoreSpriteName = "score_icon_outline";

    [Authored]
    internal Transform _rewardsHolderRect = null!;

    [Authored]
    internal Transform _origin = null!;

    [Authored]
    internal SceneObject _rewardItem = null!;

    [Authored]
    internal SceneObject _infiniteLivesSpecialReward = null!;

    /// <summary>
    /// Copied as it is: it gets neither an amount nor a loaded icon.
    /// </summary>
    [Authored]
    internal SceneObject _nextLevelRangeReward = null!;

    [Authored]
    internal SceneObject _overridenCoinsTemplate = null!;

    /// <summary>Stands below cards that wait for the collection to open, and names the level.</summary>
    [Authored]
    internal SceneObject _waitingCardsNote = null!;

    // All times are in seconds.
    [Authored]
    internal float _delayOfFirstRewardAppearing = 2;

    [Authored]
    internal float _delayBetweenRewards = 0.5f;

    /// <summary>Each gap between two items is this share of the one before.</summary>
    [Authored]
    internal float _delayMultiplier = 0.5f;

    [Authored]
    internal float _flightDuration = 0.6f;

    [Authored]
    internal float _delayOfSettleSound = 0.6f;

    [Authored]
    internal string _settleSound = "EnablingPowerup";

    [Authored]
    internal Curve _easeCurve = Curve.Smooth;

    /// <summary>
    /// A reward of several currencies needs one of these to get the enlarged layout. The item
    /// enlarged is the first by _currenciesSortOrder, so these must stand at the front there, as
    /// they do by default, or another currency takes the large place.
    /// </summary>
    [Authored]
    internal List<string> _currenciesToHighlightSorted = [WalletCurrencies.RegularCurrency, InventoryItems.InfLife];

    /// <summary>
    /// Uids that are not listed come after the listed ones, in the order of the reward's keys.
    /// </summary>
    [Authored]
    internal List<string> _currenciesSortOrder =
    [
        WalletCurrencies.RegularCurrency, InventoryItems.InfLife, InventoryItems.InfBolt, InventoryItems.InfBomb,
        InventoryItems.InfRocket, InventoryBoosters.ShovelBooster, InventoryBoosters.LineCrushBooster,
        InventoryBoosters.BombBooster, InventoryBoosters.LightningStrikeBooster, InventoryBoosters.VerticalBooster,
        InventoryBoosters.HorizontalBooster, InventoryItems.ExtraMoves,
    ];

    [Authored]
    internal float _highlightScale = 2;

    /// <summary>
    /// A reward of one currency is enlarged whatever these bounds say.
    /// </summary>
    [Authored]
    internal int _minCurrenciesToHighlight = 2;

    /// <summary>
    /// The enlarged item counts too, so 7 needs six entries in _rewardTargetsWithHighlight.
    /// </summary>
    [Authored]
    internal int _maxCurrenciesToHighlight = 7;

    /// <summary>The place of the enlarged item.</summary>
    [Authored]
    internal Transform _highlightedReward = null!;

    /// <summary>Entry k holds the places of the k + 1 items around the enlarged one.</summary>
    [Authored]
    internal List<TransformListWrapper> _rewardTargetsWithHighlight = [];

    /// <summary>Entry k holds the places of a reward of k + 1 items. A place also scales its item.</summary>
    [Authored]
    internal List<TransformListWrapper> _rewardTargetsWithoutHighlight = [];

    private readonly List<Tween> _flyTweeners = [];
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private ILocalizationManager _localizationManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private ICollectionManager _collectionManager = null!;
    private ILockManager _lockManager = null!;
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    /// <summary>
    /// Runs on the executor from the context and waits there while this object is inactive, so Hide
    /// has to stop it explicitly.
    /// </summary>
    private Routine? _reveal;
    /// <summary>
    /// True from the first item registered with the wallet manager until Clear; without lent items
    /// Clear leaves the manager alone.
    /// </summary>
    private bool _hasLentItems;

    public void Setup(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
        _lockManager = context.Resolve<ILockManager>();
        _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();
    }

    /// <summary>
    /// A null reward, or one with more items than its kind of layout holds, logs an error and shows
    /// nothing; an empty one shows nothing without an error.
    /// </summary>
    public void SetReward(IReadOnlyDictionary<string, int>? reward)
    {
        Clear();
        // Clear resets the instances only if this widget lent some; here they go in any case,
        // before new ones are registered.
        _uiWalletManager.ResetCurrencyInstances();
        if (reward is null)
        {
            QzvDebug.LogError(LogCat.Reward, "Null reward set to GoalRewards Widget");
            return;
        }

        bool isHighlighted = ShouldUseHighlight(reward);
        if (reward.Count > 0 && FindTargets(reward.Count, isHighlighted) is { } targets)
            _reveal = _routineExecutor.StartCoroutine(Reveal(reward, targets, isHighlighted));
    }

    /// <summary>Stops the reveal; the items stay where they are.</summary>
    public void Hide()
    {
        _reveal?.Stop();
        _reveal = null;
        // An item whose flight has not begun stays inactive at the origin, since only the start of
        // a flight switches it on.
        _flyTweeners.ForEach(static flight => flight.Stop());
        _flyTweeners.Clear();
    }

    /// <summary>Stops the reveal and destroys the items that the wallet display has not taken.</summary>
    public void Clear()
    {
        Hide();
        // Walks a copy, because destroying items can change the list of children.
        foreach (Transform item in _rewardsHolderRect.Children.ToArray())
            item.SceneObject.Destroy();

        // The wallet manager must not go on pointing at items that were just destroyed.
        if (_hasLentItems)
            _uiWalletManager.ResetCurrencyInstances();

        _hasLentItems = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Hide();
    }

    /// <summary>
    /// With the default lists and bounds, two items with coins among them use the highlight, while
    /// eight items do not, coins or no coins.
    /// </summary>
    private bool ShouldUseHighlight(IReadOnlyDictionary<string, int> reward) =>
        reward.Count == 1
        || (reward.Count >= _minCurrenciesToHighlight
            && reward.Count <= _maxCurrenciesToHighlight
            && _currenciesToHighlightSorted.Exists(reward.ContainsKey));

    /// <summary>
    /// Returns the positions for <paramref name="count"/> items, or logs an error and returns null if no layout has enough.
    /// </summary>
    private List<Transform>? FindTargets(int count, bool isHighlighted)
    {
        // The highlighted layouts leave out the enlarged item, hence the + 1: six entries allow
        // seven items.
        int allowed = isHighlighted ? _rewardTargetsWithHighlight.Count + 1 : _rewardTargetsWithoutHighlight.Count;
        if (count > allowed)
        {
            QzvDebug.LogErrorFormat(LogCat.Reward, "CurrenciesNumber {0} is bigger than allowed rewards: {1}", count, allowed);
            return null;
        }

        if (!isHighlighted)
            return _rewardTargetsWithoutHighlight[count - 1].Transforms;

        // The enlarged place comes first, to match the first item in sort order. Three items take
        // it and entry 1, which holds two places.
        return count == 1 ? [_highlightedReward] : [_highlightedReward, .. _rewardTargetsWithHighlight[count - 2].Transforms];
    }

    /// <summary>
    /// Creates all items in one go as soon as the widget is visible. The places were chosen by the
    /// count that SetReward saw, so the reward must not gain entries in between.
    /// </summary>
    private IEnumerator Reveal(IReadOnlyDictionary<string, int> reward, List<Transform> targets, bool isHighlighted)
    {
        // Waits at least one frame, and then until the widget is active in its hierarchy, so that
        // the delays do not run out unseen.
        do
        {
            yield return null;
        }
        while (!SceneObject.ActiveInHierarchy);

        float step = _delayBetweenRewards;
        float delay = _delayOfFirstRewardAppearing;
        foreach ((int index, string uid) in reward.Keys.OrderBy(SortIndexOf).Index())
        {
            if (CreateItem(uid, reward[uid], isHighlighted && index == 0) is { } item)
                Fly(item, targets[index], delay);

            _uiWalletManager.OverrideFlyingCurrencySourceTransform(uid, _origin);
            // The step shrinks before it is added: with the field defaults the items start at 2,
            // 2.25 and 2.375 seconds. An item that could not be made still uses up its place and
            // its delay.
            step *= _delayMultiplier;
            delay += step;
        }
    }

    private int SortIndexOf(string uid) =>
        _currenciesSortOrder.IndexOf(uid) is >= 0 and int index ? index : _currenciesSortOrder.Count;

    private void Fly(SceneObject item, Transform target, float delay)
    {
        // Both scales multiply: an item enlarged by 1.7, bound for a place of scale 1, grows from
        // 0.68 to 1.7 in flight.
        Vector3 scale = item.Transform.LocalScale * target.LocalScale;
        item.Transform.Position = _origin.Position;
        // The item is switched on only when its delay is over, and the settle sound is timed from
        // that same moment.
        _flyTweeners.Add(Tweens.Value(0, 1, _flightDuration, Move, item).WithEase(_easeCurve).After(delay).WhenStarted(() =>
        {
            item.SetActive(true);
            Rx.Invoke(_delayOfSettleSound, _ => AudioProxy.PlaySound(_settleSound));
        }));

        void Move(float share)
        {
            // Both ends are read anew at each step, so the flight follows a layout that moves.
            // Neither Lerp clamps its share: an ease that reaches 1.06 carries the item past its
            // place, at 1.036 times its final scale, before it settles.
            item.Transform.Position = Vector3.Lerp(_origin.Position, target.Position, share);
            item.Transform.LocalScale = scale * float.Lerp(0.4f, 1, share);
        }
    }

    /// <summary>
    /// Registers the item with the wallet manager and returns it inactive, for Fly to show. After a
    /// null, Reveal goes on with the next currency.
    /// </summary>
    private SceneObject? CreateItem(string uid, int amount, bool isHighlighted)
    {
        if (AddReward(uid, amount) is not { } item)
        {
            QzvDebug.LogError(LogCat.Reward, "Couldn't create object for " + uid);
            return null;
        }

        if (isHighlighted)
        {
            // The wrapper carries the enlargement, so the item inside keeps its own scale; the
            // wrapper is what flies and what the wallet manager receives.
            var wrapper = new SceneObject("Highlighted: " + uid, _rewardsHolderRect, ui: true);
            item.Transform.SetParent(wrapper.Transform, keepWorldPlace: false);
            wrapper.Transform.LocalScale = new Vector3(_highlightScale);
            item = wrapper;
        }

        _uiWalletManager.SetCurrencyInstance(uid, item);
        _hasLentItems = true;
        item.SetActive(false);
        return item;
    }

    /// <summary>Returns null for the score of an event that is not running.</summary>
    private SceneObject? AddReward(string uid, int amount)
    {
        if (uid == NextLevelRangeReward)
            return Templates.Copy(_nextLevelRangeReward, _rewardsHolderRect, active: true);

        // Asked before the copy is made, so that a score without an icon leaves no stray item
        // under the holder.
        if (LoadIcon(uid) is not { } icon)
            return null;

        SceneObject template = uid switch
        {
            WalletCurrencies.RegularCurrency => _overridenCoinsTemplate,
            InventoryItems.InfLife => _infiniteLivesSpecialReward,
            _ => _rewardItem,
        };
        SceneObject item = Templates.Copy(template, _rewardsHolderRect, active: true);
        // Not awaited: the item is returned at once and gets its icon and amount when the icon has
        // loaded.
        Dress(item, uid, amount, icon).Forget();
        if (_collectionManager.IsCollectionReward(uid)
            && _lockManager.IsLocked(CollectionManager.CollectionUid, LockItemType.Collection))
        {
            AddWaitingCardsNote(item);
        }

        return item;
    }

    /// <summary>
    /// The note is a child of the item, so it flies and scales along with it.
    /// </summary>
    private void AddWaitingCardsNote(SceneObject item) =>
        Templates.Copy(_waitingCardsNote, item.Transform, active: true).Get<LocalizedTextPro>()!.SetTextId(
            LocalizationManagerHelper.LevelUnlockKey,
            [
                _lockManager.FindUnlockLevelName(
                    _levelsOrderingManager, CollectionManager.CollectionUid, LockItemType.Collection),
            ]);

    /// <summary>
    /// A null task means that no item is to be made, which also happens if the milestone's icon
    /// name is empty. A task that yields null comes too late for that: the item stays, and Dress
    /// logs the error.
    /// </summary>
    private Task<Sprite?>? LoadIcon(string uid)
    {
        if (!InventoryItems.IsUpbGameEventScore(uid))
            return _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);

        if (!GameEventManager.IsValidScore(uid, out GameEventBase? gameEvent) || gameEvent is null)
            return null;

        // Sweepstakes, and events that are no CollectionGameEvent, share the general outline icon.
        bool hasMilestoneIcons = gameEvent is CollectionGameEvent { GameplayType: not GameEventGameplayType.Sweepstakes };
        string name = hasMilestoneIcons ? gameEvent.GetScoreIconSpriteNameForCurrentMilestone() : EventScoreSpriteName;
        return string.IsNullOrEmpty(name) ? null : _gameEventResourceManager.GetSpriteAsync(gameEvent.Uid, name);
    }

    /// <summary>
    /// The item can be destroyed during either await, by a new SetReward or at the end of the
    /// outro, so it is checked again after both.
    /// </summary>
    private async Task Dress(SceneObject item, string uid, int amount, Task<Sprite?> icon)
    {
        if (await icon is not { } sprite)
        {
            QzvDebug.LogError(LogCat.Reward, $"Couldn't load icon for '{uid}'");
            return;
        }

        if (!item.IsAlive())
            return;

        string text = RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(
            uid, amount, _localizationManager, shortVersion: true, addXSignIfNeeded: true);
        // The counting component takes the bare number, to run it up itself; the other kind gets
        // the finished text.
        if (item.Get<SelfIncrementalCurrencyComponent>() is { } counter)
            counter.Setup(sprite, amount);
        else
            item.Get<UICurrencyBaseComponent>()?.Setup(sprite, text);

        // Coins keep their still icon, and an event's score has no frames of its own.
        if (uid == WalletCurrencies.RegularCurrency || InventoryItems.IsUpbGameEventScore(uid))
            return;

        Sprite[] frames = await _currencyIconsLoader.LoadAndGetCurrencySpriteSheetSpritesAsync(uid, logError: false);
        if (frames.Length == 0)
            QzvDebug.LogError(LogCat.Reward, $"AddReward: no animated frames for '{uid}'.");
        else
            item.OrNull()?.Get<GenericRewardItem>()?.Setup(frames);
    }
}
