/*
 * Times one script request for three player and two team leaderboards. The host is installed
 * before the player signs in, and both happen once outside the measurement. Each pass sends the
 * same input, so the figure covers just the request and its answer.
 */
using Engine.Testing;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Hosting;

namespace Tilewind.Benchmarks.Servers;

/// <summary>The local server's answer with five leaderboards of 200 rows, from the request to the parsed reply.</summary>
public sealed class LeaderboardsAnswer : IBenchmark
{
    public string Name => "five-leaderboards-ms";

    public double Measure(bool isShort)
    {
        using var stage = new TestStage();
        StandInHost.Install();
        var player = new OtherPlayer(stage, "player");
        player.SignIn();
        var input = new
        {
            playerLeaderboardIds = new[] { "PlayersWorld", "PlayersCountry", "PlayersWeekly" },
            groupLeaderboardIds = new[] { "TeamsWorld", "TeamsCountry" },
        };
        return Fastest.Microseconds(() => player.Script("/leaderboard/GetLeaderboardsScore", input), isShort) / 1000;
    }
}
