/*
 * Plays the super boost panel on a running game: its meter fills through SuperBoostSystem, and a
 * tap on its button spends a full meter on a colour bomb. AddPanel builds the panel from its
 * template and ties it to the game's context. The tests then add progress, let stage time pass for
 * the bar to follow, tap, and count the bombs on the grid. The second test skips the button and
 * calls the panel directly, as the end of a level does.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Templating;
using Engine.Ui;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Tests.Levels;

public class SuperBoostPanelTests
{
    [Fact]
    public void A_full_meter_drops_one_colour_bomb()
    {
        using var play = new PlayStage();
        SuperBoostPanelController panel = AddPanel(play);
        var meter = play.Get<SuperBoostSystem>();

        // With an empty meter the button only toggles the speech bubble: the first tap shows it,
        // the second hides it.
        play.Stage.Tap(panel._useSuperBoostButton);
        play.Stage.Step(2);
        Assert.True(panel._genericSpeechBubble.IsShown);
        play.Stage.Tap(panel._useSuperBoostButton);
        play.Stage.Step(2);
        Assert.False(panel._genericSpeechBubble.IsShown);

        meter.AddProgress(0.5f, Vector2.Zero);
        play.Stage.Run(2.2);
        Assert.Equal(0.5f, panel._progressBarImage.FillAmount, 3);

        meter.AddProgress(0.5f, Vector2.Zero);
        play.Game.LockInput(false);
        play.Stage.Run(2.2);
        Assert.Equal(0, CountBombs(play));
        play.Stage.Tap(panel._useSuperBoostButton);
        play.Stage.Step();
        // A second tap one step after the first must not bring a second bomb; the count of 1
        // further down checks that.
        play.Stage.Tap(panel._useSuperBoostButton);
        // The message is built after the stepping, since arguments are evaluated in order, so it
        // includes errors raised during the wait.
        Assert.True(
            play.Stage.StepUntil(() => CountBombs(play) > 0 && !play.Game.IsInputLocked, 1200),
            string.Join('\n', play.Stage.Errors));

        Assert.Equal(0, meter.CurrentProgress);
        meter.AddProgress(0.2f, Vector2.Zero);
        play.Stage.Run(2);
        Assert.Equal(1, CountBombs(play));
        Assert.Equal(0.2f, panel._progressBarImage.FillAmount, 3);

        // The next one takes as much as the first, and brings as much.
        meter.AddProgress(0.7f, Vector2.Zero);
        // 0.2 + 0.7 = 0.9 is still short of a full meter; the 0.1 that follows completes it.
        play.Stage.Run(2.2);
        Assert.False(meter.AllowedToUse);
        meter.AddProgress(0.1f, Vector2.Zero);
        play.Game.LockInput(false);
        play.Stage.Run(2.2);
        play.Stage.Tap(panel._useSuperBoostButton);
        Assert.True(
            play.Stage.StepUntil(() => CountBombs(play) > 1 && !play.Game.IsInputLocked, 1200),
            string.Join('\n', play.Stage.Errors));
        Assert.Equal((0, 2), (meter.CurrentProgress, CountBombs(play)));
        Assert.Empty(play.Stage.Errors);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_end_of_a_level_goes_on_with_a_full_meter_and_an_empty_one(bool isFull, int flights)
    {
        using var play = new PlayStage();
        SuperBoostPanelController panel = AddPanel(play);
        if (isFull)
            play.Get<SuperBoostSystem>().AddProgress(1, Vector2.Zero);

        int calls = 0;
        panel.UseColorBombAsSuperBoost(new Coords(1, 1), () => calls++);
        // A full meter (flights 1) leaves the callback waiting, so 0 calls so far; an empty one
        // (flights 0) calls back at once. After 1.5 seconds both must stand at 1, so neither path
        // may call twice.
        Assert.Equal(1 - flights, calls);
        play.Stage.Run(1.5);
        Assert.Equal(1, calls);
    }

    private static int CountBombs(PlayStage play) =>
        play.Game.Grid!.Cells.Count(static cell => cell.Tile?.Speciality == TileSpeciality.ColorBomb);

    private static SuperBoostPanelController AddPanel(PlayStage play)
    {
        SceneObject meter = Templates.Copy(Templates.Get("SuperBoostPanel")!, play.Stage.Canvas.Transform, active: true);
        ((UiRect)meter.Transform).AnchoredPosition = new Vector2(-440, -880);
        var panel = meter.Get<SuperBoostPanelController>()!;
        panel.InitializeByContext(play.Context);
        panel.Show();
        return panel;
    }
}
