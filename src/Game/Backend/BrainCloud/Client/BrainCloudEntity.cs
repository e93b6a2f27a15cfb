namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Keeps JSON records for the signed-in player.</summary>
public sealed class BrainCloudEntity(BrainCloudClient client)
{
    private const string Service = "entity";

    public void GetEntitiesByType(string entityType, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(GetEntitiesByType), new { entityType }, success, failure, null);

    /// <param name="jsonAcl">Null keeps the entity private to its owner.</param>
    public void CreateEntity(
        string entityType, string? jsonData, string? jsonAcl, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(CreateEntity), new { entityType, jsonData, jsonAcl }, success, failure, null);

    /// <param name="version">-1 deletes whatever version the backend holds.</param>
    public void DeleteEntity(string? entityId, int version, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(DeleteEntity), new { entityId, version }, success, failure, null);
}
