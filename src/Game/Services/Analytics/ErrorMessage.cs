/*
 * Reports a failure with the two screens as given and with the condition and stack trace shortened
 * by Cut.
 */
namespace Tilewind.Services.Analytics;

/// <summary>A failure, and between which screens it happened.</summary>
public sealed class ErrorMessage : BaseEvent
{
    private const int LongestText = 100;

    public ErrorMessage(string currentScreen, string nextScreen, string? condition, string? stacktrace)
    {
        Initialize(EventNames.ErrorMessage, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.CurrentScreen] = currentScreen,
            [CustomEventParameters.NextScreen] = nextScreen,
            [CustomEventParameters.Condition] = Cut(condition),
            [CustomEventParameters.Stacktrace] = Cut(stacktrace),
        });
    }

    /// <summary>
    /// Keeps the first 100 characters: 101 lose one, exactly 100 stay whole. Null stays null,
    /// because comparing a null length gives false.
    /// </summary>
    private static string? Cut(string? text) => text?.Length > LongestText ? text[..LongestText] : text;
}
