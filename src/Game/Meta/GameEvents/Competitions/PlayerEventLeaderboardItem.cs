using Tilewind.App.Rewards;
using Tilewind.Backend.Records.Events;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Player;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>A player's row in an event leaderboard.</summary>
public class PlayerEventLeaderboardItem : EventLeaderboardItemBase
{
    private const string DefaultCountry = "US";
    private const int NoPlace = -1;

    public PlayerEventLeaderboardItem(BCLeaderboardUserData entry)
    {
        Uid = entry.UserId ?? "";
        FullName = entry.UserName ?? "";
        AvatarUrl = entry.AvatarUrl;
        Country = entry.SummaryFriendData?.Country ?? DefaultCountry;
        Score = entry.Score;
        Place = entry.Rank;
    }

    public PlayerEventLeaderboardItem(PlayerEventLeaderboardDto record)
    {
        Uid = record.Uid ?? "";
        FullName = record.Name ?? "";
        AvatarUrl = record.AvatarUrl;
        Country = record.Country;
        Score = record.Score;
        Place = NoPlace;
    }

    public override int PrefabIndex => 0;

    public string Uid { get; }

    public string FullName { get; private set; }

    /// <summary>The first word of <see cref="FullName"/>.</summary>
    public string Name => FullName.Split(' ', 2)[0];

    public string? AvatarUrl { get; private set; }

    public string? Country { get; private set; }

    public int Score { get; set; }

    /// <summary>A text that is shown in place of the score.</summary>
    public string? ScoreOverride { get; private set; }

    public PlayerItemType Type { get; private set; }

    public PlayerItemChangeAttribute ChangeAttribute { get; private set; }

    /// <summary>Counts from 1; -1 means no place.</summary>
    public int Place { get; set; }

    /// <summary>The reward of the place, or the league's consolation.</summary>
    public Dictionary<string, int>? RewardDictionary { get; private set; }

    /// <summary>The uids of which <see cref="RewardDictionary"/> gives at least one.</summary>
    public List<string> AllRewards { get; } = [];

    /// <summary>The physical prize of the place, if it has one.</summary>
    public string? AdditionalReward { get; private set; }

    public void ReplaceName(string name) => FullName = name;

    public void SetType(PlayerItemType type) => Type = type;

    public void SetChangeAttribute(PlayerItemChangeAttribute mark) => ChangeAttribute = mark;

    public void SetScoreOverride(string? text) => ScoreOverride = text;

    public void ResetScore() => Score = 0;

    public void UpdateProfile(Profile profile) => (AvatarUrl, Country) = (profile.Avatar, profile.Country);

    public void SetPlaceAndDetermineRewards(int place, League league, CompetitionRewardsContainer rewards)
    {
        Place = place;
        RewardDictionary = rewards.GetEndReward(league, place - 1);
        AllRewards.Clear();
        AllRewards.AddRange(RewardDictionary?.Where(static entry => entry.Value >= 1).Select(static entry => entry.Key) ?? []);
        AdditionalReward = AllRewards.FindLast(RewardsUtility.IsSpecialReward);
    }
}
