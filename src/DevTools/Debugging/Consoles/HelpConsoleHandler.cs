/*
 * Answers with one fixed text, whatever the argument.
 */
namespace Tilewind.DevTools.Debugging.Consoles;

internal sealed class HelpConsoleHandler : ConsoleHandlerBase
{
    /// <summary>
    /// Written by hand, not built from the registered handlers, so a change of commands must be
    /// repeated here.
    /// </summary>
    private const string HelpText = """
        --help
        -help
        help
        --?
        -?
        ? : print list of commands
        actgo [first|all] : activate gameobject
        deactgo [first|all] : deactivate gameobject
        crawler [optional timescale] : start autoplay crawler bot
        """;

    public override string CommandName => "help";

    /// <summary>
    /// Aliases replace CommandName at registration, so "help" has to be listed too.
    /// </summary>
    public override string[] Aliases => ["--?", "-?", "?", "--help", "-help", "help"];

    public override string Handle(string? argument, InputConsoleView view) => HelpText;
}
