/*
 * Shows the console window and feeds typed lines to InputConsole. Create builds the window, and
 * InitializeByContext must follow before a line is run or the context is released, because it sets
 * the dispatcher and the console. OpenConsoleClicked flips the window's visibility. The input
 * field and the Enter button both lead to RunLine, which runs the text, stores the output and
 * scrolls down.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Containers;
using Tilewind.DevTools.Debugging.Kit;

namespace Tilewind.DevTools.Debugging.Consoles;

/// <summary>The window of the console; it keeps the last lines.</summary>
internal sealed class InputConsoleView : QzvComponent, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Counts entries, not text lines. A command with an answer takes two, its echo and the answer,
    /// so 50 entries hold 25 such commands.
    /// </summary>
    private const int HistorySize = 50;
    private const float HistoryHeight = 900;

    private readonly FixedSizeQueue<string> _history = new(HistorySize);
    private UiInputField _inputField = null!;
    private UiText _consoleText = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private InputConsole _console = null!;

    /// <summary>Creates the hidden window.</summary>
    public static InputConsoleView Create(SceneObject parent)
    {
        DebugRows rows = DebugRows.Window(parent, "ConsoleWindow", width: 1040);
        InputConsoleView view = rows.SceneObject.Add<InputConsoleView>();
        view._consoleText = DebugRows.Scrolling(rows.Area("History", HistoryHeight)).Label();
        view._inputField = rows.Input("Command, or help");
        view._inputField.Submitted.Add(_ => view.RunLine());
        DebugRows buttons = rows.Line();
        buttons.Button("Close console", () => rows.SceneObject.SetActive(false));
        buttons.Button("Enter", view.RunLine);
        rows.SceneObject.SetActive(false);
        return view;
    }

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _console = context.Resolve<InputConsole>();
        _eventDispatcher.Register<OpenConsoleClicked>();
        // Removed before it is added, so that a second initialization doesn't leave two listeners,
        // which would flip the window twice and leave it unchanged.
        _eventDispatcher.RemoveListener<OpenConsoleClicked>(OnOpenConsoleClicked);
        _eventDispatcher.AddListener<OpenConsoleClicked>(OnOpenConsoleClicked);
    }

    public void ReleaseByContext(IContext context) =>
        _eventDispatcher.RemoveListener<OpenConsoleClicked>(OnOpenConsoleClicked);

    private void OnOpenConsoleClicked(OpenConsoleClicked message) => SceneObject.FlipActive();

    private void RunLine()
    {
        string line = _inputField.Text;
        _inputField.Text = "";
        if (line.Length == 0)
            return;

        // This enumeration is what runs the command, since Execute is lazy.
        foreach (string text in _console.Execute(line, this).Where(static text => text.Length > 0))
            _history.Enqueue(text);

        // The prefix goes before each entry, so an answer of several lines, such as the help text,
        // has it only on its first.
        _consoleText.Text = string.Concat(_history.Select(static text => $"> {text}\n"));
        ScrollToEndAsync().Forget();
    }

    private async Task ScrollToEndAsync()
    {
        // The history has its new height after the next layout.
        await Frames.Next(LifeToken);
        await Frames.Next(LifeToken);
        // Inactive objects are included because the window may have been closed during the wait.
        SceneObject.GetInChildren<UiScrollView>(includeInactive: true)!.VerticalPosition = 0;
    }
}
