using System.Collections;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud;

/// <summary>Opens the popups that features want to show by themselves on a map, one after another and by priority.</summary>
/// <remarks>
/// One budget limits how many open in a row. It is loaded when a change of screen starts and is shared by all runs of that visit.
/// </remarks>
public sealed class AutoPopupManager : IContextInitializable, IContextReleasable
{
    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(AutoPopupPriorityConfig)];

    private static readonly ProcessValue<bool> s_isSilenced = new(false);

    private readonly Dictionary<ScreenType, AutoPopupScreenHandler> _autoPopupScreenHandlerByScreenType = [];
    private readonly Dictionary<string, ModalPriorityHandlerBase> _modalHandlerByName = [];
    private IScreensManager? _screensManager;
    private LuaManager _luaManager = null!;
    private IModalsManager _modalsManager = null!;

    /// <summary>How many more popups may open before the next change of screen. A negative budget never runs out.</summary>
    private int _maxAutoPopupsInARow;
    private bool _initialLimitsRefreshed;

    /// <summary>Keeps all popups closed, for whoever only wants to look at the map.</summary>
    internal static bool IsSilenced
    {
        get => s_isSilenced.Value;
        set => s_isSilenced.Value = value;
    }

    public void InitializeByContext(IContext context)
    {
        _screensManager = context.Resolve<IScreensManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _luaManager = context.Resolve<LuaManager>();
        InitHandlers(context);
        SetupConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        Subscribe();
        _initialLimitsRefreshed = false;
    }

    public void ReleaseByContext(IContext context)
    {
        _autoPopupScreenHandlerByScreenType.Clear();
        Unsubscribe();
    }

    public ModalPriorityHandlerBase? GetModalPriorityHandlerBaseByName(string? handlerName) =>
        _modalHandlerByName.GetValueOrDefault(handlerName ?? "");

    /// <summary>Loads the budget of a screen. A screen without popups leaves the budget as it is.</summary>
    public void RefreshLimits(ScreenType screenType)
    {
        if (!_autoPopupScreenHandlerByScreenType.TryGetValue(screenType, out AutoPopupScreenHandler? screen))
            return;

        _maxAutoPopupsInARow = screen.MaxAutoPopupsInARow;
        _initialLimitsRefreshed = true;
    }

    /// <summary>Shows the popups that are due, waiting for the player to close each of them.</summary>
    /// <param name="highPriorityOnly">Leaves out the entries that are not marked as high priority.</param>
    /// <param name="breakCallback">Called when the chain is interrupted, for instance by a popup that leads elsewhere.</param>
    public IEnumerator ShowForCurrentScreen(bool highPriorityOnly, Action? breakCallback)
    {
        ScreenType screenType = _screensManager!.GetCurrentScreenType();
        if (!_initialLimitsRefreshed)
            RefreshLimits(screenType);

        if (!_autoPopupScreenHandlerByScreenType.TryGetValue(screenType, out AutoPopupScreenHandler? screen))
        {
            QzvDebug.LogError(LogCat.General, $"ScreenType {screenType} doesn't have any AutoPopupScreenHandler");
            yield break;
        }

        int earlierVisits = _screensManager.GetVisitsCountPerSession(screenType) - 1;
        foreach (PriorityConfig entry in screen.PriorityConfigs)
        {
            if (_maxAutoPopupsInARow == 0 || IsSilenced)
                yield break;

            if (FindHandler(entry, highPriorityOnly, earlierVisits) is not { } handler || !handler.ShouldShow(screenType))
                continue;

            var showing = new AutoPopupShowing(handler, _modalsManager, _screensManager);
            yield return showing.Run(onOpened: () => _maxAutoPopupsInARow--);
            if (showing.IsChainBroken)
            {
                breakCallback?.Invoke();
                yield break;
            }
        }
    }

    internal void SetupConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(RequiredConfigs) == false)
            return;

        if (config.Get<AutoPopupPriorityConfig>() is { } rows)
            InitScreenHandlers(rows.Values);
        else
            EngineLog.Error("AutoPopupPriorityConfig is missing");
    }

    /// <summary>Returns the handler of an entry, or null if the entry does not take part in this run.</summary>
    private ModalPriorityHandlerBase? FindHandler(PriorityConfig entry, bool highPriorityOnly, int earlierVisits)
    {
        if ((highPriorityOnly && !entry.HighPriority) || entry.MinimumScreenVisits > earlierVisits)
            return null;

        if (entry.AutoPopupCondition is { Length: > 0 } condition && !_luaManager.EvaluateExpression(condition, variables: null))
            return null;

        ModalPriorityHandlerBase? handler = GetModalPriorityHandlerBaseByName(entry.HandlerName);
        if (handler is null)
            QzvDebug.LogError(LogCat.General, $"Couldn't find handler with name: {entry.HandlerName}");

        return handler;
    }

    private void InitHandlers(IContext context)
    {
        _modalHandlerByName.Clear();
        foreach (string name in PriorityHandlerNames.All)
            _modalHandlerByName[name] = context.CreateAutoPopupHandler(name);
    }

    private void InitScreenHandlers(IEnumerable<AutoPopupPriorityConfig> rows)
    {
        _autoPopupScreenHandlerByScreenType.Clear();
        foreach (AutoPopupPriorityConfig row in rows)
        {
            if (row.ScreensLength == 0)
                QzvDebug.LogError(LogCat.Flow, $"AutoPopupPriorityConfig {row.Uid} has empty Screens");

            for (int i = 0; i < row.ScreensLength; i++)
                ClaimScreen(row, row.Screens(i));
        }
    }

    private void ClaimScreen(AutoPopupPriorityConfig row, string? screenName)
    {
        if (!Enum.TryParse(screenName, ignoreCase: true, out ScreenType screenType))
        {
            QzvDebug.LogError(LogCat.Flow, $"AutoPopupPriorityConfig {row.Uid} has non parseable screen: {screenName}");
        }
        else if (_autoPopupScreenHandlerByScreenType.TryGetValue(screenType, out AutoPopupScreenHandler? owner))
        {
            QzvDebug.LogError(
                LogCat.Flow, $"Attempt to configure {row.Uid} to already defined screen type: {screenType} by {owner.Uid}");
        }
        else
        {
            _autoPopupScreenHandlerByScreenType[screenType] = new AutoPopupScreenHandler(row);
        }
    }

    private void Subscribe()
    {
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupConfig;
        _screensManager!.OnScreenChangingStarted += ScreenChangingStartedHandler;
    }

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupConfig;
        _screensManager?.OnScreenChangingStarted -= ScreenChangingStartedHandler;
    }

    private void ScreenChangingStartedHandler(ScreenType leftScreen, IScreensController? controller) =>
        RefreshLimits(_screensManager!.GetTransitionTargetScreenType());
}
