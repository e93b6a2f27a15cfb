/*
 * Checks the locations of the globe and the questions of the trivia tables, and writes no output.
 * Run reads the locations first, as each is compared with the whole set, while a question is
 * judged on its own. Faults from all files are gathered and thrown together; only an empty table
 * of locations stops the step at once.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses locations that the globe could not show, and questions that could not be answered.</summary>
public sealed class TriviaStep(string locationsFile, IReadOnlyCollection<string> questionFiles) : BuildStep
{
    /// <summary>The globe tilts only a little, so a pin further from the equator would never face the camera.</summary>
    private const float HighestLatitude = 55;

    public override string Name => "config-trivia";

    public override IReadOnlyCollection<string> Inputs => [locationsFile, .. questionFiles];

    public override void Run(StepOutput output)
    {
        RowFile locations = RowFile.Read(locationsFile);
        if (locations.Rows.Count == 0)
            throw locations.Mistake("", "", "The globe needs at least one location");

        // The cast demands that this file holds nothing but locations; a row of another type
        // throws here.
        ChallengeLocationConfigT[] all = [.. locations.Rows.Values.Cast<ChallengeLocationConfigT>()];
        List<ContentException> mistakes =
        [
            .. from file in questionFiles.Select(RowFile.Read).Prepend(locations)
               from row in file.Rows
               from fault in FindFaults(row.Value, all)
               select file.Mistake(row.Key, row.Key, $"The row {row.Key} {fault}"),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    private static IEnumerable<string> FindFaults(object row, ChallengeLocationConfigT[] locations) => row switch
    {
        ChallengeLocationConfigT location => FindLocationFaults(location, locations),
        DailyTriviaConfigT q => FindQuestionFaults(
            [q.FirstAnswer, q.SecondAnswer, q.ThirdAnswer, q.FourthAnswer], q.QuestionImageUrl, q.AnswerImageUrl),
        ChallengeTriviaConfigT q => FindQuestionFaults(
            [q.FirstAnswer, q.SecondAnswer, q.ThirdAnswer, q.FourthAnswer], q.QuestionImageUrl, q.AnswerImageUrl),
        _ => [],
    };

    private static IEnumerable<string> FindLocationFaults(ChallengeLocationConfigT location, ChallengeLocationConfigT[] all)
    {
        // The limit holds to the north and the south and is itself allowed: 55 and -55 pass, -56
        // is refused.
        if (location.MarkerPoint is null)
            yield return "has no marker point";
        else if (Math.Abs(location.MarkerPoint.Y) > HighestLatitude)
            yield return $"lies more than {HighestLatitude} degrees from the equator";

        // The search includes the location itself, so one whose own region equals its country code
        // is refused too.
        if (all.Any(other => other.GroupUid == location.CountryCode))
            yield return "has a region's id as its country code, so their questions would mix";

        // Each location of a faulty region gets this fault, so one slip is reported several times:
        // three locations without a default give three mistakes.
        if (all.Count(other => other.GroupUid == location.GroupUid && other.DefaultInRegion) != 1)
            yield return "lies in a region without exactly one default";
    }

    private static IEnumerable<string> FindQuestionFaults(string?[] answers, string? questionImage, string? answerImage)
    {
        // Counts the answers before the first empty one; the rest must be empty. A, B and two
        // empty ones give 2 and pass. A, empty, C, empty gives 1 and is refused; A, B, empty, D
        // gives 2 but fails on D.
        int leading = answers.TakeWhile(static answer => !string.IsNullOrEmpty(answer)).Count();
        if (leading < 2 || !answers.Skip(leading).All(string.IsNullOrEmpty))
            yield return "needs two answers or more, and only its last answers may be empty";

        if (string.IsNullOrEmpty(questionImage) != string.IsNullOrEmpty(answerImage))
            yield return "needs both pictures or none";
    }
}
