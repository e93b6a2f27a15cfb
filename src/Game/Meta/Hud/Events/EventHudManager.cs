/*
 * Turns the rows of HudAssetReferenceConfig into references and makes a button for each reference
 * that currently wants one. Init builds the references and listens for config updates, on which
 * SetupConfig rebuilds them. Buttons are made on two paths that share PreloadHudIconAsync: a map
 * load gets the tasks to wait for, while Refresh starts the loads itself, counts them down for
 * IsLoading and shows each result. Both paths skip names that already have a button, and a button
 * stays registered until the manager is destroyed.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud.Events;

/// <summary>Loads the side buttons that <see cref="HudAssetReferenceConfig"/> lists, each when it is first wanted.</summary>
public sealed class EventHudManager : CustomHudManager
{
    /// <summary>Makes the name of an event's button template from the event's uid.</summary>
    public const string HudNameMask = "{0}_hud";

    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(HudAssetReferenceConfig)];

    [Authored]
    internal Transform _container = null!;

    private readonly List<Task> _iconToPreloadTasks = [];
    private readonly List<IGenericHudDrivenAssetReference> _hudAssets = [];
    /// <summary>
    /// Keyed by asset name. An entry also stands for one load of that asset, which OnDestroyed
    /// gives back.
    /// </summary>
    private readonly Dictionary<string, GenericHudComponent> _instantiatedHudElements = [];
    private IContext _context = null!;
    private IAssetsManager _assetsManager = null!;
    private int _assetsToLoad;

    public override void Init(IContext context)
    {
        _context = context;
        _assetsManager = context.Resolve<IAssetsManager>();
        SetupConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupConfig;
        Config.Config.OnConfigUpdated += SetupConfig;
    }

    public void SetupConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set, as Init passes it, does not compare equal to false and so forces a rebuild.
        // An update that leaves this table out is ignored.
        if (updatedConfigs?.Overlaps(RequiredConfigs) == false)
            return;

        if (config.Get<HudAssetReferenceConfig>() is not { } rows)
        {
            EngineLog.Error("HudAssetReferenceConfig is missing", this);
            return;
        }

        _hudAssets.Clear();
        foreach (HudAssetReferenceConfig row in rows.Values)
            Setup(row.Uid ?? "", row.Handler ?? "");
    }

    public override void Refresh() => LoadHudElements();

    /// <summary>Loads the wanted buttons that don't exist yet, and shows each when it is there.</summary>
    public void LoadHudElements()
    {
        if (IsLoading)
        {
            QzvDebug.LogError(LogCat.Hud, "Attempt to LoadHudElements while loading is in process");
            return;
        }

        // Fixed as an array before the first load starts, because the count must be complete by
        // then. With three names it runs 3, 2, 1, 0, and IsLoading drops only at 0, even if a load
        // finishes at once.
        string[] wanted = [.. WantedAssetNames()];
        _assetsToLoad = wanted.Length;
        IsLoading = wanted.Length > 0;
        foreach (string assetName in wanted)
            LoadAndShowAsync(assetName).Forget();
    }

    /// <summary>Makes one button from its template and leaves it hidden.</summary>
    public async Task PreloadHudIconAsync(string assetName)
    {
        SceneObject? template = (await _assetsManager.LoadAsync<SceneObject>(assetName))?.Get();
        // The manager may be destroyed during the wait, and a button made after that would miss
        // the cleanup in OnDestroyed.
        if (!this.IsAlive())
            return;

        if (template?.Get<GenericHudComponent>() is not { } pattern)
        {
            QzvDebug.LogError(LogCat.Hud, $"Can't find hud element for : {assetName}");
        }
        else if (_instantiatedHudElements.ContainsKey(assetName))
        {
            // A preload and a refresh can overlap on one name. The later one finds the button
            // already made and gives its own load back.
            _assetsManager.UnloadAsset(assetName);
        }
        else
        {
            GenericHudComponent button = Templates.Copy(pattern, _container, active: true);
            _instantiatedHudElements[assetName] = button;
            button.Init(_context);
        }
    }

    public override IReadOnlyList<Task>? GetHudIconsToPreloadTasks(string screenBeingLoaded, ScreenType screenType)
    {
        if ((screenType & ScreenType.Map) == 0)
            return null;

        // The list is reused, so a new call empties the one returned before. These loads don't
        // count towards IsLoading, and Init leaves their buttons hidden.
        _iconToPreloadTasks.Clear();
        _iconToPreloadTasks.AddRange(WantedAssetNames().Select(PreloadHudIconAsync));
        return _iconToPreloadTasks;
    }

    internal void Add(IGenericHudDrivenAssetReference reference) => _hudAssets.Add(reference);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach ((string assetName, GenericHudComponent button) in _instantiatedHudElements)
        {
            _assetsManager.UnloadAsset(assetName);
            button.OrNull()?.SceneObject.Destroy();
        }

        _instantiatedHudElements.Clear();
        Config.Config.OnConfigUpdated -= SetupConfig;
    }

    /// <summary>A handler that no feature has registered adds nothing.</summary>
    private void Setup(string uid, string handler)
    {
        if (_context.CreateHudAssetReference(handler, uid) is { } reference)
            Add(reference);
    }

    /// <summary>The name is read after the check, because a reference may move on to another event's button.</summary>
    private IEnumerable<string> WantedAssetNames() => _hudAssets
        .Where(reference => reference.ShouldBeInstantiated(_context))
        .Select(static reference => reference.AssetName)
        .Where(assetName => !_instantiatedHudElements.ContainsKey(assetName));

    private async Task LoadAndShowAsync(string assetName)
    {
        try
        {
            await PreloadHudIconAsync(assetName);
        }
        finally
        {
            // Failed loads are counted too. Otherwise IsLoading would stay true and
            // LoadHudElements would refuse every later call.
            IsLoading = --_assetsToLoad > 0;
        }

        // Finds no button if the template was missing or the manager was destroyed meanwhile.
        _instantiatedHudElements.GetValueOrDefault(assetName)?.RefreshVisibility();
    }
}
