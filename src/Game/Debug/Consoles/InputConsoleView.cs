/*
 * Runs typed commands through InputConsole and shows their recent output. The context supplies the
 * dispatcher and the console; from then on OpenConsoleClicked toggles the window, and the enter
 * button runs the line.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Containers;
using Tilewind.Ui.Widgets;

namespace Tilewind.Debug.Consoles;

/// <summary>The window of the console; it keeps the last lines.</summary>
public sealed class InputConsoleView : QzvComponent, IContextInitializable, IContextReleasable
{
    private const int HistorySize = 50;

    [Authored]
    internal UiButton[] _closeButtons = [];

    [Authored]
    internal UiInputField _inputField = null!;

    [Authored]
    internal UiButton _enterButton = null!;

    [Authored]
    internal UiText _consoleText = null!;

    private readonly FixedSizeQueue<string> _history = new(HistorySize);
    private IEventDispatcher _eventDispatcher = null!;
    private InputConsole _console = null!;

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _console = context.Resolve<InputConsole>();
        // Removed before it is added, so that a second initialization doesn't leave two listeners,
        // which would toggle the window twice and so change nothing.
        _eventDispatcher.RemoveListener<OpenConsoleClicked>(OnOpenConsoleClicked);
        _eventDispatcher.AddListener<OpenConsoleClicked>(OnOpenConsoleClicked);
        _closeButtons.ReplaceOnClick(() => SceneObject.SetActive(false));
        _enterButton.ReplaceOnClick(RunLine);
    }

    public void ReleaseByContext(IContext context) =>
        _eventDispatcher.RemoveListener<OpenConsoleClicked>(OnOpenConsoleClicked);

    private void OnOpenConsoleClicked(OpenConsoleClicked message) => SceneObject.SetActive(!SceneObject.ActiveSelf);

    private void RunLine()
    {
        string line = _inputField.Text;
        // The field is cleared once its text is read, whatever the command then does.
        _inputField.Text = "";
        if (line.Length == 0)
            return;

        // Empty outputs take no place in the history. An output with line breaks counts as one of
        // the 50 entries.
        foreach (string text in _console.Execute(line, this).Where(static text => text.Length > 0))
            _history.Enqueue(text);

        _consoleText.Text = string.Join('\n', _history);
    }
}
