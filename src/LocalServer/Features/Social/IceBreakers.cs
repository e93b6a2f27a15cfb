using System.Globalization;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>Deals the undated ice-breaker questions as dated configuration rows for the days around now.</summary>
public sealed class IceBreakers : ServerFeature
{
    public const int AnswerCount = 3;

    private const int QuestionCount = 40;

    /// <summary>Questions 1, 11, 21 and 31 share the first set of answers, and so on.</summary>
    private const int AnswerSetCount = 10;

    private const int DaysBack = 7;
    private const int DaysAhead = 7;
    private const int HoursAheadOfUtc = 4;

    /// <summary>The day whose question is asked at a time, given in Unix seconds.</summary>
    public static DateOnly DayAt(double time) =>
        DateOnly.FromDateTime(DateTime.UnixEpoch.AddSeconds(time).AddHours(HoursAheadOfUtc));

    public static string UidOf(DateOnly day) => string.Create(CultureInfo.InvariantCulture, $"ice_breaker_{day:yyyy_MM_dd}");

    /// <summary>The text id of a suggested answer, counted from 0.</summary>
    public static string AnswerOf(DateOnly day, int index) =>
        $"ICE_BREAKER_ANSWER_{(day.DayNumber % AnswerSetCount) + 1}_{index + 1}";

    protected internal override void AddGlobalProperties(Account player, IDictionary<string, string> properties) =>
        properties["FBIceBreakerConfig"] = ServerJson.Write(
            Enumerable.Range(-DaysBack, DaysBack + 1 + DaysAhead).Select(DayAt(World.Now).AddDays).ToDictionary(UidOf, RowOf));

    private static object RowOf(DateOnly day) => new
    {
        Date = day.ToString("M/d/yyyy", CultureInfo.InvariantCulture),
        Title = "ICE_BREAKER_TITLE",
        Question = $"ICE_BREAKER_QUESTION_{(day.DayNumber % QuestionCount) + 1}",
        CharacterIcon = day.DayNumber % 2 == 0 ? "guide" : "mate",
        FixedReward = "regular=20",
        Answers = Enumerable.Range(0, AnswerCount).Select(index => AnswerOf(day, index)),
    };
}
