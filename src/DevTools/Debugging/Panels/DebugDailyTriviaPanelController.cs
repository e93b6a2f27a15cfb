/*
 * Steers the daily trivia through its manager's debug mode. The skip and set-day controls are
 * visible only while that mode is on.
 */
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.Trivia;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Switches the daily trivia to short days, and moves to another day.</summary>
internal sealed class DebugDailyTriviaPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        var manager = Resolve<DailyTriviaManager>();
        UiToggle debugMode = rows.Toggle("Debug mode: a day lasts ten minutes", manager.IsDebugEnabled);
        DebugRows enabledHolder = rows.List("Controls");
        enabledHolder.Button("Skip to the next question", manager.SkipToNextTrivia);
        enabledHolder.Command("Day", "Set day", input =>
        {
            // Any whole number goes to the manager, 0 and negatives included; other text is logged
            // and changes nothing.
            if (input.Number is { } day)
                manager.SetTriviaDay(day);
            else
                EngineLog.Error("Couldn't parse to integer: " + input.Text);
        });
        // The handler below runs on changes, so the initial visibility has to be set here.
        enabledHolder.SceneObject.SetActive(manager.IsDebugEnabled);
        // The assignment stores the mode in the manager and passes the same value on to SetActive.
        debugMode.Changed.Add(isOn => enabledHolder.SceneObject.SetActive(manager.IsDebugEnabled = isOn));
    }
}
