/*
 * Keeps two running totals, fed by LevelFinishedEvent from construction until Unsubscribe, and
 * derives the losses from them on request. LuaManager.RegisterManagers unsubscribes the old
 * instance and creates another, which starts again at 0.
 */
using Tilewind.App.Messages;
using Tilewind.Levels.Play;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>The "levels" object of expressions. It counts the levels finished since it was created.</summary>
public sealed class Match3Predicates
{
    private readonly IEventDispatcher _eventDispatcher;
    private int _passedLevelsNumberInSession;
    private int _playedLevelsNumberInSession;

    public Match3Predicates(IEventDispatcher eventDispatcher)
    {
        _eventDispatcher = eventDispatcher;
        eventDispatcher.AddListener<LevelFinishedEvent>(OnLevelFinished);
    }

    public int GetNumberOfPassedLevelsInSession() => _passedLevelsNumberInSession;

    public int GetNumberOfPlayedLevelsInSession() => _playedLevelsNumberInSession;

    public int GetNumberOfLostLevelsInSession() => _playedLevelsNumberInSession - _passedLevelsNumberInSession;

    public void Unsubscribe() => _eventDispatcher.RemoveListener<LevelFinishedEvent>(OnLevelFinished);

    private void OnLevelFinished(LevelFinishedEvent message)
    {
        // Played rises on each finish and passed only on a win, so lost cannot be negative: three
        // finishes with two wins give 1.
        _playedLevelsNumberInSession++;
        if (message.isWin)
            _passedLevelsNumberInSession++;
    }
}
