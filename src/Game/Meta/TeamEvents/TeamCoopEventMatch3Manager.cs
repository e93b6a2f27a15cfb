/*
 * Passes each won level on to the joined team events, at most once per Setup. Setup must run
 * first, as it stores the level and the events that ProcessOnLevelWin then uses.
 */
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Carries won levels to the events that the player's team takes part in. Other levels cost the team nothing.</summary>
public sealed class TeamCoopEventMatch3Manager : ITeamCoopEventMatch3Manager, IContextInitializable
{
    private ITeamEventManager _teamEventManager = null!;
    private List<TeamEvent> _activeEvents = [];
    private bool _winRegistered;
    private string? _levelUid;

    public void InitializeByContext(IContext context) => _teamEventManager = context.Resolve<ITeamEventManager>();

    public void Setup(ILevel level)
    {
        _levelUid = level.LevelUid;
        // Copied at setup, so an event joined during the level gets nothing for it.
        _activeEvents = [.. _teamEventManager.Events.Where(static team => team.Joined)];
        _winRegistered = false;
    }

    public void ProcessOnLevelWin()
    {
        if (_winRegistered || _levelUid is null)
            return;

        _winRegistered = true;
        foreach (TeamEvent team in _activeEvents)
        {
            // AddScore checks again that the event still takes scores. The submission is not
            // awaited.
            if (team.AddScore(_levelUid))
                team.SubmitScore().Forget();
        }
    }
}
