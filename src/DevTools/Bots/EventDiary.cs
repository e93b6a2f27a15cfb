using Tilewind.DevTools.Journeys;
using Tilewind.Meta.GameEvents;

namespace Tilewind.DevTools.Bots;

/// <summary>Remembers the timed events in which the player has scored; for the royale, joining counts.</summary>
internal sealed class EventDiary(Journey journey)
{
    private readonly SortedDictionary<string, bool> _tookPartByUid = new(StringComparer.Ordinal);

    public IEnumerable<string> Played => _tookPartByUid.Keys.Where(uid => _tookPartByUid[uid]);

    public IEnumerable<string> Missed => _tookPartByUid.Keys.Except(Played);

    /// <summary>Call it after every level, as scores are reset when an event ends.</summary>
    public void Update()
    {
        foreach (GameEventBase gameEvent in journey.Resolve<IGameEventManager>().GetEvents(static _ => true))
            Note(gameEvent.Uid, gameEvent.CurrentScore > 0);

        foreach (var race in journey.Races.GetAllEvents())
            Note(race.Uid, race.CurrentScore > 0);

        foreach (var royale in journey.Royales.GetAllEvents())
            Note(royale.Uid, royale.Joined);

        foreach (var teamEvent in journey.TeamEvents.Events)
            Note(teamEvent.Uid, teamEvent.CurrentOwnScore > 0);
    }

    private void Note(string uid, bool takesPart) => _tookPartByUid[uid] = takesPart || _tookPartByUid.GetValueOrDefault(uid);
}
