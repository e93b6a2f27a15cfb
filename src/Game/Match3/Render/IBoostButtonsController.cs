using Tilewind.Levels.Boosters;

namespace Tilewind.Match3.Render;

/// <summary>The buttons of the boosters under the board.</summary>
public partial interface IBoostButtonsController
{
    /// <summary>A booster now waits for a cell.</summary>
    event Action<BoostWrapper> OnBoostEnabled;

    event Action<BoostWrapper> OnBoostDisabled;

    /// <summary>Has the button of a booster pulse; the cycle time is in seconds.</summary>
    void Hint(string boosterName, float cycleTime, int cycles);

    void StopHint();
}
