using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;

namespace Tilewind.Meta.Social.Teams;

/// <summary>The question of one day in the team chat. Its texts are text ids.</summary>
public sealed class IceBreakerQuestion
{
    private readonly IceBreakerConfig _config;

    /// <summary>A date or a reward that can't be read is logged and left empty.</summary>
    public IceBreakerQuestion(IceBreakerConfig config)
    {
        _config = config;
        if (!DateTime.TryParseExact(config.Date, "M/d/yyyy", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime day))
            QzvDebug.LogError(LogCat.Social, $"Couldn't parse Date of ice breaker question {config.Date} of {Uid}");

        DateTime = day;
        Dictionary<string, int>? reward = RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(config.FixedReward));
        if (RewardsUtility.IsRewardValid(reward))
            Reward = reward;
        else
            QzvDebug.LogError(LogCat.Social, $"Couldn't parse Reward of ice breaker question {config.FixedReward} of {Uid}");

        Answers = [.. Enumerable.Range(0, config.AnswersLength).Select(index => config.Answers(index) ?? "")];
    }

    public DateTime DateTime { get; }

    public IReadOnlyList<string> Answers { get; }

    public Dictionary<string, int>? Reward { get; }

    /// <summary>The player has seen the answer sheet in this run.</summary>
    public bool IsShown { get; set; }

    public string Uid => _config.Uid ?? "";

    public string Title => _config.Title ?? "";

    public string Question => _config.Question ?? "";

    public string CharacterIcon => _config.CharacterIcon ?? "";
}
