namespace Tilewind.Debug.Consoles;

/// <summary>One command of the console.</summary>
public abstract class ConsoleHandlerBase
{
    public abstract string CommandName { get; }

    /// <summary>With these the command is only known by them.</summary>
    public virtual string[]? Aliases => null;

    /// <summary>Gives the text to show.</summary>
    public abstract string Handle(string? argument, InputConsoleView view);
}
