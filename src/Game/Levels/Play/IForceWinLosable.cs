namespace Tilewind.Levels.Play;

/// <summary>Lets a developer bring a level to any state at once.</summary>
public interface IForceWinLosable
{
    void ForceWin();

    void ForceLose();

    void CollectGoals();

    /// <summary>Puts the recorded attempt on the clipboard.</summary>
    void GetReplayData();

    void SetOneMove();

    void SetCustomMoves(int moves);

    void ShowOutOfMoves();

    /// <summary>The boosters that can be used in the level.</summary>
    List<string> GetEligibleBoosters();

    /// <summary>Gives the player more of a booster.</summary>
    void SetCustomBoosterAmount(string boosterUid, int count);
}
