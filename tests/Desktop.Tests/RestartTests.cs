/*
 * Restarts the game a hundred times and compares the number of objects, the kept entries and the
 * memory with the state before, to find anything that piles up.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class RestartTests
{
    private const int Restarts = 100;

    [Fact]
    public void A_restart_leaves_nothing_behind()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        // One restart comes before the measuring, so that what is created only once at a first
        // restart isn't taken for a leak.
        Restart(game);
        int objects = game.ObjectCount;
        SortedDictionary<string, int> kept = GameRun.CountKept();
        long memory = GC.GetTotalMemory(forceFullCollection: true);

        for (int i = 0; i < Restarts; i++)
            Restart(game);

        Assert.Equal(objects, game.ObjectCount);
        Assert.Equal(kept, GameRun.CountKept());
        // The margin of 1,000,000 bytes over 100 restarts lets through about 10,000 bytes each.
        // Less than before is fine too.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true), 0, memory + 1_000_000);
        Assert.Empty(game.Stage.Errors);
    }

    private static void Restart(GameRun game)
    {
        game.Root.Restart(logout: false);
        game.Stage.Step();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
    }
}
