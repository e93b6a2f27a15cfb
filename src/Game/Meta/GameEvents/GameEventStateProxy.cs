using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents;

/// <summary>Reads and changes the timed events' part of the save. It copies nothing; callers mark the player dirty.</summary>
public sealed class GameEventStateProxy(
    Dictionary<string, PBGameEventState?> gameEventStates,
    GameEventPersistentState persistentState)
{
    private const string CurrentPrefix = "Current_";
    private const string BestPrefix = "Best_";
    private const string LeagueInfix = "League_";

    /// <summary>The state that is kept from one event to the next.</summary>
    public GameEventPersistentState PersistentState { get; } = persistentState;

    private Dictionary<string, int> Values => PersistentState.ValuesTable;

    public PBGameEventState? GetGameEventState(string eventUid) => gameEventStates.GetValueOrDefault(eventUid);

    /// <summary>Returns null, and logs an error, if the event has a state already.</summary>
    public PBGameEventState? CreateGameEventState(string eventUid)
    {
        if (GetGameEventState(eventUid) is null)
            return gameEventStates[eventUid] = new PBGameEventState();

        QzvDebug.LogError(LogCat.General, $"Game event state {eventUid} already exist");
        return null;
    }

    public void ReleaseGameEventState(string eventUid) => gameEventStates.Remove(eventUid);

    /// <summary>Deletes the states of events that have no row any more.</summary>
    public void ReleaseGarbageGameEventStates(IDictionary<string, GameEventConfig> configs)
    {
        List<string>? garbage = null;
        foreach (string uid in gameEventStates.Keys)
        {
            if (!configs.ContainsKey(uid))
                (garbage ??= []).Add(uid);
        }

        garbage?.ForEach(ReleaseGameEventState);
    }

    public League GetCurrentLeague(string eventUid) => (League)Values.GetValueOrDefault(CurrentKey(eventUid));

    public void SetCurrentLeague(string eventUid, League league) => Values[CurrentKey(eventUid)] = (int)league;

    public void PromoteCurrentLeague(string eventUid)
    {
        if (GetCurrentLeague(eventUid) is var league and < League.Fire)
            SetCurrentLeague(eventUid, league + 1);
    }

    public void DemoteCurrentLeauge(string eventUid)
    {
        if (GetCurrentLeague(eventUid) is var league and > League.Silver)
            SetCurrentLeague(eventUid, league - 1);
    }

    public void GoToStartLeague(string eventUid)
    {
        if (Values.ContainsKey(CurrentKey(eventUid)))
            SetCurrentLeague(eventUid, League.Silver);
    }

    public League GetBestLeague(string eventUid) => (League)Values.GetValueOrDefault(BestKey(eventUid));

    /// <summary>Never lowers the best league.</summary>
    public void SetBestLeague(string eventUid, int league)
    {
        if (!Values.TryGetValue(BestKey(eventUid), out int best) || best < league)
            Values[BestKey(eventUid)] = league;
    }

    /// <summary>Returns -1 for a key that was never stored.</summary>
    public int GetPersistentInteger(string key) => Values.GetValueOrDefault(key, -1);

    public void SetPersistentInteger(string key, int value) => Values[key] = value;

    private static string CurrentKey(string eventUid) => CurrentPrefix + LeagueInfix + eventUid;

    private static string BestKey(string eventUid) => BestPrefix + LeagueInfix + eventUid;
}
