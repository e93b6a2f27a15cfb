/*
 * Checks trivia locations and questions, from the refusal of faulty rows to the conversion of
 * places on the map. One test spoils sound rows by text replacement and runs the whole step, while
 * the others call the row reader and the coastline code directly. Latitude and longitude are
 * degrees in the sources, and the reader turns them into angles with the opposite sign.
 */
using System.Numerics;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Configs;
using Tilewind.ContentBuilder.World;

namespace Tilewind.ContentBuilder.Tests;

public sealed class TriviaContentTests
{
    /// <summary>
    /// Carries its own trailing comma, so it can be cut out of France without breaking the JSON.
    /// </summary>
    private const string Point = """ "markerPoint": { "latitude": 46, "longitude": 2 }, """;
    private const string France =
        $$""" "france": { "countryCode": "FR", "groupUid": "EU", {{Point}} "defaultInRegion": true } """;
    private const string Questions = """{ "one": { "firstAnswer": "A", "secondAnswer": "B", "thirdAnswer": "C" } }""";

    /// <summary>
    /// 64 is a latitude too far north, and EU is already the group of the location, so it cannot
    /// also be its country. Blanking "B" leaves a gap before "C"; only answers at the end may be
    /// missing. The last row turns the third answer into one picture without its partner.
    /// </summary>
    [Theory]
    [InlineData(France, "", "at least one location")]
    [InlineData(Point, "", "no marker point")]
    [InlineData("46", "64", "from the equator")]
    [InlineData("FR", "EU", "a region's id")]
    [InlineData("true", "false", "exactly one default")]
    [InlineData("\"B\"", "\"\"", "only its last answers")]
    [InlineData("thirdAnswer", "answerImageUrl", "both pictures")]
    public void Faulty_locations_and_questions_are_refused(string sound, string faulty, string mistake)
    {
        using var sample = new ContentSample();
        var step = new TriviaStep(
            Write("ChallengeLocationConfig.json", $"{{{France}}}"), [Write("DailyTriviaConfig.json", Questions)]);

        Exception refusal = Assert.ThrowsAny<Exception>(() => step.Run(output: null!));

        // The step may throw the mistake itself or wrapped in another exception, so the inner one
        // is taken if there is one.
        var found = Assert.IsType<ContentException>(refusal.InnerException ?? refusal);
        Assert.Contains(mistake, found.Message, StringComparison.Ordinal);

        string Write(string file, string rows)
        {
            sample.Write(file, rows.Replace(sound, faulty, StringComparison.Ordinal));
            return Path.Combine(sample.Folders.Source, file);
        }
    }

    [Fact]
    public void North_and_east_become_negative_angles()
    {
        using var sample = new ContentSample();
        sample.Write("ChallengeLocationConfig.json", $"{{{France}}}");

        RowFile file = RowFile.Read(Path.Combine(sample.Folders.Source, "ChallengeLocationConfig.json"));

        Point3T point = ((ChallengeLocationConfigT)file.Rows["france"]).MarkerPoint!;
        // Longitude 2 becomes X = -2 and latitude 46 becomes Y = -46; X comes from the longitude
        // although the source names the latitude first.
        Assert.Equal((-2, -46), (point.X, point.Y));
    }

    [Fact]
    public void A_coast_that_crosses_the_date_line_stays_in_one_piece()
    {
        // From 178 to -178 is a step of 4 degrees across the date line, not of 356 back around the
        // globe. So 360 is added and -178 becomes 182, until the ring returns to 178.
        Vector2[] ring = Coastlines.Unwrap([new(178, 0), new(-178, 0), new(-178, 5), new(178, 0)]);

        Assert.Equal([178, 182, 182, 178], ring.Select(static place => place.X));
    }
}
