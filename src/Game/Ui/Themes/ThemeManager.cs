using System.Numerics;
using Engine.Storage;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Core.Time;
using Tilewind.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Themes;

/// <summary>
/// Holds the themes whose time it is and that the player has unlocked. The theme of an event comes before all others.
/// </summary>
public sealed partial class ThemeManager(BundlesBackgroundDownloaderManager bundlesBackgroundDownloaderManager) : IThemeManager
{
    private readonly List<ThemeDefinition> _themeDefinitions = [];
    private IBundleManager _bundleManager = null!;
    private IAssetsManager _assetsManager = null!;
    private TimeManager _timeManager = null!;
    private IBundleInfoProvider _bundleInfoProvider = null!;
    private IAccountManager _accountManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private ILockManager? _lockManager;
    private IGameEventManager? _gameEventManager;

    public event Action OnThemeUnlocked = static () => { };

    public void Initialize(IContext context)
    {
        _bundleManager = context.Resolve<IBundleManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _timeManager = context.Resolve<TimeManager>();
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.RemoveListener<LevelFinishedEvent>(OnLevelFinished);
        _eventDispatcher.AddListener<LevelFinishedEvent>(OnLevelFinished);
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        SetupThemeConfigAsync(context.Resolve<IConfig>(), null).Forget();
        Subscribe();
    }

    public void Setup(ILockManager lockManager, IGameEventManager gameEventManager)
    {
        _lockManager = lockManager;
        _gameEventManager = gameEventManager;
        SaveLockStatusLocally();
    }

    public void Restart() => Unsubscribe();

    public T? GetThemedObject<T>(
        ThemePlacementId placementId, string additionalFilter = "", string? eventUid = null, bool forceEventTheme = false)
        where T : class
    {
        if (GetEventTheme(eventUid, forceEventTheme) is { } eventTheme)
            return eventTheme.GetThemedObject<T>(placementId, additionalFilter);

        return FirstUnlocked(theme => theme.GetThemedObject<T>(placementId, additionalFilter));
    }

    public SceneObject? GetThemedTransition(string name) => FirstUnlocked(theme => theme.GetTransitionPrefab(name));

    public Vector4 GetHSVAdjust(string? eventUid, bool forceEventTheme)
    {
        if (GetEventTheme(eventUid, forceEventTheme) is { } eventTheme)
            return eventTheme.getHSVAdjust();

        ThemeDefinition? theme = FirstUnlocked(static theme => theme.getHSVAdjust().Length() > 0 ? theme : null);
        return theme?.getHSVAdjust() ?? default;
    }

    /// <summary>As noted when the themes were last checked, so that a theme does not come in the middle of something.</summary>
    public bool IsLocked(string lockItemUid) => Preferences.GetInt(LockStatusKey(lockItemUid), 1) == 1;

    public string LockStatusKey(string lockItemUid) => $"ThemeLockStatus_{lockItemUid}_{_accountManager.Profile.Uid}";

    public ThemeDefinition? GetEventTheme(string? requiredEventUid, bool ignoreScreenRequirements)
    {
        if (!string.IsNullOrEmpty(requiredEventUid))
            return GetEventThemeByUid(requiredEventUid);

        if (!ignoreScreenRequirements && (_screensBuilder.CurrentScreenType & ScreenType.SideMap) == 0)
            return null;

        GameEventBase? gameEvent = ignoreScreenRequirements
            ? _gameEventManager?.GetAvailableSideMapEvent()
            : _gameEventManager?.GetCurrentSideMapEvent();
        return gameEvent is null ? null : GetEventThemeByUid(gameEvent.Uid);
    }

    public ThemeDefinition? GetEventThemeByUid(string eventUid) =>
        (_gameEventResourceManager.GetSettings(eventUid) as EndGameEventSettings)?.Theme;

    private T? FirstUnlocked<T>(Func<ThemeDefinition, T?> find)
        where T : class
    {
        foreach (ThemeDefinition theme in _themeDefinitions)
        {
            if (!IsLocked(theme.LockItemUid) && find(theme) is { } found)
                return found;
        }

        return null;
    }

    private void OnLevelFinished(LevelFinishedEvent message)
    {
        if (message.isWin)
            SaveLockStatusLocally();
    }

    private void SaveLockStatusLocally()
    {
        if (_lockManager is null)
            return;

        bool isAnyNew = false;
        foreach (ThemeDefinition theme in _themeDefinitions)
        {
            bool isLocked = _lockManager.IsLocked(theme.LockItemUid, LockItemType.Other);
            isAnyNew |= IsLocked(theme.LockItemUid) && !isLocked;
            Preferences.Set(LockStatusKey(theme.LockItemUid), isLocked);
        }

        if (isAnyNew)
            OnThemeUnlocked();
    }
}
