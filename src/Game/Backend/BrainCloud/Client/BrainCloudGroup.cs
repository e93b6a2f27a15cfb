/*
 * Packs the arguments of each call into one request of the group service and hands it to the
 * client's queue, so methods return before anything is sent or answered, and the outcome comes
 * through the callbacks. The class keeps no state and checks no argument. Names matter: the
 * members of the anonymous objects become JSON fields and most operations come from nameof, so
 * renaming a parameter or method changes what the server receives.
 */
namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Creates, reads, joins and leaves groups of players.</summary>
public sealed class BrainCloudGroup(BrainCloudClient client)
{
    private const string Service = "group";

    /// <summary>A member's rights. It is sent by name.</summary>
    public enum Role
    {
        OWNER = 0,
        ADMIN = 1,
        MEMBER = 2,
    }

    public void CreateGroupWithSummaryData(
        string name,
        string groupType,
        bool isOpenGroup,
        GroupACL acl,
        string jsonData,
        string jsonOwnerAttributes,
        string jsonDefaultMemberAttributes,
        string jsonSummaryData,
        SuccessCallback? success,
        FailureCallback? failure)
    {
        // The JSON arguments are passed on as ready-made text. Nothing here parses them, so
        // malformed JSON raises no error at this point.
        var data = new
        {
            name,
            groupType,
            isOpenGroup,
            acl,
            jsonData,
            jsonOwnerAttributes,
            jsonDefaultMemberAttributes,
            jsonSummaryData,
        };
        // The operation is spelled out because it differs from the method's name; nameof would
        // send another one.
        client.Send(Service, "CreateGroup", data, success, failure, null);
    }

    public void ReadGroup(string groupId, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(ReadGroup), new { groupId }, success, failure, null);

    public void JoinGroup(string? groupId, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(JoinGroup), new { groupId }, success, failure, null);

    public void LeaveGroup(string? groupId, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(LeaveGroup), new { groupId }, success, failure, null);

    /// <param name="jsonContext">An object with "pagination", "searchCriteria" and "sortCriteria".</param>
    public void ListGroupsPage(string jsonContext, SuccessCallback? success, FailureCallback? failure) =>
        client.Send(Service, nameof(ListGroupsPage), jsonContext, success, failure, null);

    public void UpdateGroupMember(
        string? groupId, string? profileId, Role role, string? jsonAttributes, SuccessCallback? success, FailureCallback? failure)
    {
        // Converting the role here makes it text whatever the JSON options do with enums:
        // Role.ADMIN goes out as "ADMIN", not as 1. The names in Role are therefore part of the
        // request format.
        var data = new { groupId, profileId, role = role.ToString(), jsonAttributes };
        client.Send(Service, nameof(UpdateGroupMember), data, success, failure, null);
    }
}
