/*
 * Checks each royale row by itself and throws all mistakes together. FindFaults yields the ends of
 * sentences, which Run completes with the row's uid and ties to its place in the source file.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Meta.Royale;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses a royale whose rounds could not be played.</summary>
public sealed class RoyaleStep(string royalesFile) : BuildStep
{
    public override string Name => "config-royales";

    public override IReadOnlyCollection<string> Inputs => [royalesFile];

    public override void Run(StepOutput output)
    {
        RowFile royales = RowFile.Read(royalesFile);
        List<ContentException> mistakes =
        [
            .. from row in royales.Rows
               from fault in FindFaults((RoyaleGameEventConfigT)row.Value)
               select royales.Mistake(row.Key, row.Key, $"The royale {row.Key} {fault}"),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    private static IEnumerable<string> FindFaults(RoyaleGameEventConfigT royale)
    {
        // The Debug scheduling type lifts only the need for a duration; the cap on wins is still
        // required.
        if (royale.InstanceWinsCap < 1 || (royale.InstanceDurationInMinutes < 1 && royale.SchedulingType != "Debug"))
            yield return "needs instances with a length and a cap on wins";

        List<StepPlayersRangeT> ranges = [.. royale.StepPlayersRanges ?? []];
        if (ranges.Count != RoyaleEvent.MaxStep)
            yield return $"needs {RoyaleEvent.MaxStep} ranges of players";

        // Each step must allow fewer players than the minimum of the step before, and the first
        // fewer than the total. With a total of 100, a range of 50 to 80 means at most 79 and
        // passes. If another step follows the next one, 20 to 50 then means at most 49 and passes,
        // but 20 to 51 reaches 50 and is refused.
        int fewestBefore = royale.PlayersTotalNumber;
        foreach ((int step, StepPlayersRangeT range) in ranges.Index())
        {
            // Only the last range includes its maximum.
            int most = step == ranges.Count - 1 ? range.MaxPlayers : range.MaxPlayers - 1;
            if (range.MinPlayers < 1 || most < range.MinPlayers)
                yield return $"has an empty range of players at step {step + 1}";
            else if (most >= fewestBefore)
                yield return $"has a range of players that does not shrink at step {step + 1}";

            fewestBefore = range.MinPlayers;
        }
    }
}
