using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>The players with whom the local player has played lately, who are suggested as opponents.</summary>
/// <remarks>
/// A suggestion starts when the opponent of a running challenge has answered. Its end time is 0 while a challenge with that
/// player goes on, and it expires some time after the last one has ended.
/// </remarks>
public sealed class ChallengeSuggestions(BrainCloudManager backend, ChallengeSave save, ChallengeRules rules)
{
    private readonly Dictionary<string, StoredPlayer> _activeSuggestions = [];
    private readonly HashSet<string> _currentlyAddingActiveSuggestions = [];
    private readonly HashSet<string> _currentlyRemovingActiveSuggestions = [];

    /// <summary>By player id.</summary>
    public IReadOnlyDictionary<string, StoredPlayer> ActiveSuggestions => _activeSuggestions;

    private Dictionary<string, PBFriendData?> Creations => save.State.AddedActiveSuggestionsToSync;

    private Dictionary<string, long> EndedTimes => save.State.ActiveSuggestionsEndedTimes;

    /// <summary>Returns the players whom the local player has removed from the suggestions.</summary>
    public IReadOnlyList<string> GetDiscardedPlayers() => save.Player.DiscardedChallengePlayerUids;

    public bool IsDiscardedPlayer(string playerId) => GetDiscardedPlayers().Contains(playerId);

    public void AddToDiscardedPlayers(string playerId)
    {
        if (!IsDiscardedPlayer(playerId))
            save.Player.DiscardedChallengePlayerUids.Add(playerId);

        save.Save();
    }

    /// <summary>Replaces the suggestions by a snapshot's, with the queued ones on top. Null changes nothing.</summary>
    /// <remarks>Unreadable entities, and further ones of the same player, are deleted at once.</remarks>
    public void SyncWithLocalActiveSuggestions(BCEntity[]? entities)
    {
        if (entities is null)
            return;

        _activeSuggestions.Clear();
        foreach (BCEntity entity in entities)
        {
            if (entity.EntityId is not { Length: > 0 } id)
                continue;

            if (entity.ReadProfile() is not { } profile || !_activeSuggestions.TryAdd(profile.UserId!, new(profile, id)))
                SendRemoveFromActiveSuggestions(id);
        }

        foreach ((string playerId, PBFriendData? friend) in Creations)
        {
            if (friend is null || !_activeSuggestions.TryAdd(playerId, new StoredPlayer(friend.ToProfile())))
                save.SaveIf(Creations.Remove(playerId));
        }

        foreach (string playerId in EndedTimes.Keys)
            save.SaveIf(!_activeSuggestions.ContainsKey(playerId) && EndedTimes.Remove(playerId));
    }

    /// <summary>Ends, expires and adds suggestions by the player's challenges, and sends the new ones.</summary>
    public void UpdateActiveSuggestions(IEnumerable<BCChallengeData> challenges)
    {
        bool hasChanged = CleanActiveSuggestions([.. challenges.Select(static challenge => challenge.OpponentId)]);
        foreach (BCChallengeData challenge in challenges)
            hasChanged |= TryAddToActiveSuggestions(challenge);

        SyncActiveSuggestions();
        save.SaveIf(hasChanged);
    }

    /// <summary>Starts the time after which a running suggestion expires. Returns false if there is no such suggestion.</summary>
    public bool TrySetActiveSuggestionEndedTime(string playerId)
    {
        if (!_activeSuggestions.ContainsKey(playerId) || EndedTimes.GetValueOrDefault(playerId) > 0)
            return false;

        EndedTimes[playerId] = (long)rules.Now;
        return true;
    }

    private bool CleanActiveSuggestions(HashSet<string> opponents)
    {
        bool hasChanged = false;
        foreach ((string playerId, StoredPlayer suggestion) in _activeSuggestions)
        {
            long endedTime = EndedTimes.GetValueOrDefault(playerId);
            if (endedTime <= 0)
            {
                hasChanged |= !opponents.Contains(playerId) && TrySetActiveSuggestionEndedTime(playerId);
            }
            else if (rules.Now - endedTime > rules.ActiveSuggestionExpirationSeconds)
            {
                hasChanged |= _activeSuggestions.Remove(playerId);
                if (suggestion.EntityId.Length == 0)
                    Creations.Remove(playerId);
                else
                    SendRemoveFromActiveSuggestions(suggestion.EntityId);
            }
        }

        return hasChanged;
    }

    private bool TryAddToActiveSuggestions(BCChallengeData challenge)
    {
        if (challenge is not { Status: ChallengeRules.InProgressStatus, Opponent: { UserId: { } playerId } opponent }
            || !rules.OpponentAnsweredAnyQuestion(challenge))
            return false;

        bool wasEnding = EndedTimes.GetValueOrDefault(playerId) > 0;
        EndedTimes[playerId] = 0;
        if (!_activeSuggestions.TryAdd(playerId, new StoredPlayer(opponent)))
            return wasEnding;

        Creations[playerId] = opponent.ToFriendData();
        return true;
    }

    private void SyncActiveSuggestions()
    {
        foreach ((string playerId, PBFriendData? friend) in Creations.ToArray())
        {
            if (friend is not null)
                SendAddToActiveSuggestions(playerId, friend);
        }
    }

    private void SendAddToActiveSuggestions(string playerId, PBFriendData friend)
    {
        if (ConnectivityStatusManager.ConnectivityReachable && _currentlyAddingActiveSuggestions.Add(playerId))
            backend.CreatePlayerEntity(BCEntityTypes.TriviaChallengeActiveSuggestion, friend, OnCreated, OnAnswered);

        void OnAnswered() => _currentlyAddingActiveSuggestions.Remove(playerId);

        void OnCreated(string entityId)
        {
            OnAnswered();
            Creations.Remove(playerId);
            _activeSuggestions.GetValueOrDefault(playerId)?.EntityId = entityId;
            save.Save();
        }
    }

    /// <summary>
    /// A deletion is not queued: if it fails, the next snapshot brings the entity back and it is deleted again.
    /// </summary>
    private void SendRemoveFromActiveSuggestions(string entityId)
    {
        if (ConnectivityStatusManager.ConnectivityReachable && _currentlyRemovingActiveSuggestions.Add(entityId))
            backend.DeleteEntity(entityId, OnAnswered, OnAnswered);

        void OnAnswered() => _currentlyRemovingActiveSuggestions.Remove(entityId);
    }
}
