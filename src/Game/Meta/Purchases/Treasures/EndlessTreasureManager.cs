/*
 * Builds the chains from the config and keeps the player's progress through them. For each chain
 * only the uid of the last item taken is stored; its index in the sorted list plus one is both the
 * number taken and the index of the next item. Free items are registered by the controller, paid
 * ones by AdvanceChainsOf when IapManager reports a granted product. InitializeByContext must run
 * first, as it resolves the managers, builds the chains and subscribes to both events.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The chains of offers that are taken one after another. Only the uid of the last item taken is saved.</summary>
public sealed class EndlessTreasureManager : IContextInitializable, IContextReleasable
{
    private readonly Dictionary<string, List<EndlessTreasure>> _endlessTreasures = [];
    private IapManager? _iapManager;
    private IModalsBuilder _modalsBuilder = null!;
    private IPlayerManager _playerManager = null!;

    /// <summary>
    /// Read from the current player at each use, so a player must be loaded before progress is
    /// asked for.
    /// </summary>
    private Dictionary<string, string> Progress => _playerManager.Player!.EndlessTreasureProgress;

    public void InitializeByContext(IContext context)
    {
        // Drops earlier subscriptions before _iapManager is replaced; later, the old manager could
        // no longer be reached, and a repeated call would subscribe twice.
        ReleaseByContext(context);
        _iapManager = context.Resolve<IapManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _playerManager = context.Resolve<IPlayerManager>();
        // Null stands for no list of changes, so the chains are built in any case. IapManager must
        // be resolved by now, because the items look up their products in it.
        Init(context.Resolve<IConfig>(), null);
        Config.Config.OnConfigUpdated += Init;
        _iapManager.ProductGranted += AdvanceChainsOf;
    }

    public void ReleaseByContext(IContext context)
    {
        Config.Config.OnConfigUpdated -= Init;
        _iapManager?.ProductGranted -= AdvanceChainsOf;
    }

    public bool CanBeShown(string treasureUid) => _endlessTreasures.ContainsKey(treasureUid) && !IsCompleted(treasureUid);

    public bool IsCompleted(string treasureUid)
    {
        string last = GetLastClaimed(treasureUid);
        // An unstarted chain leaves here, so a count of 0 further down can only mean that the
        // saved uid is not in the chain.
        if (last.Length == 0 || !_endlessTreasures.TryGetValue(treasureUid, out List<EndlessTreasure>? chain))
            return false;

        int taken = CountTaken(treasureUid);
        if (taken == 0)
            EngineLog.Error($"Couldn't find {last} in endless treasure list of {treasureUid}, uids should not be removed");

        return taken > 0 && taken == chain.Count;
    }

    /// <summary>Returns the uid of the last item taken, or the empty string.</summary>
    public string GetLastClaimed(string treasureUid) => Progress.GetValueOrDefault(treasureUid) ?? "";

    /// <summary>Returns 0 also if the saved item has left the chain, which then starts again.</summary>
    public int CountTaken(string treasureUid)
    {
        string last = GetLastClaimed(treasureUid);
        // For a chain a, b, c with b saved, the index is 1 and the count 2. An unknown chain or
        // uid gives -1 and therefore 0.
        return (_endlessTreasures.GetValueOrDefault(treasureUid)?.FindIndex(item => item.Uid == last) ?? -1) + 1;
    }

    /// <summary>Returns the item to take next, or null if there is none.</summary>
    public EndlessTreasure? GetCurrentEndlessTreasureItem(string treasureUid)
    {
        // In a finished chain the count equals the length, so the lookup falls past the end and
        // returns null.
        if (_endlessTreasures.TryGetValue(treasureUid, out List<EndlessTreasure>? chain))
            return chain.ElementAtOrDefault(CountTaken(treasureUid));

        EngineLog.Error("Couldn't find endless treasure with uid" + treasureUid);
        return null;
    }

    /// <summary>
    /// Overwrites the previous uid. Passing an item further down the chain would count those before
    /// it as taken too.
    /// </summary>
    public void RegisterAsPurchased(EndlessTreasure item) => Progress[item.EndlessTreasureUid] = item.Uid;

    public void Reset(string treasureUid) => Progress.Remove(treasureUid);

    public void ShowModal(string treasureUid)
    {
        if (!_endlessTreasures.TryGetValue(treasureUid, out List<EndlessTreasure>? chain))
        {
            QzvDebug.LogError(LogCat.Iap, $"Couldn't find treasure id of {treasureUid} in config");
            return;
        }

        var modal = _modalsBuilder.CreateModalView<EndlessTreasureController>(ModalsType.EndlessTreasure)!;
        modal.Setup(treasureUid, chain);
        modal.ShowModal(ShowMode.Delayed);
    }

    private void Init(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Skips updates that do not touch the chains. A null set yields null, not false, and so
        // passes.
        if (updatedConfigs?.Contains(typeof(EndlessTreasureConfig)) == false)
            return;

        // Checked before Clear, so a missing config leaves the present chains in place.
        if (config.Get<EndlessTreasureConfig>() is not { } rows)
        {
            EngineLog.Error("Endless treasure config is missing");
            return;
        }

        _endlessTreasures.Clear();
        foreach (EndlessTreasureConfig row in rows.Values)
        {
            // Null entries are dropped. The sort is stable, so items with equal SortOrder stay in
            // config order; the order matters because progress is counted by index.
            _endlessTreasures[row.Uid] =
            [
                .. Enumerable.Range(0, row.TreasuresListLength)
                    .Select(index => row.TreasuresList(index))
                    .OfType<EndlessTreasureConfigItem>()
                    .Select(item => new EndlessTreasure(row.Uid, item, _iapManager!))
                    .OrderBy(static item => item.SortOrder),
            ];
        }
    }

    /// <summary>
    /// Moves each chain whose next item is this product by one step, wherever the product was
    /// bought. Free items are passed over, and one purchase can advance several chains. The loop
    /// may write progress because that is a different dictionary from the one it walks.
    /// </summary>
    private void AdvanceChainsOf(IAPStoreMarketItemConfig product)
    {
        foreach (string treasureUid in _endlessTreasures.Keys)
        {
            if (GetCurrentEndlessTreasureItem(treasureUid) is { Reward: null } item && item.ProductData?.ID == product.Uid)
                RegisterAsPurchased(item);
        }
    }
}
