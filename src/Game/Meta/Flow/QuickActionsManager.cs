using System.Collections;
using Engine.Devices;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Services.HelpDesk;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Flow;

/// <summary>Keeps the quick actions of the game's icon in step with their table, and answers a launch from "uninstall".</summary>
public sealed class QuickActionsManager : IContextInitializable, IContextReleasable
{
    public const string UninstallQuickActionId = "uninstall";

    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(QuickActionsConfig)];

    private IHelpDeskManager _helpDeskManager = null!;
    private ILocalizationManager _localizationManager = null!;

    public void InitializeByContext(IContext context)
    {
        _helpDeskManager = context.Resolve<IHelpDeskManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        SetupConfigs(context.Resolve<IConfig>(), updatedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
    }

    public void ReleaseByContext(IContext context) => Restart();

    /// <summary>Stops following the table. The registered items stay.</summary>
    public void Restart() => Config.Config.OnConfigUpdated -= SetupConfigs;

    /// <summary>Leaves exactly one item for each row of the table, with the texts of the current language.</summary>
    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(RequiredConfigs) == false)
            return;

        IDictionary<string, QuickActionsConfig> rows =
            config.Get<QuickActionsConfig>() ?? new Dictionary<string, QuickActionsConfig>();
        foreach (AppShortcut item in AppShortcuts.Items)
        {
            if (!rows.TryGetValue(item.Id, out QuickActionsConfig row) || UpdateNeeded(item, row))
                AppShortcuts.Remove(item.Id);
        }

        foreach (QuickActionsConfig row in rows.Values)
            AddQuickAction(row);
    }

    public void AddQuickAction(QuickActionsConfig row)
    {
        if (!AppShortcuts.Contains(row.Uid))
            AppShortcuts.Add(ItemOf(row));
    }

    public bool UpdateNeeded(AppShortcut item, QuickActionsConfig row) => item != ItemOf(row);

    /// <summary>A step of the map's flow: opens the help centre once if the game was launched from "uninstall".</summary>
    public IEnumerator CheckAndProceedQuickAction()
    {
        if (AppShortcuts.LastPerformedId != UninstallQuickActionId)
            yield break;

        Task opening = OpenSupport();
        opening.Forget();
        yield return Wait.Until(() => opening.IsCompleted);
        AppShortcuts.LastPerformedId = null;
    }

    public Task OpenSupport() => _helpDeskManager.ShowHelpCenter();

    private AppShortcut ItemOf(QuickActionsConfig row) =>
        new(row.Uid, Localize(row.Title), Localize(row.SubTitle), row.IconType, row.UserInfo ?? "");

    private string Localize(string? textId) => string.IsNullOrEmpty(textId) ? "" : _localizationManager.getLocalizedText(textId);
}
