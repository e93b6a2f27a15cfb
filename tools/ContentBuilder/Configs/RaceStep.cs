/*
 * Compares the races with their stages and with the English texts. Run first looks for races
 * without a stage, then passes each stage with its race to FindFaults, which yields the ends of
 * sentences that Run completes with the stage's uid. All mistakes are gathered and thrown
 * together, so one build shows the whole list.
 */
using FBConfig;
using Tilewind.App.Rewards;
using Tilewind.ContentBuilder.Building;
using Tilewind.Meta.Races;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses races that could not be run, and stages that lack a text.</summary>
/// <param name="racesFile">The rows of the races.</param>
/// <param name="stagesFile">The rows of their stages; null if there is no such file.</param>
/// <param name="textFiles">The English texts of all features.</param>
public sealed class RaceStep(string racesFile, string? stagesFile, IReadOnlyCollection<string> textFiles) : BuildStep
{
    public override string Name => "config-races";

    /// <summary>
    /// Without a file of stages the races file is named twice, which keeps null out of the list.
    /// </summary>
    public override IReadOnlyCollection<string> Inputs => [racesFile, stagesFile ?? racesFile, .. textFiles];

    public override void Run(StepOutput output)
    {
        RowFile races = RowFile.Read(racesFile);
        RowFile? stages = stagesFile is null ? null : RowFile.Read(stagesFile);
        // A missing file gives an empty list, so each race is then reported as having no stage.
        List<RaceStageConfigT> stageRows = [.. stages?.Rows.Values.Cast<RaceStageConfigT>() ?? []];
        HashSet<string> texts = [.. textFiles.SelectMany(static file => ContentJson.Read<Dictionary<string, string>>(file).Keys)];
        List<ContentException> mistakes =
        [
            .. from uid in races.Rows.Keys
               where !stageRows.Exists(stage => stage.RaceEventUid == uid)
               select races.Mistake(uid, uid, $"The race {uid} has no stage"),
            .. from stage in stageRows
               let race = races.Rows.GetValueOrDefault(stage.RaceEventUid ?? "") as RaceGameEventConfigT
               from fault in FindFaults(stage, race, texts)
               select stages!.Mistake(stage.Uid!, stage.Uid!, $"The stage {stage.Uid} {fault}"),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    private static IEnumerable<string> FindFaults(RaceStageConfigT stage, RaceGameEventConfigT? race, HashSet<string> texts)
    {
        // The later checks read the race, so a stage without one stops here.
        if (race is null)
        {
            yield return "belongs to no race";
            yield break;
        }

        if (stage.ScoreGoal < 1)
            yield return "has no score goal";

        // This reads as (type is Collect) != (limit > 0). A Collect race with limit 0 gives true
        // != false and is refused, and so is a race of another type with limit 60.
        if (race.RaceEventType == nameof(RaceEventType.Collect) != stage.RoundTimeLimit > 0)
            yield return "must have a time limit exactly if its race is a rush";

        if (!RewardsUtility.IsRewardValid(RewardsUtility.RewardStringToDict(stage.FirstPlaceReward)))
            yield return "has no first prize";

        // Equal bounds are allowed, since a range of 90 to 90 still holds one time.
        if (stage.MinBotTimeToReachGoalInSeconds < 1
            || stage.MaxBotTimeToReachGoalInSeconds < stage.MinBotTimeToReachGoalInSeconds)
            yield return "has no range of bot times";

        // The player takes a place beside the bots, so 4 bots need five texts, ending in _1 to _5.
        IEnumerable<string> lossTexts =
            Enumerable.Range(1, race.BotsPerStage + 1).Select(place => $"{stage.LossMainModalTextId}_{place}");
        string?[] named =
            [race.NameTextId, stage.NameTextId, stage.IntroTextId, stage.MainModalTextId, stage.LossMainModalTextId];
        // An unset id is looked up as an empty string instead of failing on null.
        foreach (string? id in named.Concat(lossTexts).Where(id => !texts.Contains(id ?? "")))
            yield return $"needs the text '{id}'";
    }
}
