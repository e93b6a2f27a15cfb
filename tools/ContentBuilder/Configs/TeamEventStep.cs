/*
 * Reads one file of team events and checks each row by itself, without writing output. FindFaults
 * gives the faults as ends of sentences; Run puts the row's key before them and throws them
 * together, so that one build shows them all.
 */
using FBConfig;
using Tilewind.App.Rewards;
using Tilewind.ContentBuilder.Building;
using Tilewind.Meta.TeamEvents;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses team events that could not be played or paid.</summary>
public sealed class TeamEventStep(string rowFile) : BuildStep
{
    public override string Name => "config-team-events";

    public override IReadOnlyCollection<string> Inputs => [rowFile];

    public override void Run(StepOutput output)
    {
        RowFile file = RowFile.Read(rowFile);
        List<ContentException> mistakes =
        [
            .. from row in file.Rows
               from fault in FindFaults((TeamEventConfigT)row.Value)
               select file.Mistake(row.Key, row.Key, $"The team event {row.Key} {fault}"),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    private static IEnumerable<string> FindFaults(TeamEventConfigT row)
    {
        List<TeamCoopMilestoneConfigT> milestones = row.MilestoneConfigs ?? [];
        // Any other type, even a missing one, takes the second branch. There the first score must
        // be above 0 and each next one higher: 10, 20, 30 passes, 10, 10, 30 does not.
        if (row.TeamEventType == nameof(TeamEventType.TeamVsTeam))
        {
            if (milestones.Count > 0)
                yield return "is a battle, which has no milestones";
        }
        else if (milestones is not [{ Scores: > 0 } first, var second, var third]
            || second.Scores <= first.Scores
            || third.Scores <= second.Scores)
        {
            yield return "needs exactly three rising milestones";
        }

        if (row.ScoreForLevelDifficulty is not { Count: > 0 })
            yield return "gives no score for a level";

        // Missing lists count as empty, but a missing reward within a list or a milestone stays in
        // as null and is checked like the others.
        IEnumerable<string?> rewards =
        [
            .. milestones.Select(static milestone => milestone.Rewards), .. row.TopPlayersRewards ?? [],
            .. row.TopTeamsRewards ?? [],
        ];
        foreach (string? reward in rewards.Where(IsEmpty))
            yield return $"has the prize '{reward}', which gives nothing";
    }

    private static bool IsEmpty(string? reward) => !RewardsUtility.IsRewardValid(RewardsUtility.RewardStringToDict(reward));
}
