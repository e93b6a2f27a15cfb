/*
 * Checks that links sent to a data folder reach the pipe opened for that folder, oldest first, and
 * no other.
 */
using Engine.Devices;

namespace Engine.Tests.Devices;

public class LinkPipeTests
{
    [Fact]
    public async Task Links_reach_the_program_of_their_data_folder_in_order_also_after_one_that_is_too_long()
    {
        // The random name keeps runs apart.
        string folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        using var own = new LinkPipe(folder);
        using var other = new LinkPipe(folder + "-other");

        Assert.True(await LinkPipe.TrySendAsync(folder, "game://gift?title=Grüße"));
        // Refused for its length, yet the pipe must go on receiving afterwards.
        Assert.False(await LinkPipe.TrySendAsync(folder, "game://" + new string('x', 10_000)));
        // A trailing separator still means the same folder.
        Assert.True(await LinkPipe.TrySendAsync(folder + Path.DirectorySeparatorChar, "game://second"));

        // Tuple parts are evaluated left to right, so the third Take meets an empty queue and
        // gives null.
        Assert.Equal(("game://gift?title=Grüße", "game://second", null), (own.Take(), own.Take(), own.Take()));
        Assert.Null(other.Take());
    }
}
