/*
 * Connects the settings to the running game and keeps the table-based ones up to date.
 * InitializeByContext resolves the services, loads the tables once through SetupConfigs, then
 * subscribes that same method to config updates. ReleaseByContext ends the subscription.
 */
using System.Text.Json.Serialization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings : IContextInitializable, IContextReleasable
{
    /// <summary>The tables that these settings read.</summary>
    public static readonly IReadOnlyList<Type> RequiredConfigs =
        [typeof(MechanicTargetingConfig), typeof(SlotMachineOutcomeConfig), typeof(GiantPinataOutcomeConfig)];

    /// <summary>
    /// These four are null until InitializeByContext runs, so GetCellBackgroundSprite reads them
    /// with null checks.
    /// </summary>
    private LevelHolder? _levelHolder;
    private IScreensBuilder? _screensBuilder;
    private IGameEventResourceManager? _gameEventResourceManager;
    private IGameEventManager? _gameEventManager;

    /// <summary>How often slot machines may give the same reward in one level.</summary>
    public int SlotMachineMaxSameSpawnsPerLevel { get; init; } = 2;

    /// <summary>What each mechanic that picks its own target finds worth hitting, by the mechanic's damage source.</summary>
    [JsonIgnore]
    public IDictionary<string, MechanicTargetingConfig>? MechanicTargetingConfigs { get; set; }

    /// <summary>
    /// Null until the first SetupConfigs. A reload puts a new object here, so a reference kept from
    /// before still shows the old table.
    /// </summary>
    [JsonIgnore]
    public SlotMachineConfiguration? SlotMachineConfiguration { get; private set; }

    [JsonIgnore]
    public GiantPinataConfiguration? GiantPinataConfiguration { get; private set; }

    public void InitializeByContext(IContext context)
    {
        _levelHolder = context.Resolve<LevelHolder>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        SetupConfigs(context.Resolve<IConfig>(), changedConfigs: null);

        // Removing first keeps a single subscription if initialization runs twice; removing an
        // absent handler does nothing.
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
    }

    /// <summary>
    /// The event is static: without this, it would keep the settings alive and reloading.
    /// </summary>
    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= SetupConfigs;

    /// <summary>Reads the tables, unless only others have changed.</summary>
    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        // Null forces a read, as on initialization. Otherwise one required type in the set reloads
        // all three tables, and a set without any leaves them untouched.
        if (changedConfigs is not null && !changedConfigs.Overlaps(RequiredConfigs))
            return;

        MechanicTargetingConfigs = config.Get<MechanicTargetingConfig>();
        SlotMachineConfiguration = new SlotMachineConfiguration(config.Get<SlotMachineOutcomeConfig>());
        GiantPinataConfiguration = new GiantPinataConfiguration(config.Get<GiantPinataOutcomeConfig>());
    }
}
