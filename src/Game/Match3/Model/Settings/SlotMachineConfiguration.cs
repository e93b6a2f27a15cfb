using FBConfig;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Settings;

/// <summary>Configures the prizes of slot machines.</summary>
public sealed class SlotMachineConfiguration
{
    public SlotMachineConfiguration(IDictionary<string, SlotMachineOutcomeConfig>? outcomeConfigDictionary)
    {
        if (outcomeConfigDictionary is null)
            return;

        foreach ((string key, SlotMachineOutcomeConfig row) in outcomeConfigDictionary)
        {
            if (Enum.TryParse(key, out SlotMachineRewardType reward))
                RewardConfigurations.TryAdd(reward, row);
        }
    }

    /// <summary>The row of every reward, in the order of the table.</summary>
    public OrderedDictionary<SlotMachineRewardType, SlotMachineOutcomeConfig> RewardConfigurations { get; } = [];
}
