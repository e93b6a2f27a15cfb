/*
 * Keeps the level states in step with the player's wins. InitStateOfLocation repairs the saved row
 * once and counts its leading won levels; SetLevelStateStage then records results, opens the
 * following level and keeps that count current.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

// Which levels are open.
public sealed partial class MainProgressionLocation
{
    public void InitStateOfLocation()
    {
        if (_isInitialized)
            return;

        _isInitialized = true;
        if (_playerManager.Player?.PlayerDO.LevelStates is not { } levels)
            return;

        // OpenLevels fills in the uid and type of this blank state.
        if (levels.Count == 0)
            levels.Add(new LevelState());

        OpenLevels(levels);
        _bronzeLevelsPassedNumber = levels.TakeWhile(static level => level.Stage >= 1).Count();
    }

    public void SetLevelStateStage(LevelState levelState, int stage, bool force)
    {
        if (!TryFind(levelState.SourceUid, out int index))
        {
            levelState.Stage = stage;
            QzvDebug.LogError(LogCat.Player, $"Couldn't find level state with uid: {levelState.SourceUid}");
            return;
        }

        // A state object that is not the saved one only gets its own stage changed; the saved
        // progress stays as it was.
        if (!ReferenceEquals(Levels[index], levelState))
        {
            levelState.Stage = stage;
            return;
        }

        if (stage > 0)
            OpenNextLevel(levelState.SourceUid!, index + 1);

        _source.LastLevelPlayed = levelState.SourceUid;
        // Compares with the old stage, so it has to precede the update below; a repeated win is
        // not counted twice.
        if (levelState.Stage <= 0 && stage >= 1)
            _bronzeLevelsPassedNumber++;

        levelState.Stage = Math.Max(levelState.Stage, stage);
    }

    /// <summary>A level that the player could not have reached is locked and counts as not won.</summary>
    private static void OpenLevels(List<LevelState> levels)
    {
        // Turns false at the first level not won, and stays false for the rest.
        bool isReached = true;
        for (int i = 0; i < levels.Count; i++)
        {
            LevelState level = levels[i];
            level.SourceUid = UidOf(i);
            if (isReached)
            {
                level.Type = (int)LevelStateType.AvailableToPlay;
                isReached = level.Stage >= 1;
                continue;
            }

            level.Stage = 0;
            if (level.Type == (int)LevelStateType.AvailableToPlay)
                level.Type = (int)LevelStateType.Lock;
        }
    }

    private void OpenNextLevel(string levelUid, int nextIndex)
    {
        string next = _levelsOrderingManager.GetNextLevelUid(levelUid);
        if (next.Length == 0)
            return;

        // nextIndex is at most Levels.Count, so one added state is enough.
        if (nextIndex >= Levels.Count)
            Levels.Add(new LevelState { SourceUid = next });

        Levels[nextIndex].Type = (int)LevelStateType.AvailableToPlay;
    }
}
