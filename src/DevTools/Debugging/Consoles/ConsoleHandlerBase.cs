using System.Diagnostics.CodeAnalysis;

namespace Tilewind.DevTools.Debugging.Consoles;

/// <summary>One command of the console.</summary>
internal abstract class ConsoleHandlerBase
{
    public abstract string CommandName { get; }

    /// <summary>If set, the command is known only by these names.</summary>
    public virtual string[]? Aliases => null;

    /// <summary>How many words the argument may have.</summary>
    protected virtual int WordsCountAllowed => 2;

    /// <summary>Runs the command and returns its output.</summary>
    public abstract string Handle(string? argument, InputConsoleView view);

    protected bool IsValidArgument([NotNullWhen(true)] string? argument, out string reason)
    {
        if (string.IsNullOrEmpty(argument))
        {
            reason = CommandName + " got null or empty argument";
            return false;
        }

        bool isValid = argument.Count(' ') < WordsCountAllowed;
        reason = isValid ? "" : $"{CommandName} got wrong argument {argument}, more than {WordsCountAllowed} words";
        return isValid;
    }
}
