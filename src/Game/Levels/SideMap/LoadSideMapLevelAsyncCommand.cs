using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Levels.SideMap;

/// <summary>Loads the level of a round, always from its first stage.</summary>
public sealed class LoadSideMapLevelAsyncCommand(SideMapLevelRemoteData levelData) : LoadLevelAsyncCommand(
    new LevelRemoteData(levelData.Config, new LevelState { Stage = (int)Stage.Good }, isSideMapLevel: false));
