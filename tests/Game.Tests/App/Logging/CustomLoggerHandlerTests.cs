/*
 * Acts as the logger behind a CustomLoggerHandler and writes down which method was called with
 * which tag and text. The explicit ILogger methods put the severity in front, so the tests can
 * tell them apart.
 */
using Engine.Loop;
using Tilewind.App.Logging;

namespace Tilewind.Tests.App.Logging;

public class CustomLoggerHandlerTests : ILogger
{
    private readonly List<string> _lines = [];

    [Fact]
    public void Lines_keep_their_severity_and_a_bad_format_is_an_error()
    {
        CustomLoggerHandler handler = new(this);
        handler.LogFormat(LogSeverity.Warning, null, "a {0}", "b");
        // The format asks for a second argument that is missing. The failure must come out as an
        // error line and not be thrown at the caller.
        handler.LogFormat(LogSeverity.Info, null, "{1}", "b");

        Assert.Equal("warning StoneMoth a b ", _lines[0]);
        Assert.StartsWith("error StoneMoth ", _lines[1], StringComparison.Ordinal);
    }

    void ILogger.Log(string message) => _lines.Add(message);

    void ILogger.Log(string tag, string message) => _lines.Add($"info {tag} {message}");

    void ILogger.LogWarning(string tag, string message) => _lines.Add($"warning {tag} {message}");

    void ILogger.LogError(string tag, string message) => _lines.Add($"error {tag} {message}");
}
