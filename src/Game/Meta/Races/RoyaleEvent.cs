using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>Many players win levels in a row; whoever loses one is out.</summary>
public abstract class RoyaleEvent
{
    public abstract string Uid { get; }

    public abstract bool Joined { get; }

    public abstract bool IsLaunched { get; }

    /// <summary>Levels won in this round.</summary>
    public abstract int CurrentStep { get; }

    public static bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>Sets the step aside while a level is played. True when there was one to set aside.</summary>
    public abstract bool CacheToPenalizableData();

    public abstract void TryRestorePenalizableScore();

    public abstract void WinStep();

    public abstract void ResetStep();
}
