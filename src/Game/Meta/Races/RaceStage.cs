using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;

namespace Tilewind.Meta.Races;

/// <summary>One stage of a race: its goal or time limit, its prizes and its texts.</summary>
public sealed class RaceStage
{
    /// <summary>The prizes by place index. Empty ones are left out, so without a second prize the third one moves up.</summary>
    private readonly List<Dictionary<string, int>?> _rewards;

    public RaceStage(RaceStageConfig config)
    {
        RaceConfig = config;
        Uid = config.Uid;
        string?[] furtherPrizes = [config.SecondPlaceReward, config.ThirdPlaceReward];
        _rewards =
        [
            RewardsUtility.RewardStringToDict(config.FirstPlaceReward),
            .. furtherPrizes.Where(static prize => !string.IsNullOrEmpty(prize)).Select(RewardsUtility.RewardStringToDict),
        ];
    }

    public RaceStageConfig RaceConfig { get; }

    public string Uid { get; }

    public string? NameTextId => RaceConfig.NameTextId;

    public string? IntroTextId => RaceConfig.IntroTextId;

    public string? MainModalTextId => RaceConfig.MainModalTextId;

    public string? LossMainModalTextId => RaceConfig.LossMainModalTextId;

    /// <summary>In seconds; 0 for a race to a score goal.</summary>
    public int RoundTimeLimit => RaceConfig.RoundTimeLimit;

    /// <summary>The seconds between the end of a round and the next one.</summary>
    public int RoundCoolDown => RaceConfig.RoundCoolDown;

    /// <summary>Out of reach in a stage with a time limit.</summary>
    public int ScoreGoal => RoundTimeLimit > 0 ? int.MaxValue : RaceConfig.ScoreGoal;

    public int RewardsCount => _rewards.Count;

    public bool HasRewardAt(int placeIndex) => _rewards.ElementAtOrDefault(placeIndex) is { Count: > 0 };

    /// <summary>Returns the prize of a place. For a place without one it logs an error and returns null.</summary>
    public Dictionary<string, int>? GetRewardAt(int placeIndex)
    {
        if (placeIndex >= 0 && placeIndex < RewardsCount)
            return RewardsUtility.FilterRewards(_rewards[placeIndex]);

        QzvDebug.LogError(LogCat.General, $"{Uid} : reward not found for place index {placeIndex}");
        return null;
    }

    public string? GetVictoryTextId(int placeIndex) => placeIndex switch
    {
        0 => RaceConfig.FirstPlaceVictoryMainModalTextId,
        1 => RaceConfig.SecondPlaceVictoryMainModalTextId,
        2 => RaceConfig.ThirdPlaceVictoryMainModalTextId,
        _ => null,
    };
}
