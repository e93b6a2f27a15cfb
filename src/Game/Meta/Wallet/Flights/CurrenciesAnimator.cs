/*
 * Runs the flights of a reward request and supplies them with pooled icons and effects.
 * AnimateCurrencies sorts the currencies and queues a command for each flight; OnFrame then starts
 * them through Launch and, once the queue is empty and every flight has completed, ends the
 * request through Collect. Commands call back for their icons and effects, and their landings go
 * to the receiver registered for the path. Init must run first, since it fills the services and
 * pools that the rest relies on.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Effects.Overlays;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Flies the currencies of a reward one after another, by priority, with pooled icons.</summary>
/// <remarks>
/// A command waits in the queue, leaves its head after its pause, and stays among the finished ones until all of them have
/// landed. Then the request completes. The animator serves one request at a time; <see cref="UIWalletManager"/> queues them.
/// </remarks>
public sealed class CurrenciesAnimator : QzvComponent, ICurrencyObjectProvider, ICurrencyImpactController
{
    private const int PrewarmedCommands = 5;
    private const int PrewarmedIcons = 10;
    /// <summary>
    /// Keeps priorities apart while slots order the currencies within one. Priority 2 in slot 3
    /// gives 197, still ahead of priority 1 with 100, as long as slot orders stay below 100.
    /// </summary>
    private const int OrderPerPriority = 100;

    [Authored]
    internal CurrencyFlights _settings = new();

    [Authored]
    internal SceneObject _baseCurrencyPrefab = null!;

    /// <summary>The parent of everything that flies.</summary>
    [Authored]
    internal Transform _simulationCanvasTransform = null!;

    private readonly SimplePool<AnimateCurrencyCommand> _animateCommandsPool = new();
    /// <summary>
    /// The head is the command being started or pausing; those behind it have not begun.
    /// </summary>
    private readonly Queue<AnimateCurrencyCommand> _animateCurrencyCommandQueue = [];
    /// <summary>
    /// These have left the queue but may still be in the air, so Completed has to be checked before
    /// they are reused.
    /// </summary>
    private readonly List<AnimateCurrencyCommand> _finishedCommands = [];

    /// <summary>The registered receivers. If several share a path, only the last one is notified.</summary>
    private readonly List<CurrencyImpactReceiver> _receivers = [];
    /// <summary>
    /// Icons and effects share this map, with one pool for each template.
    /// </summary>
    private readonly Dictionary<SceneObject, GoPool> _poolsByPrefab = [];
    /// <summary>
    /// Stores the loading task and not its result, so icons spawned during a load await the same
    /// one. Collect empties it, and the next request loads afresh.
    /// </summary>
    private readonly Dictionary<string, Task<Sprite[]>> _framesByCurrencyUid = [];
    private IContext _context = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IGameEventResourceManager _gameEventResources = null!;
    private IGameEventManager _gameEventManager = null!;
    private ICurrenciesCountProvider _currenciesCountProvider = null!;
    private OverlayEffectRenderer _effectsRenderer = null!;
    private HudSlotsManager? _hudSlotsManager;
    private Action? _completeCallback;
    /// <summary>
    /// Compared with FrameTime.Now; zero lets the next command start without a wait.
    /// </summary>
    private double _nextCommandStartTime;

    public void Init(IContext context, ICurrenciesCountProvider currenciesCountProvider)
    {
        _context = context;
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _gameEventResources = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _hudSlotsManager = context.Resolve<HudSlotsManager?>(allowNull: true);
        _effectsRenderer = context.Resolve<OverlayEffectRenderer>();
        _currenciesCountProvider = currenciesCountProvider;
        // Reset doesn't touch the multiplier and the time curve, and Init doesn't take them, so
        // the pool's reset action hands them over from the settings.
        _animateCommandsPool.SetupResetAction(command =>
        {
            command.Reset();
            command.SetupDurationMultiplier(_settings.DurationMultiplier, _settings.TranslationTimeCurve);
        });
        _animateCommandsPool.Prewarm(PrewarmedCommands);
        GetPool(_baseCurrencyPrefab).Prewarm(PrewarmedIcons);
        // Called for its side effect of creating the pools ahead of the first flight. Currencies
        // without a template of their own find the base pool already there.
        foreach (CurrencyUidSettingsPair pair in _settings.SettingsList)
            GetPool(GetIconTemplate(pair.CurrencyUid));
    }

    /// <param name="startedCallback">Runs as each flight starts, with the uid, the amount and the seconds until it lands.</param>
    /// <param name="finishedCallback">Runs as each flight ends, also if it could not start.</param>
    /// <param name="completeCallback">Runs when all have ended, or at once if there is nothing to fly.</param>
    /// <param name="currenciesInstances">Reward objects on the screen that fly themselves. The animator takes them over.</param>
    public void AnimateCurrencies(
        IReadOnlyList<(string CurrencyUid, int Amount)> currencies,
        Action<string, int, float>? startedCallback,
        Action<string>? finishedCallback,
        Action? completeCallback,
        CurrencyFlightSettings? settingsOverride = null,
        IReadOnlyDictionary<string, List<SceneObject>>? currenciesInstances = null)
    {
        // The sort is stable, so currencies of equal order keep the sequence in which the caller
        // listed them.
        var flights =
            from currency in currencies
            let flight = _settings.GetFlight(currency.CurrencyUid, settingsOverride)
            let order = GetSortOrder(currency.CurrencyUid, flight.PathUid)
            orderby order descending
            select (currency.CurrencyUid, currency.Amount, flight.Settings, flight.PathUid, Order: order);
        // The first currency has no predecessor, and this value stands above any order that
        // GetSortOrder can return.
        float previousOrder = float.MaxValue;
        foreach ((string uid, int amount, CurrencyFlightSettings settings, string pathUid, int order) in flights)
        {
            AnimateCurrencyCommand main = Create(_settings.GetGroupDelay(order, previousOrder));
            foreach ((int index, SceneObject holder) in TakeOver(uid, currenciesInstances?.GetValueOrDefault(uid)).Index())
            {
                // Without reward objects, main flies icons. With objects A, B and C, main carries
                // A and is queued last, behind the commands for B and C, which have no group
                // delay.
                AnimateCurrencyCommand command = index == 0 ? main : Create(groupDelay: 0);
                command.SetInstanceBased(holder, _settings.GetInstanceFlight(pathUid));
                if (command != main)
                    _animateCurrencyCommandQueue.Enqueue(command);
            }

            _animateCurrencyCommandQueue.Enqueue(main);
            previousOrder = order;

            AnimateCurrencyCommand Create(float groupDelay)
            {
                AnimateCurrencyCommand command = _animateCommandsPool.Spawn();
                command.Init(
                    uid, this, settings, pathUid, amount,
                    startedCallback, finishedCallback, OnCoinHit, _effectsRenderer, groupDelay);
                return command;
            }
        }

        // Nothing flies yet; OnFrame starts the queue. The callback is kept for Collect, and there
        // is room for only one, hence one request at a time.
        if (_animateCurrencyCommandQueue.Count > 0)
            _completeCallback = completeCallback;
        else
            completeCallback.SafeInvoke();
    }

    /// <summary>Lands every flight at once. The request completes in the next frame.</summary>
    public void Interrupt()
    {
        // The queue is emptied before any command is forced, because forcing runs listeners, and
        // this call may itself come from a listener inside Launch. Launch then finds nothing to
        // dequeue and doesn't add its head a second time.
        _finishedCommands.AddRange(_animateCurrencyCommandQueue);
        _animateCurrencyCommandQueue.Clear();
        _nextCommandStartTime = 0;
        // FindAll returns a new list, so listeners may change _finishedCommands during the loop.
        // Commands that never started are forced too and still report start and end.
        foreach (AnimateCurrencyCommand command in _finishedCommands.FindAll(static command => !command.Completed))
            command.ForceComplete();
    }

    /// <summary>Forgets flights, receivers and pools. <see cref="Init"/> is needed before the next use.</summary>
    public void ResetState()
    {
        // Dropped first, so the request that is cut off here doesn't report completion.
        _completeCallback = null;
        // Commands go before the pools, since their Reset hands icons and effects back to them.
        foreach (AnimateCurrencyCommand command in _finishedCommands.Concat(_animateCurrencyCommandQueue))
            command.Reset();

        _finishedCommands.Clear();
        _animateCurrencyCommandQueue.Clear();
        // A copy, so that the loop stays valid if a receiver removes itself while it resets.
        foreach (CurrencyImpactReceiver receiver in _receivers.ToArray())
            receiver.ResetState();

        _receivers.Clear();
        foreach (GoPool pool in _poolsByPrefab.Values)
            pool.Cleanup();

        _poolsByPrefab.Clear();
        _animateCommandsPool.Reset();
    }

    public SceneObject? GetCurrencyObject(string currencyUid)
    {
        if (GetPool(GetIconTemplate(currencyUid)).Spawn<GenericFlyingCurrencyItem>() is not { } item)
            return null;

        // The label stands for a single icon, hence the count of 1 and not the amount of the
        // reward.
        bool showsCount = _currenciesCountProvider.ShouldDisplayCount(currencyUid);
        item.DisplayCount(showsCount ? _currenciesCountProvider.GetLocalizedCount(currencyUid, 1) : "");
        // Must be set before Dress, which compares it after loading to see whether the icon still
        // serves this currency.
        item.CurrencyUid = currencyUid;
        Dress(item, currencyUid).Forget();
        return item.SceneObject;
    }

    public SceneObject? GetImpactFx(SceneObject template) => GetPool(template).Spawn();

    public void AddReceiver(CurrencyImpactReceiver receiver)
    {
        // Removing first prevents duplicates and moves a known receiver to the end, where the
        // search for the last match finds it.
        _receivers.Remove(receiver);
        _receivers.Add(receiver);
    }

    public void RemoveReceiver(CurrencyImpactReceiver receiver) => _receivers.Remove(receiver);

    protected override void OnFrame()
    {
        // Collecting waits until the queue is empty, so a request isn't ended between two of its
        // flights.
        if (_animateCurrencyCommandQueue.Count > 0)
            Launch();
        else if (_finishedCommands.Count > 0 && _finishedCommands.TrueForAll(static command => command.Completed))
            Collect();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResetState();
    }

    private void Launch()
    {
        if (FrameTime.Now <= _nextCommandStartTime)
            return;

        // Starts several commands in one frame as long as no delay lies between them. A head that
        // is still pausing stays in place and is executed again in the next frame.
        while (_animateCurrencyCommandQueue.TryPeek(out AnimateCurrencyCommand? head))
        {
            if (!head.IsFinished())
                head.Execute(_context);

            // A listener of the flight may have interrupted it, which empties the queue.
            if (!head.IsFinished() || !_animateCurrencyCommandQueue.TryDequeue(out _))
                return;

            _finishedCommands.Add(head);
            if (!_animateCurrencyCommandQueue.TryPeek(out AnimateCurrencyCommand? next))
                return;

            // Adds the delay of the command that just left and the group delay of the one behind
            // it. At time 10 with 0.3 and 0.2 seconds, the next one starts in the first frame
            // after 10.5.
            float delay = head.GetDelayBeforeNextCurrency() + next.GroupDelay;
            _nextCommandStartTime = FrameTime.Now + delay;
            if (delay > float.Epsilon)
                return;
        }
    }

    private void Collect()
    {
        _finishedCommands.ForEach(_animateCommandsPool.Release);
        _finishedCommands.Clear();
        _framesByCurrencyUid.Clear();
        _effectsRenderer.ResetDropFlag();
        // Taken out and cleared before it runs, because the callback may start the next request.
        // Clearing afterwards would wipe that request's own callback.
        Action? complete = _completeCallback;
        _completeCallback = null;
        complete.SafeInvoke();
    }

    /// <summary>Higher orders fly first. Among equal priorities, the earlier HUD slot does.</summary>
    private int GetSortOrder(string currencyUid, string pathUid)
    {
        int order = _settings.GetPriority(currencyUid) * OrderPerPriority;
        // Only a path tied to a HUD component is shifted by its slot. Without a slots manager or
        // such a component, the priority alone decides.
        return TransformDrivenPathsRegister.GetPathHolder(pathUid)
            is TransformDrivenPathHolder { RelatedGenericHudDrivenHudComponent: { } component }
            ? order - (_hudSlotsManager?.GetSlotOrder(component) ?? 0)
            : order;
    }

    /// <summary>Moves reward objects to the flight canvas, each in a holder that can fly and be scaled.</summary>
    private IEnumerable<SceneObject> TakeOver(string currencyUid, List<SceneObject>? instances)
    {
        foreach (SceneObject instance in instances ?? [])
        {
            // A destroyed object is logged and left out. If none remains, the loop in
            // AnimateCurrencies sets no instance and the currency flies as icons.
            if (instance.Destroyed)
            {
                QzvDebug.LogError(LogCat.Wallet, "currencyInstance is null, instance was destroyed for " + currencyUid);
                continue;
            }

            (instance.Transform as UiRect)?.Pivot = new Vector2(0.5f);
            var holder = new SceneObject(instance.Name + "_currencyHolder", _simulationCanvasTransform, ui: true);
            // The holder takes the object's place before it becomes the parent. From then on the
            // flight moves and scales the holder, and the object comes along.
            holder.Transform.Position = instance.Transform.Position;
            instance.Transform.SetParent(holder.Transform);

            // The player may have tapped on before the reward screen revealed it.
            instance.SetActive(true);
            yield return holder;
        }
    }

    /// <summary>
    /// A path without a receiver is normal; its hits are dropped.
    /// </summary>
    private void OnCoinHit(string pathUid, int index, int total, Vector3 position) =>
        _receivers.FindLast(receiver => receiver.PathUid == pathUid)?.Receive(index, total, position);

    /// <summary>
    /// Looks only at the currency's own settings, so an override passed to AnimateCurrencies
    /// doesn't change the icon template. A name that yields no template falls back to the base
    /// prefab.
    /// </summary>
    private SceneObject GetIconTemplate(string currencyUid) =>
        _settings.GetFlight(currencyUid, null).Settings.PrefabOverride is { } name && Templates.Get(name) is { } template
            ? template
            : _baseCurrencyPrefab;

    /// <summary>
    /// Pools are created on demand, so an effect template needs no registration before its first
    /// use.
    /// </summary>
    private GoPool GetPool(SceneObject template)
    {
        if (!_poolsByPrefab.TryGetValue(template, out GoPool? pool))
            _poolsByPrefab[template] = pool = new GoPool(template, _simulationCanvasTransform, quantity: 1);

        return pool;
    }

    /// <summary>The icon stays unseen until its frames are there, so that it never shows its previous currency.</summary>
    private async Task Dress(GenericFlyingCurrencyItem item, string currencyUid)
    {
        // The task is stored before it is awaited, which lets the second icon of a currency find
        // it and not start another load.
        if (!_framesByCurrencyUid.TryGetValue(currencyUid, out Task<Sprite[]>? loading))
            _framesByCurrencyUid[currencyUid] = loading = LoadFrames(currencyUid);

        SpriteArrayAnimator animator = item.SpriteArrayAnimator;
        animator._image!.Enabled = false;
        Sprite[] frames = await loading;
        // During the wait the icon may have been destroyed or spawned again for another currency,
        // whose own Dress call then decides what it shows. An icon without frames stays hidden but
        // flies and lands like the others.
        if (!item.IsAlive() || item.CurrencyUid != currencyUid || frames.Length == 0)
            return;

        animator._image.Enabled = true;
        animator.SetupSprites(frames);
        animator.StartAnimation();
    }

    private async Task<Sprite[]> LoadFrames(string currencyUid)
    {
        // A missing sheet isn't logged yet, because event scores have another source below. Only a
        // currency that fails both tests is reported.
        Sprite[] frames = await _currencyIconsLoader.LoadAndGetCurrencySpriteSheetSpritesAsync(currencyUid, logError: false);
        if (frames.Length > 0)
            return frames;

        // An event score has one still sprite, returned as an animation of a single frame. If no
        // event or sprite is found, the result is empty and nothing is logged here.
        if (InventoryItems.IsGameEventScore(currencyUid))
            return await LoadEventScoreSprite(currencyUid) is { } sprite ? [sprite] : [];

        QzvDebug.LogError(LogCat.Wallet, "Couldn't find icons for currency: " + currencyUid);
        return [];
    }

    private async Task<Sprite?> LoadEventScoreSprite(string scoreUid)
    {
        // Accomplished events count as well as active ones, so a score can still get its icon
        // after its event has been accomplished.
        GameEventBase? gameEvent = _gameEventManager.GetHighestPriorityEvent(found =>
            found.Status is GameEventStatus.Active or GameEventStatus.Accomplished
            && InventoryItems.GetGameEventScoreUid(found.GameplayType) == scoreUid);
        return gameEvent is null
            ? null
            : await _gameEventResources.GetSpriteAsync(gameEvent.Uid, gameEvent.GetScoreIconSpriteNameForCurrentMilestone());
    }
}
