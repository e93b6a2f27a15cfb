/*
 * Checks which fields of a race's saved state are cleared on leaving it, and that another reason
 * clears nothing.
 */
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Tests.Core.Serialization;

public class ProtoExtensionsTests
{
    [Fact]
    public void Leaving_a_race_keeps_what_is_not_of_that_race()
    {
        // LastShownScore starts as an empty list, not null, so that its clearing can be seen.
        PBRaceEventState state = new() { Uid = "race", Score = 5, Joined = true, LastShownScore = [], NumberOfRacesPlayed = 2 };
        state.CleanFields("another");
        Assert.Equal(5, state.Score);

        state.CleanFields(PBRaceEventState.LeaveRace);
        Assert.Equal((0, false, null), (state.Score, state.Joined, state.LastShownScore));
        Assert.Equal(("race", 2), (state.Uid, state.NumberOfRacesPlayed));
    }
}
