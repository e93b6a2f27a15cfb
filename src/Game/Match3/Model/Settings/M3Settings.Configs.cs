using System.Text.Json.Serialization;
using FBConfig;
using Tilewind.Config;

namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    /// <summary>The tables that these settings read.</summary>
    public static readonly IReadOnlyList<Type> RequiredConfigs =
        [typeof(MechanicTargetingConfig), typeof(SlotMachineOutcomeConfig), typeof(GiantPinataOutcomeConfig)];

    /// <summary>How often slot machines may give the same reward in one level.</summary>
    public int SlotMachineMaxSameSpawnsPerLevel { get; init; } = 2;

    /// <summary>What each mechanic that picks its own target finds worth hitting, by the mechanic's damage source.</summary>
    [JsonIgnore]
    public IDictionary<string, MechanicTargetingConfig>? MechanicTargetingConfigs { get; private set; }

    [JsonIgnore]
    public SlotMachineConfiguration? SlotMachineConfiguration { get; private set; }

    [JsonIgnore]
    public GiantPinataConfiguration? GiantPinataConfiguration { get; private set; }

    /// <summary>Reads the tables, unless only others have changed.</summary>
    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        if (changedConfigs is not null && !changedConfigs.Overlaps(RequiredConfigs))
            return;

        MechanicTargetingConfigs = config.Get<MechanicTargetingConfig>();
        SlotMachineConfiguration = new SlotMachineConfiguration(config.Get<SlotMachineOutcomeConfig>());
        GiantPinataConfiguration = new GiantPinataConfiguration(config.Get<GiantPinataOutcomeConfig>());
    }
}
