/*
 * Loads the debug console into a running game and works its window by taps. The test puts three
 * services of the game into a context of its own, steps the stage until the load command is
 * finished, adds a handler and then compares the window's text with the echo and the answer.
 * `Greeting` is that handler.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Debug;
using Tilewind.Debug.Consoles;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class DebugConsoleTests
{
    [Fact]
    public void The_console_opens_and_runs_what_is_typed()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IncrementalContext context = new();
        var dispatcher = game.Resolve<IEventDispatcher>();
        context.AddServiceToRegister(dispatcher);
        context.AddServiceToRegister(game.Resolve<IAssetsManager>());
        context.AddServiceToRegister(game.Resolve<IEngineContainer>());
        context.RegisterContext();

        var command = new LoadDebugConsoleCommand();
        command.Execute(context);
        Assert.True(game.Stage.StepUntil(command.IsFinished));
        // The handler is called `greet` but typed as `GREET`, so the console has to find it
        // whatever the case.
        context.Resolve<InputConsole>().AddHandler(new Greeting());
        var window = context.Resolve<InputConsoleView>();
        Assert.False(window.SceneObject.ActiveInHierarchy);
        dispatcher.TriggerEvent(dispatcher.GetMessage<OpenConsoleClicked>());
        game.Stage.Step(2);

        // The first word picks the handler and the rest is its argument, without the last space:
        // the handler gets "Ada Lovelace".
        window._inputField.Text = "GREET Ada Lovelace ";
        game.Stage.Tap(window._enterButton);
        Assert.Equal("GREET Ada Lovelace\nHello Ada Lovelace", window._consoleText.Text);
        game.Stage.Tap(window._closeButtons[0]);
        Assert.False(window.SceneObject.ActiveInHierarchy);
        Assert.Empty(game.Stage.Errors);
    }

    private sealed class Greeting : ConsoleHandlerBase
    {
        public override string CommandName => "greet";

        public override string Handle(string? argument, InputConsoleView view) => "Hello " + argument;
    }
}
