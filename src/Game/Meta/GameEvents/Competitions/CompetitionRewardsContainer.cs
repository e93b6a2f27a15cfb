using FBConfig;
using Tilewind.App.Rewards;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>A competition's rewards by league and place. Place 1 has index 0.</summary>
/// <remarks>Every reward is handed out without the event scores that no running event accepts.</remarks>
public sealed class CompetitionRewardsContainer
{
    private readonly Dictionary<League, List<Dictionary<string, int>>> _rewards = [];
    private readonly List<Dictionary<string, int>> _failureRewards = [];
    private readonly Dictionary<string, int>? _qualificationRewards;

    public CompetitionRewardsContainer(CompetitionGameEventConfig config)
    {
        _rewards[League.Silver] = Parse(config.SilverLeagueRewards, config.SilverLeagueRewardsLength);
        _rewards[League.Golden] = Parse(config.GoldenLeagueRewards, config.GoldenLeagueRewardsLength);
        _rewards[League.Fire] = Parse(config.FireLeagueRewards, config.FireLeagueRewardsLength);

        if (string.IsNullOrWhiteSpace(config.QualificationReward))
            EngineLog.Error("Qualification reward not found for " + config.Uid);
        else
            _qualificationRewards = RewardsUtility.RewardStringToDict(config.QualificationReward);

        if (string.IsNullOrWhiteSpace(config.FailureReward))
            EngineLog.Error("Failure reward not found " + config.Uid);
        else
            _failureRewards = Parse(config.FailureRewards, config.FailureRewardsLength);
    }

    public int GetPlaceCountForLeague(League league) => _rewards.GetValueOrDefault(league)?.Count ?? 0;

    public bool HasRewardForPlace(League league, int placeIndex) =>
        placeIndex >= 0
        && placeIndex < GetPlaceCountForLeague(league)
        && RewardsUtility.IsRewardValid(GetRewardForPlace(league, placeIndex));

    /// <summary>Returns null, and logs an error, for a place that has no entry.</summary>
    public Dictionary<string, int>? GetRewardForPlace(League league, int placeIndex)
    {
        int places = GetPlaceCountForLeague(league);
        if (placeIndex >= 0 && placeIndex < places)
            return RewardsUtility.FilterRewards(_rewards[league][placeIndex]);

        EngineLog.Error(places == 0
            ? $"Rewards for {league} league are not found"
            : $"Rewards for place {placeIndex} of {league} league are not found");
        return null;
    }

    /// <summary>Also returns the reward's uids in the order in which the row lists them.</summary>
    public Dictionary<string, int>? GetOrderedRewardForPlace(League league, int placeIndex, out List<string>? ordering)
    {
        Dictionary<string, int>? reward = GetRewardForPlace(league, placeIndex);
        ordering = reward?.Keys.ToList();
        return reward;
    }

    /// <summary>Returns the reward of a place, or the league's consolation if the place has none.</summary>
    public Dictionary<string, int>? GetEndReward(League league, int placeIndex) =>
        HasRewardForPlace(league, placeIndex) ? GetRewardForPlace(league, placeIndex) : GetFailureReward(league);

    public Dictionary<string, int>? GetFailureReward(League league) =>
        RewardsUtility.FilterRewards(_failureRewards.ElementAtOrDefault((int)league));

    public bool HasFailureReward(League league) => GetFailureReward(league) is { Count: > 0 };

    public Dictionary<string, int>? GetQualificationReward() => RewardsUtility.FilterRewards(_qualificationRewards);

    /// <summary>A malformed text gives an empty reward, so the places after it keep their indexes.</summary>
    private static List<Dictionary<string, int>> Parse(Func<int, string?> texts, int count) =>
        [.. Enumerable.Range(0, count).Select(index => RewardsUtility.RewardStringToDict(texts(index)) ?? [])];
}
