using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

/// <summary>A row of levels on the map, and what the player has reached in it.</summary>
public partial interface ILocation
{
    /// <summary>Records a stage that the player has won; the next level opens with the first one.</summary>
    void SetLevelStateStage(LevelState levelState, int stage, bool force);

    void SetLastLevelPlayed(string levelUid);
}
