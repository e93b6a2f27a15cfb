/*
 * Checks three small wrappers around saved event data: completed events counted by family, ranks
 * last seen against ranks last shown, and states kept for each event. Each test builds its wrapper
 * over data made in place and needs no stage or services.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Player.State;

namespace Tilewind.Tests.Player;

public class PlayerRecordTests
{
    [Fact]
    public void Events_that_differ_in_digits_count_as_one_family()
    {
        var passport = new PassportInfo(
        [
            new() { GameEventUid = "spring_race_2", PassedTimestamps = [1, 2] },
            new() { GameEventUid = "spring_race_10" },
            new() { GameEventUid = "winter_cup", PassedTimestamps = [1, 2, 3] },
        ]);
        passport.IncrementGameEventCompletedCount("new", 5);
        // The two spring races differ only in digits. They hold two timestamps between them and
        // the count is 1, whereas winter_cup, alone in its family, gives its full 3.
        Assert.Equal(1, passport.GetGameEventCompletedCount("spring_race_2"));
        Assert.Equal(3, passport.GetGameEventCompletedCount("winter_cup"));
        Assert.Equal([5], passport.GetGameEventCompletedTimeStamps("new"));
    }

    [Fact]
    public void A_rank_rises_until_the_player_has_looked()
    {
        var ranks = new SocialInfo(new SocialData { LastVisualizedTeamsCountry = 40, LastSeenRankWorld = -1 });
        // A stored -1 is reported as 0.
        Assert.Equal(0, ranks.GetLastSeenRank("PlayersWorld"));
        ranks.SetLastSeenRank("TeamsCountry", 25);
        // Shown at 40 and now seen at 25: 40 - 25 = 15 places gained. Assigning seen to shown
        // brings the difference to 0.
        Assert.Equal(15, ranks.GetVisualizedSeenRankDif("TeamsCountry"));
        ranks.AssignSeenToVisualized("TeamsCountry");
        Assert.Equal(0, ranks.GetVisualizedSeenRankDif("TeamsCountry"));
    }

    [Fact]
    public void States_of_events_that_are_gone_are_forgotten()
    {
        var states = new GenericEventStateProxy<PBRaceEventState, int>([]);
        PBRaceEventState? first = states.CreateEventState("a");
        // A second state for the same event is refused with null, so the first is not replaced.
        Assert.Null(states.CreateEventState("a"));
        states.CreateEventState("b");
        // Only the keys matter here: b is missing and is dropped, and c has no state and gets
        // none.
        states.ReleaseGarbageGameEventStates(new Dictionary<string, int> { ["a"] = 0, ["c"] = 0 });
        Assert.Same(first, Assert.Single(states.States!));
    }
}
