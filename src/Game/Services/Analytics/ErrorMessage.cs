namespace Tilewind.Services.Analytics;

/// <summary>A failure, and between which screens it happened.</summary>
public sealed class ErrorMessage : BaseEvent
{
    private const int LongestText = 100;

    public ErrorMessage(string currentScreen, string nextScreen, string? condition, string? stacktrace)
    {
        Initialize("error_msg", new OrderedDictionary<string, object?>
        {
            ["current_screen"] = currentScreen,
            ["next_screen"] = nextScreen,
            ["condition"] = Cut(condition),
            ["stacktrace"] = Cut(stacktrace),
        });
    }

    private static string? Cut(string? text) => text?.Length > LongestText ? text[..LongestText] : text;
}
