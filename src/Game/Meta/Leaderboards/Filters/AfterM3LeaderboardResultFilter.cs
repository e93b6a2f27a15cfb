using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;

namespace Tilewind.Meta.Leaderboards.Filters;

/// <summary>Scales the scores of strangers around the player's new score, so that the player lands among them.</summary>
/// <remarks>Up to nine of the best strangers go just above the player, and the others below. Friends keep their scores.</remarks>
public sealed class AfterM3LeaderboardResultFilter(IContext context) : LeaderboardResultFilterBase(context)
{
    private const float EasyEnemyScoreMultiplierMin = 0.8f;
    private const float EasyEnemyScoreMultiplierMax = 0.9f;
    private const float EnemyScoreMultiplierMin = 1.01f;
    private const float EnemyScoreMultiplierMax = 1.3f;
    private const string StrangersLockUid = "strangers";

    private readonly ILockManager _lockManager = context.Resolve<ILockManager>();
    private readonly StandardItemComparer _standardItemComparer = new();
    private List<LeaderboardItem> _cachedLeaderboard = [];
    private IReadOnlySet<string> _friends = new HashSet<string>();

    public override void Setup(List<LeaderboardItem> leaderboard, IReadOnlySet<string> friends) =>
        (_cachedLeaderboard, _friends) = ([.. leaderboard], friends);

    /// <summary>Returns the ranked rows with the player's, or none if the player is not listed.</summary>
    public override List<LeaderboardItem> GetLeaderboardItems(int ownScore)
    {
        if (TakePlayer(_cachedLeaderboard) is not { } player)
            return [];

        player.Score = ownScore;
        if (_cachedLeaderboard.Count > 0)
            RescoreStrangers(ownScore);

        List<LeaderboardItem> result = [.. _cachedLeaderboard.Take(FilteredCount).Append(player).Order(_standardItemComparer)];
        for (int i = 0; i < result.Count; i++)
            result[i].Rank = i + 1;

        return result;
    }

    private void RescoreStrangers(int ownScore)
    {
        _cachedLeaderboard.Sort(_standardItemComparer);
        int topScore = Math.Max(1, _cachedLeaderboard[0].Score);
        float scale = ShowRandom.Between(EasyEnemyScoreMultiplierMin, EasyEnemyScoreMultiplierMax) * ownScore / topScore;
        int aheadCount = _lockManager.IsLocked(StrangersLockUid, LockItemType.Social) ? 0 : ShowRandom.Between(0, FilteredCount);
        for (int i = 0; i < _cachedLeaderboard.Count; i++)
        {
            LeaderboardItem row = _cachedLeaderboard[i];
            if (_friends.Contains(row.Uid))
                continue;

            row.Score = i < aheadCount
                ? (int)(ownScore * ShowRandom.Between(EnemyScoreMultiplierMin, EnemyScoreMultiplierMax))
                : (int)(scale * row.Score);
        }
    }
}
