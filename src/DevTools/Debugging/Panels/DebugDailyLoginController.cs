/*
 * Moves the daily login calendar forward, changes its period length or starts it over, all through
 * DailyLoginManager. Each action ends in UpdateCurrentPeriod, which rewrites the period label and
 * enables the controls while the event has time left. The manager's events lead to the same
 * method, so the panel also follows changes made elsewhere while it is open.
 */
using Tilewind.App.Logging;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.GameEvents.DailyLogin;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Skips the days of the login calendar, or shortens them.</summary>
internal sealed class DebugDailyLoginController : DebugPanelController
{
    private const int MinPeriodsToSkip = 1;
    private const int MinDuration = 30;

    private DailyLoginManager _manager = null!;
    private UiText _currentPeriodNumber = null!;
    private DebugRows _interactionElements = null!;

    protected override void OnInit(DebugRows rows)
    {
        _manager = Resolve<DailyLoginManager>();
        _currentPeriodNumber = rows.Label();
        // Set before the number rows are added, because AddNumber places them in this list.
        DebugRows controls = _interactionElements = rows.List("Controls");
        controls.Button("Skip to the next period", () => Skip(1));
        AddNumber("Periods", "Skip periods", MinPeriodsToSkip, MinPeriodsToSkip, "Periods count", Skip);
        UiInputField duration = AddNumber(
            "Seconds", "Set period duration", _manager.PeriodSeconds, MinDuration, "Period duration", SetDuration);
        controls.Button("Start over", () =>
        {
            _manager.DebugStartOver();
            // The field is read back from the manager, so it shows the duration in force after the
            // restart.
            duration.Text = $"{_manager.PeriodSeconds}";
            UpdateCurrentPeriod();
        });
        // OnClose takes off both handlers; one left behind would go on writing to the label of a
        // closed panel.
        _manager.DayChanged += UpdateCurrentPeriod;
        _manager.GameEventEnded += UpdateCurrentPeriod;
        UpdateCurrentPeriod();
    }

    protected override void OnClose()
    {
        _manager.DayChanged -= UpdateCurrentPeriod;
        _manager.GameEventEnded -= UpdateCurrentPeriod;
    }

    /// <summary>Adds an input that turns anything below its minimum into that minimum, and its button.</summary>
    private UiInputField AddNumber(string hint, string buttonText, int value, int minimum, string what, Action<int> apply)
    {
        UiInputField field = _interactionElements.Command(hint, buttonText, Apply, $"{value}");
        field.Changed.Add(_ =>
        {
            // The negated comparison also catches null, since null >= 30 is false. With a minimum
            // of 30, "abc" and "12" both turn into "30", while "45" stays.
            if (!(field.Number >= minimum))
                field.Text = $"{minimum}";
        });
        return field;

        void Apply(UiInputField input)
        {
            // Checks the minimum again at the moment of use, so the manager isn't handed a smaller
            // number whatever the field holds. A refused value is logged, as in "Period duration
            // has to be >= 30".
            if (input.Number is { } number && number >= minimum)
                apply(number);
            else
                QzvDebug.LogError(LogCat.General, $"{what} has to be >= {minimum}");
        }
    }

    private void Skip(int periods)
    {
        _manager.DebugSkipPeriods(periods);
        UpdateCurrentPeriod();
    }

    private void SetDuration(int seconds)
    {
        _manager.DebugSetPeriodDuration(seconds);
        UpdateCurrentPeriod();
    }

    private void UpdateCurrentPeriod()
    {
        // Without a game event the comparison is with null and yields false, so the calendar shows
        // as not active.
        bool isActive = _manager.GameEvent?.GetTimeLeft() > TimeSpan.Zero;
        _currentPeriodNumber.Text = isActive ? "Current period number: " + _manager.CurrentDay : "Daily login is not active";
        // Inactive children are included, so a control hidden at this moment doesn't keep an
        // outdated state.
        foreach (UiControl control in _interactionElements.SceneObject.GetAllInChildren<UiControl>(includeInactive: true))
            control.SetUsable(isActive);
    }
}
