/*
 * Keeps the favourite opponents in memory and brings the backend's entities in line with them.
 * Adding or removing a player changes the dictionary at once and records a creation or deletion in
 * the save, where it stays until the backend confirms it. SyncFavorites sends both queues and may
 * be called repeatedly, since the two in-flight collections stop a request from being sent twice.
 * A snapshot rebuilds the dictionary and then lays the queued changes over it, so it does not undo
 * what the player has just done.
 */
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Records.Players;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>The opponents whom the player has marked as favourites.</summary>
/// <remarks>Changes apply at once and wait in the save; <see cref="SyncFavorites"/> sends them.</remarks>
public sealed class ChallengeFavorites(BrainCloudManager backend, ChallengeSave save)
{
    /// <summary>
    /// A favourite whose creation is still queued has no backend entity id yet; OnCreated fills it
    /// in.
    /// </summary>
    private readonly Dictionary<string, StoredPlayer> _favoritesEntities = [];
    private readonly HashSet<string> _currentlyAddingFavorites = [];

    /// <summary>The players of the deletions that are under way, by entity id.</summary>
    private readonly Dictionary<string, string> _currentlyRemovingFavoriteEntities = [];

    /// <summary>By player id.</summary>
    public IReadOnlyDictionary<string, StoredPlayer> FavoritesEntities => _favoritesEntities;

    private Dictionary<string, PBFriendData?> Creations => save.State.AddedFavoritesToSync;

    /// <summary>
    /// One player can have several entity ids here, because duplicate entities are queued under the
    /// same player. Unreadable entities without a player are queued under the empty id.
    /// </summary>
    private Dictionary<string, List<string>?> Deletions => save.State.RemovedFavoritesToSync;

    public void AddToFavorites(BCPlayerProfileData profile)
    {
        var favorite = new StoredPlayer(profile);
        if (profile.UserId is not { } playerId || !_favoritesEntities.TryAdd(playerId, favorite))
            return;

        // An entity whose deletion has not been sent yet is kept instead of being made again.
        if (!_currentlyRemovingFavoriteEntities.ContainsValue(playerId)
            && Deletions.GetValueOrDefault(playerId) is [var kept, ..])
        {
            // With e1 queued for deletion, adding the player again reuses e1 and sends nothing. If
            // that deletion is already under way, e1 may vanish, so a new creation is queued
            // instead.
            favorite.EntityId = kept;
            DropDeletion(playerId, kept);
            return;
        }

        Creations[playerId] = profile.ToFriendData();
        save.Save();
    }

    public void RemoveFromFavorites(string playerId)
    {
        if (!_favoritesEntities.Remove(playerId, out StoredPlayer? favorite))
        {
            QzvDebug.LogError(LogCat.Config, $"Couldn't find any player with uid: {playerId} in favorites");
            return;
        }

        // A queued creation has no confirmed entity to delete, so dropping it is enough. If its
        // request is already under way, OnCreated finds the player gone and queues the new entity
        // for deletion.
        if (Creations.Remove(playerId))
            save.Save();
        else
            QueueDeletion(playerId, favorite.EntityId);
    }

    /// <summary>Sends the queued deletions and then the queued creations, unless the game is offline.</summary>
    public void SyncFavorites()
    {
        if (!ConnectivityStatusManager.ConnectivityReachable)
            return;

        // Both loops run over copies, because the replies to these requests change the queues.
        foreach ((string playerId, List<string>? entityIds) in Deletions.ToArray())
        {
            foreach (string entityId in entityIds?.ToArray() ?? [])
                SendRemoveFromFavorites(playerId, entityId);
        }

        foreach ((string playerId, PBFriendData? friend) in Creations.ToArray())
        {
            if (friend is not null)
                SendAddToFavorites(playerId, friend);
        }
    }

    /// <summary>Replaces the favourites by a snapshot's, with the queued changes on top. Null changes nothing.</summary>
    /// <remarks>Unreadable entities, and further ones of the same player, are queued for deletion.</remarks>
    public void SyncWithLocalFavorites(BCEntity[]? entities)
    {
        if (entities is null)
            return;

        _favoritesEntities.Clear();
        foreach (BCEntity entity in entities)
        {
            BCPlayerProfileData? profile = entity.ReadProfile();
            string playerId = profile?.UserId ?? "";
            // An entity queued for deletion is skipped, or a snapshot taken before the deletion
            // would bring the removed favourite back.
            if (entity.EntityId is not { Length: > 0 } id || Deletions.GetValueOrDefault(playerId)?.Contains(id) == true)
                continue;

            // The first readable entity of a player wins. The manager calls SyncFavorites later in
            // the same update, which sends the deletions queued here.
            if (profile is null || !_favoritesEntities.TryAdd(playerId, new StoredPlayer(profile, id)))
                QueueDeletion(playerId, id);
        }

        foreach ((string playerId, PBFriendData? friend) in Creations)
        {
            // A creation whose player is already in the snapshot is dropped, which avoids a second
            // entity when the first was made but its reply never arrived.
            if (friend is null || !_favoritesEntities.TryAdd(playerId, new StoredPlayer(friend.ToProfile())))
                save.SaveIf(Creations.Remove(playerId));
        }
    }

    private void SendAddToFavorites(string playerId, PBFriendData friend)
    {
        if (!_currentlyAddingFavorites.Add(playerId))
            return;

        // On failure only the in-flight mark is cleared. The creation stays queued, and the next
        // SyncFavorites tries again.
        backend.CreatePlayerEntity(
            BCEntityTypes.TriviaChallengeFavorite, friend, OnCreated, () => _currentlyAddingFavorites.Remove(playerId));

        void OnCreated(string entityId)
        {
            _currentlyAddingFavorites.Remove(playerId);
            Creations.Remove(playerId);
            // The player may have been removed while the request ran, in which case the new entity
            // has no favourite to belong to and is queued for deletion.
            if (_favoritesEntities.TryGetValue(playerId, out StoredPlayer? favorite))
                favorite.EntityId = entityId;
            else
                QueueDeletion(playerId, entityId);

            save.Save();
        }
    }

    private void SendRemoveFromFavorites(string playerId, string entityId)
    {
        // Keyed by entity id, so several entities of one player can be deleted side by side. A
        // failure frees the id for a retry and leaves the queue as it was.
        if (_currentlyRemovingFavoriteEntities.TryAdd(entityId, playerId))
            backend.DeleteEntity(entityId, OnDeleted, () => _currentlyRemovingFavoriteEntities.Remove(entityId));

        void OnDeleted()
        {
            _currentlyRemovingFavoriteEntities.Remove(entityId);
            DropDeletion(playerId, entityId);
        }
    }

    private void QueueDeletion(string playerId, string entityId)
    {
        // Builds a new list, which also covers a player with no entry or a null one.
        Deletions[playerId] = [.. Deletions.GetValueOrDefault(playerId) ?? [], entityId];
        save.Save();
    }

    private void DropDeletion(string playerId, string entityId)
    {
        if (Deletions.GetValueOrDefault(playerId) is not { } entityIds)
            return;

        entityIds.Remove(entityId);
        // Removes the player's key with the last id, so that no empty lists pile up in the save.
        if (entityIds.Count == 0)
            Deletions.Remove(playerId);

        save.Save();
    }
}
