/*
 * Finds the analytics event classes by reflection and gives each a card with text inputs named
 * after its constructor parameters. The event classes themselves aren't constructed: Send wraps
 * the class name and the typed texts in a DebugEvent.
 */
using System.Reflection;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Lists the analytics events. Each can be sent as a test, with a typed text for every constructor parameter.</summary>
internal sealed class DebugAnalyticsPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        // The test is on the immediate base type, so a class that derives from another event class
        // isn't listed.
        foreach (Type type in typeof(BaseEvent).Assembly.GetTypes().Where(static type => type.BaseType == typeof(BaseEvent)))
        {
            EngineLog.Info(type.Name);
            // The first public constructor supplies the keys: a parameter "level" becomes
            // "debug_level". Without one, the card has just its Send button.
            ParameterInfo[] parameters = type.GetConstructors().FirstOrDefault()?.GetParameters() ?? [];
            AddEvent(rows.Card(type.Name), type.Name, [.. parameters.Select(static parameter => "debug_" + parameter.Name)]);
        }
    }

    private static void AddEvent(DebugRows card, string eventName, string[] keys)
    {
        card.Heading(eventName);
        Dictionary<string, UiInputField> inputs = keys.ToDictionary(static key => key, key => card.Input(key));
        card.Button("Send", () => Analytics.LogEvent(
            new DebugEvent(
                eventName, inputs.ToDictionary(static input => input.Key, static object? (input) => input.Value.Text))));
    }
}
