/*
 * Turns chat messages into localized sentences. TextOf picks the sentence by message type, with
 * the message's own text as subject and its admin_name property as admin; an edit of the team goes
 * on to DescribeEdit. ClaimersOf takes another path: it looks up the ids of the claimers among the
 * current team mates and lists the first few names.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>
/// Words the announcements of the chat. The results hold what players have written, so show them without markup.
/// </summary>
internal sealed class Announcements(IContext context)
{
    private const int MaxIndividualClaimersToShow = 5;

    private readonly ILocalizationManager _localization = context.Resolve<ILocalizationManager>();

    /// <summary>Null for a message that is no announcement.</summary>
    public string? TextOf(ChatMessage message)
    {
        (string subject, string admin) = (message.Text ?? "", message.Property("admin_name"));
        // The order of the two AdminToggled arms matters. The first needs is_admin to parse as
        // true, so "false", a missing property or unreadable text falls through to the second,
        // which announces a removal.
        return message.GetMessageType() switch
        {
            MessageType.CreatedTeam => Text("TEAMS_CHAT_ANNOUNCEMENT_TEAM_CREATED_INITIAL_TEXT", subject),
            MessageType.JoinedTeam => Text("TEAMS_CHAT_ANNOUNCEMENT_MEMBER_JOIN_TEXT", subject),
            MessageType.LeftTeam => Text("TEAMS_CHAT_ANNOUNCEMENT_MEMBER_QUIT_TEXT", subject),
            MessageType.KickFromTeam => Text("TEAMS_CHAT_ANNOUNCEMENT_MEMBER_KICK_TEXT", admin, subject),
            MessageType.AdminToggled when bool.TryParse(message.Property("is_admin"), out bool isAdmin) && isAdmin =>
                Text("TEAMS_CHAT_ANNOUNCEMENT_ADMIN_ADDED_TEXT", admin, subject),
            MessageType.AdminToggled => Text("TEAMS_CHAT_ANNOUNCEMENT_ADMIN_REMOVED_TEXT", admin, subject),
            MessageType.TeamInfoEdited => DescribeEdit(message, admin),
            MessageType.KickInactiveFromTeam => Text("TEAMS_CHAT_MEMBER_KICK_INACTIVE_TEXT", subject),
            MessageType.AdminTransfer => Text("TEAMS_CHAT_ADMIN_TRANSFER_TEXT", subject),
            MessageType.LeaderOnlyMessage => subject,
            _ => null,
        };
    }

    /// <summary>Names the members who have claimed a shared purchase; null when there are none.</summary>
    public string? ClaimersOf(ChatMessage purchase, string packageName)
    {
        // A missing claim list counts as empty. OfType drops the nulls from GetTeamMemberName, so
        // ids without a known name are neither listed nor counted.
        string[] names = [.. (purchase.IapClaims ?? []).Select(GetTeamMemberName).OfType<string>()];
        return names.Length > 0 ? BuildIAPClaimedMessageText(names, packageName) : null;
    }

    /// <summary>Null for somebody who has left the team or has no name.</summary>
    private string? GetTeamMemberName(string uid) =>
        context.Resolve<ISocialManager>().TeamMates.Find(member => member.Uid == uid)?.Name is { Length: > 0 } name ? name : null;

    private string BuildIAPClaimedMessageText(string[] names, string packageName)
    {
        string listed = string.Join(", ", names.Take(MaxIndividualClaimersToShow));
        // Of 7 names, five are listed and the others become "+2". With five names or fewer this is
        // zero or negative, and the text without a remainder is used.
        int unlisted = names.Length - MaxIndividualClaimersToShow;
        return unlisted > 0
            ? Text("TEAMS_CHAT_IAP_CLAIMED_GROUP_TEXT", listed, $"+{unlisted}", packageName)
            : Text("TEAMS_CHAT_IAP_CLAIMED_TEXT", listed, packageName);
    }

    private string DescribeEdit(ChatMessage message, string admin)
    {
        string name = message.Property("new_name");
        string description = message.Property("new_desc") is { Length: > 0 } written
            ? written
            : Text("TEAMS_CHAT_ANNOUNCEMENT_EMPTY_DESCRIPTION_FALLBACK");
        // Presence decides, not content: a description that is present but empty still counts as a
        // change, and is worded with the fallback text from above.
        return (message.HasProperty("new_name"), message.HasProperty("new_desc")) switch
        {
            (true, true) => Text("TEAMS_CHAT_ANNOUNCEMENT_NAME_AND_DESCRIPTION_CHANGED", admin, name, description),
            (true, false) => Text("TEAMS_CHAT_ANNOUNCEMENT_NAME_CHANGED", admin, name),
            (false, true) => Text("TEAMS_CHAT_ANNOUNCEMENT_DESCRIPTION_CHANGED", admin, description),
            _ => Text("TEAMS_CHAT_ANNOUNCEMENT_INFO_CHANGED", admin),
        };
    }

    private string Text(string textId, params object[] args) => _localization.getLocalizedTextWithArgs(textId, args);
}
