namespace Tilewind.Debug.Consoles;

/// <summary>One command of the console.</summary>
public abstract class ConsoleHandlerBase
{
    public abstract string CommandName { get; }

    /// <summary>If set, the command is known only by these names.</summary>
    public virtual string[]? Aliases => null;

    /// <summary>Runs the command and returns its output.</summary>
    public abstract string Handle(string? argument, InputConsoleView view);
}
