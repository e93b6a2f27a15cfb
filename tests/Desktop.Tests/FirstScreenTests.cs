/*
 * Opens the whole game up to the map and checks that a touch in the middle of the screen reaches
 * no graphic that has the loading screen's presenter above it.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class FirstScreenTests
{
    [Fact]
    public void The_loading_screen_takes_no_touches_from_the_screen_after_it()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        game.Stage.Run(1);

        IReadOnlyList<UiGraphic> touched = UiPointer.HitsAt(new Vector2(GameScreen.Width, GameScreen.Height) / 2);
        Assert.DoesNotContain(touched, static graphic => graphic.SceneObject.GetInParents<LoadingViewPresenter>() is not null);
    }
}
