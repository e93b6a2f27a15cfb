/*
 * Wraps the client's entity service so that callers get typed results and a bare failure action.
 * Failures go through the callback that manager.Failing builds, but deletion looks at the reason
 * code first. Listing unwraps the reply's data, while creation hands over the whole reply as the
 * caller's type.
 */
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Entities;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The backend calls for the player's entities: gifts, and favourite and suggested opponents.</summary>
public static class EntityCalls
{
    private const int AnyVersion = -1;

    extension(BrainCloudManager manager)
    {
        // The enum member's name is sent as the entity type. The array is passed on as read, so
        // success can receive null.
        public void GetEntities(BCEntityTypes type, Action<BCEntity[]?>? success, Action? failure) =>
            manager.Client.EntityService.GetEntitiesByType(
                type.ToString(),
                BrainCloudExtensions.ReadingData<BCEntitiesResponseData>(data => success?.Invoke(data.Entities), failure),
                manager.Failing(failure));

        /// <param name="jsonAcl">Null keeps the entity private.</param>
        public void CreateEntity<T>(BCEntityTypes type, string? jsonData, string? jsonAcl, Action<T>? success, Action? failure)
            where T : BCResponseBase
        {
            // Kept in a local because a failed request and a parsed reply with a failing status
            // both end here.
            FailureCallback fail = manager.Failing(failure);
            manager.Client.EntityService.CreateEntity(type.ToString(), jsonData, jsonAcl, OnReply, fail);

            void OnReply(string text, object? cbObject)
            {
                // Text that does not parse as T has no status to report, so it goes straight to
                // the caller's failure; a parsed reply passes its own codes to fail.
                if (JsonConvertExtensions.TryDeserializeObject<T>(text) is not { } reply)
                    failure?.Invoke();
                else if (reply.IsSuccess)
                    success?.Invoke(reply);
                else
                    fail(reply.Status, reply.ReasonCode, reply.Message, cbObject);
            }
        }

        /// <summary>A missing entity counts as deleted, so a deletion whose answer was lost can be repeated.</summary>
        public void DeleteEntity(string? entityId, Action? success, Action? failure)
        {
            FailureCallback fail = manager.Failing(failure);
            manager.Client.EntityService.DeleteEntity(entityId, AnyVersion, (_, _) => success?.Invoke(), OnFailure);

            void OnFailure(int status, int reasonCode, string? message, object? cbObject)
            {
                if (reasonCode == ReasonCodes.MISSING_RECORD)
                    success?.Invoke();
                else
                    fail(status, reasonCode, message, cbObject);
            }
        }

        public void DeleteEntity(BCEntity entity, Action? success, Action? failure) =>
            manager.DeleteEntity(entity.EntityId, success, failure);
    }
}
