/*
 * Maps command words to handlers and runs one typed line at a time. Initialization fills the map;
 * Execute looks up the first word, hands the rest to the handler and yields the line and then the
 * answer.
 */
using Tilewind.App.Contexts;

namespace Tilewind.DevTools.Debugging.Consoles;

/// <summary>Runs the commands that developers type.</summary>
internal sealed class InputConsole : IContextInitializable
{
    private readonly Dictionary<string, ConsoleHandlerBase> _handlers = [];

    public void InitializeByContext(IContext context)
    {
        // Drops handlers added earlier from outside too, so extra ones must be added after
        // initialization.
        _handlers.Clear();
        AddDefaultHandlers();
    }

    public void AddHandler(ConsoleHandlerBase handler)
    {
        // Words must be lower case, because Execute lowers the typed word before the lookup. A
        // word registered twice keeps the later handler.
        string[] words = handler.Aliases is { Length: > 0 } aliases ? aliases : [handler.CommandName];
        foreach (string word in words)
            _handlers[word] = handler;
    }

    /// <summary>Returns the output lines. The commands run only when the result is enumerated.</summary>
    public IEnumerable<string> Execute(string input, InputConsoleView view)
    {
        string line = input.TrimEnd(' ');
        if (line.Length == 0)
        {
            yield return input;
            yield break;
        }

        // Splits only at the first space: "actgo Foo all" gives "actgo" and "Foo all", and a bare
        // "help" leaves the argument null.
        string[] parts = line.Split(' ', 2);
        if (!_handlers.TryGetValue(parts[0].ToLowerInvariant(), out ConsoleHandlerBase? handler))
        {
            EngineLog.Error("Unknown command: " + line, this);
            yield break;
        }

        string answer = handler.Handle(parts.ElementAtOrDefault(1), view);
        yield return line;
        if (answer.Length > 0)
            yield return answer;
    }

    private void AddDefaultHandlers()
    {
        AddHandler(new HelpConsoleHandler());
        AddHandler(new ActivateGoConsoleHandler());
        AddHandler(new DeactivateGoConsoleHandler());
    }
}
