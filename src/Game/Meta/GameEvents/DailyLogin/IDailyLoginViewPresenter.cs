using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.DailyLogin;

public interface IDailyLoginViewPresenter : IModalsViewPresenter
{
    event Action? InfoButtonPressedEvent;

    event Action? TermsButtonPressedEvent;

    event Action? PlayButtonPressedEvent;

    /// <summary>Asks for the current day's reward. The listener returns whether it was paid.</summary>
    event Func<bool>? ClaimCurrentDayEvent;

    /// <param name="claimedDays">Kept, so that later claims are seen.</param>
    /// <param name="currentDay">Counts from 1; 0 or less when the calendar has ended.</param>
    /// <param name="remainingTimeToClaim">In seconds; negative while the current day can be collected.</param>
    void Setup(
        IReadOnlyDictionary<int, Dictionary<string, int>> rewardsByDay,
        Func<string?, TimeSpan> timeLeftGetter,
        List<int> claimedDays,
        int currentDay,
        Func<int> remainingTimeToClaim);

    void UpdateState(List<int> claimedDays, int currentDay);
}
