namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Tells who of a group is online and what they are doing. Changes arrive as real-time events.</summary>
public sealed class BrainCloudPresence(BrainCloudClient client)
{
    private const string Service = "presence";

    /// <param name="bidirectional">Also tells the group about this player.</param>
    public void RegisterListenersForGroup(
        string? groupId, bool bidirectional, SuccessCallback? success, FailureCallback? failure) =>
        client.RTTService.Subscribe(Service, nameof(RegisterListenersForGroup), new { groupId, bidirectional }, success, failure);

    public void UpdateActivity(string jsonActivity, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(UpdateActivity), jsonActivity, success, failure, null);
}
