using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Leaderboards;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Dates pass while the map stays open.</summary>
public sealed class CalendarJourneys
{
    private static readonly DateTimeOffset s_sunday = new(2024, 5, 5, 0, 0, 0, TimeSpan.Zero);

    /// <param name="levelsWon">How far the player has come.</param>
    /// <param name="hour">When the wait begins, in hours from the start of a Sunday in UTC.</param>
    /// <param name="hoursAsleep">How long the computer sleeps then.</param>
    [Theory]
    [InlineData(70, 31.9, 0.5)] // The events of the new week.
    [InlineData(70, 94, 6)] // Midnight in both zones.
    [InlineData(46, 70, 216)] // Nine days.
    public void A_map_that_stayed_open_offers_what_a_fresh_start_does(int levelsWon, double hour, double hoursAsleep)
    {
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = levelsWon,
            HasDailyTrivia = true,
            Date = s_sunday.AddHours(hour),
            Zone = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-3), "west", "west"),
        });
        Settle(journey);
        journey.DailyTrivia.AnsweredTrivias[journey.DailyTrivia.CurrentTrivia.Uid!] = 1;

        journey.Sleep(TimeSpan.FromHours(hoursAsleep));
        Settle(journey);
        string[] offered = FindOffers(journey);
        journey.Restart();
        Settle(journey);

        Assert.Equal(FindOffers(journey), offered);
    }

    [Fact]
    public void A_race_invites_again_in_its_next_week()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30, Date = s_sunday.AddHours(36) });
        Settle(journey);
        journey.Race(JourneyRaces.Regatta).MarkAsAutoShown();
        Assert.False(journey.Race(JourneyRaces.Regatta).ShouldAutoShowIntro);

        journey.Sleep(TimeSpan.FromDays(7));
        journey.Run(2);

        Assert.True(journey.Race(JourneyRaces.Regatta).ShouldAutoShowIntro);
    }

    private static void Settle(Journey journey)
    {
        const double answersSeconds = 4;
        journey.WaitForSignIn();
        journey.Run(answersSeconds);
        journey.ClosePopups();
        journey.Run(1);
    }

    private static string[] FindOffers(Journey journey) =>
    [
        .. Sight.FindAll<GenericHudComponent>().Where(static button => button.IsShown).Select(static button => button.Name).Order(),
        $"Question: {journey.DailyTrivia.CurrentTrivia.Uid}",
        $"Tournament: {journey.Resolve<WeeklyLeaderboardManager>().Status}",
    ];
}
