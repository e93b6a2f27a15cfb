using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class SavedGameTests
{
    [Fact]
    public void ThePlayerIsTheSameAfterARestart()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IPlayerManager before = game.Resolve<IPlayerManager>();
        before.AddStar(3);

        game.Root.Restart(logout: false);
        game.Stage.Step();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IPlayerManager after = game.Resolve<IPlayerManager>();
        Assert.NotSame(before, after);
        Assert.Equal((3, 2), (after.StarCount, after.Player!.GetNumberOfSessions()));
        Assert.Empty(game.Stage.Errors);
    }
}
