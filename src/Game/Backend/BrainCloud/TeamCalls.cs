/*
 * Offers two routes to the server: creating, reading, leaving, searching, joining and changing a
 * role go through the client's GroupService, while fetching the own team, editing, browsing,
 * kicking and resigning run server scripts through RunTeamScript. Both routes test for a session
 * before they send anything. ReadingTeam and Require turn a missing value into a failure; calls
 * that skip them can give their caller null. Failure is a bare action, but FetchTeamInfo and
 * JoinGroup report a reason code instead.
 */
using System.Text.RegularExpressions;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Teams;
using Tilewind.Meta.Social.Teams;

namespace Tilewind.Backend.BrainCloud;

/// <summary>
/// The backend calls for teams, which are groups of the type "Team". All fail at once when nobody is signed in.
/// </summary>
public static class TeamCalls
{
    /// <summary>
    /// Used both when creating a group and as a search criterion; if the two differed, the search
    /// would miss newly created teams.
    /// </summary>
    private const string GroupType = "Team";
    private const int SearchRows = 50;

    /// <summary>
    /// One instance can serve every team, because the record's properties can't be set after
    /// construction.
    /// </summary>
    private static readonly GroupACL s_teamAcl = new(Other: GroupACL.Access.ReadOnly, Member: GroupACL.Access.ReadWrite);

    extension(BrainCloudManager manager)
    {
        public void CreateGroup(
            string name,
            string? description,
            TeamType teamType,
            int requiredLevel,
            string? icon,
            string? country,
            Action<BCTeamData>? success,
            Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            // Only TeamType.Public makes an open group; the other types are all sent alike as not
            // open. Description, level, icon and country travel together as the summary JSON.
            manager.Client.GroupService.CreateGroupWithSummaryData(
                name,
                GroupType,
                isOpenGroup: teamType == TeamType.Public,
                s_teamAcl,
                jsonData: BrainCloudManager.EmptyJson,
                jsonOwnerAttributes: BrainCloudManager.EmptyJson,
                jsonDefaultMemberAttributes: BrainCloudManager.EmptyJson,
                BrainCloudExtensions.ToJson(Summarize(description, requiredLevel, icon, country)),
                ReadingTeam(success, failure),
                manager.Failing(failure));
        }

        /// <param name="success">Receives the team that the server holds for the player, or null.</param>
        public void FetchOwnTeam(Action<BCTeamData?>? success, Action? failure) =>
            RunTeamScript(manager, "/teams/GetOwn", new { }, success, failure);

        /// <param name="failure">Receives the reason code, or <see cref="BrainCloudManager.NotAuthenticated"/>.</param>
        public void FetchTeamInfo(string? teamUid, Action<BCTeamData>? success, Action<int>? failure)
        {
            // The order matters: a signed-out caller gets NotAuthenticated even if the id is null
            // as well. A null id is answered with GROUP_NOT_FOUND, 40692, without a request.
            if (!manager.IsAuthenticated)
                failure?.Invoke(BrainCloudManager.NotAuthenticated);
            else if (teamUid is null)
                failure?.Invoke(ReasonCodes.GROUP_NOT_FOUND);
            else
                manager.Client.GroupService.ReadGroup(teamUid, ReadingTeam(success, failure), FailingWithCode(manager, failure));
        }

        public void EditGroup(
            string? teamUid,
            string name,
            string? description,
            TeamType teamType,
            int requiredLevel,
            string? icon,
            string? country,
            Action<BCTeamData>? success,
            Action? failure)
        {
            // Here groupType holds the name of the TeamType, such as "Public", not the constant
            // "Team" that CreateGroup sends.
            var team = new BCTeamData
            {
                groupId = teamUid,
                name = name,
                groupType = teamType.ToString(),
                summaryData = Summarize(description, requiredLevel, icon, country),
            };
            // RunTeamScript tests for the session. A reply without data arrives here as null,
            // which Require makes a failure.
            RunTeamScript<BCTeamData>(manager, "UpdateGroupData", team, edited => Require(edited, success, failure), failure);
        }

        /// <summary>Also leaves the team's chat channel and closes the real-time channel.</summary>
        public void LeaveGroup(string? teamUid, Action? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            manager.Client.GroupService.LeaveGroup(teamUid, OnLeft, manager.Failing(failure));

            // Not before the answer: a player who could not leave goes on chatting.
            void OnLeft(string reply, object? cbObject)
            {
                // The chat is left before the real-time channel is disabled, and success comes
                // last, so the caller's action runs after both calls.
                manager.DisconnectFromChat(teamUid);
                manager.DisableRTT();
                success?.Invoke();
            }
        }

        /// <summary>Finds the oldest 50 teams whose name contains the text, literally and in any letter case.</summary>
        public void SearchGroupsByName(string searchText, Action<BCTeamData[]?>? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            // A dictionary is used because the keys begin with a dollar sign, which no C# member
            // name can. Escaping makes the text literal: "a.b" becomes "a\.b" and does not match
            // "axb". An empty text gives an empty pattern, which matches every name.
            var name = new Dictionary<string, string> { ["$regex"] = Regex.Escape(searchText), ["$options"] = "i" };
            // Only page 1 is requested, so matches beyond the first 50 can't be reached from here.
            // Teams with the same creation time are ordered by latest update first.
            var context = new
            {
                pagination = new { rowsPerPage = SearchRows, pageNumber = 1 },
                searchCriteria = new { groupType = GroupType, name },
                sortCriteria = new { createdAt = 1, updatedAt = -1 },
            };
            // A reply whose data has no result page gives success a null array; it is not a
            // failure.
            manager.Client.GroupService.ListGroupsPage(
                BrainCloudExtensions.ToJson(context),
                BrainCloudExtensions.ReadingData<SearchResult>(found => success?.Invoke(found.Results?.Items), failure),
                manager.Failing(failure));
        }

        /// <summary>Fetches teams that suit a player who wins <paramref name="levelWinsAvg"/> levels a day.</summary>
        public void BrowseGroups(double levelWinsAvg, Action<BCTeamData[]?>? success, Action? failure) =>
            RunTeamScript<Suggestions>(
                manager, "/teams/GetSuggestions", new { levelWinsAvg }, found => success?.Invoke(found?.Results), failure);

        /// <param name="failure">Receives the reason code, or <see cref="BrainCloudManager.NotAuthenticated"/>.</param>
        public void JoinGroup(string? teamUid, Action<BCTeamData>? success, Action<int>? failure)
        {
            // Tests IsAuthenticated itself because failure takes a code here, while RequireSession
            // is given a bare action.
            if (manager.IsAuthenticated)
                manager.Client.GroupService.JoinGroup(teamUid, ReadingTeam(success, failure), FailingWithCode(manager, failure));
            else
                failure?.Invoke(BrainCloudManager.NotAuthenticated);
        }

        /// <summary>Demotes a leader, or promotes a member.</summary>
        public void ToggleAdminPrivileges(string? teamUid, TeamMemberInfo member, Action<BCTeamData>? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            // The new role is derived from the member info passed in, not asked of the server, so
            // an outdated IsLeader would request the role that the member already has.
            manager.Client.GroupService.UpdateGroupMember(
                teamUid,
                member.Uid,
                member.IsLeader ? BrainCloudGroup.Role.MEMBER : BrainCloudGroup.Role.ADMIN,
                jsonAttributes: null,
                ReadingTeam(success, failure),
                manager.Failing(failure));
        }

        /// <param name="success">Receives the team without the member, or null when the reply has none.</param>
        public void KickPlayerFromGroup(
            string? teamUid, TeamMemberInfo member, bool banUser, Action<BCTeamData?>? success, Action? failure) =>
            RunTeamScript(manager, "/teams/KickFromTeam", new { teamUid, teamMember = member.Uid, banUser }, success, failure);

        /// <param name="success">Receives the profile id of the new owner. A reply without one is a failure.</param>
        public void ResignOwnerGroup(string? teamUid, Action<string>? success, Action? failure) =>
            RunTeamScript<Resignation>(
                manager,
                "/teams/ResignLeadership",
                new { groupId = teamUid },
                resignation => Require(resignation?.NewOwnerId, success, failure),
                failure);
    }

    /// <summary>
    /// Shared by creating and editing, so that both write the same summary fields.
    /// </summary>
    private static BCGroupSummaryData Summarize(string? description, int requiredLevel, string? icon, string? country) =>
        new() { Description = description, RequiredLevel = requiredLevel, Icon = icon, Country = country };

    /// <summary>A reply without a team's id is a failure.</summary>
    private static SuccessCallback ReadingTeam(Action<BCTeamData>? success, Action? failure) =>
        BrainCloudExtensions.ReadingData<BCTeamData>(
            team => Require(team.groupId is null ? null : team, found => success?.Invoke(found), failure), failure);

    /// <summary>
    /// The lambda selects the overload with the bare failure action. That one fails when a reply
    /// holds no usable team, so the code reported is 90002.
    /// </summary>
    private static SuccessCallback ReadingTeam(Action<BCTeamData>? success, Action<int>? failure) =>
        ReadingTeam(success, () => failure?.Invoke(ReasonCodes.CLIENT_UNREADABLE_REPLY));

    private static FailureCallback FailingWithCode(BrainCloudManager manager, Action<int>? failure) =>
        manager.ErrorHandlerCallback((_, reasonCode, _, _) => failure?.Invoke(reasonCode));

    /// <summary>Runs a script and passes on the "data" of its result.</summary>
    private static void RunTeamScript<T>(
        BrainCloudManager manager, string scriptName, object input, Action<T?>? success, Action? failure)
        where T : class
    {
        if (manager.RequireSession(failure))
        {
            // The payload lies two levels down, in the Data of the reply's Response. Data may be
            // null and is passed on so: FetchOwnTeam hands the null to its caller, while EditGroup
            // makes it a failure.
            manager.RunScript<BCRunScriptResponse<BCBasicResponseData<T>>>(
                scriptName, input, reply => success?.Invoke(reply.Response!.Data), failure);
        }
    }

    /// <summary>
    /// Calls just one of the two actions, if it is given. Only null fails; an empty string counts
    /// as a value.
    /// </summary>
    private static void Require<T>(T? value, Action<T>? success, Action? failure)
        where T : class
    {
        if (value is null)
            failure?.Invoke();
        else
            success?.Invoke(value);
    }

    /// <summary>
    /// Search replies nest the teams one level deeper than suggestions do: Results is a page, and
    /// its Items are the teams.
    /// </summary>
    private sealed record SearchResult(SearchPage? Results);

    private sealed record SearchPage(BCTeamData[]? Items);

    private sealed record Suggestions(BCTeamData[]? Results);

    private sealed record Resignation(string? NewOwnerId);
}
