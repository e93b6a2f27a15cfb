using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Render;

/// <summary>The buttons of the boosters under the board.</summary>
public interface IBoostButtonsController
{
    /// <summary>Raised when a booster is armed and waits for a target cell.</summary>
    event Action<BoostWrapper> OnBoostEnabled;

    event Action<BoostWrapper> OnBoostDisabled;

    /// <summary>Makes a booster's button pulse; the cycle time is in seconds.</summary>
    void Hint(string boosterName, float cycleTime, int cycles);

    void StopHint();

    /// <summary>Makes or shows the buttons of the boosters that a level allows.</summary>
    void InitButtonsForLevel(ILevel level);

    /// <param name="enableButton">Whether a booster that is being introduced can be pressed from now on.</param>
    void Refresh(bool enableButton);

    void LockInput(bool isLocked);

    /// <summary>Hides the buttons, except that this booster's stays above its description.</summary>
    void HideCanvas(string boosterUid);

    void ResetCanvas();
}
